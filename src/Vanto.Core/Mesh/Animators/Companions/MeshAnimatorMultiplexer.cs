using System.Diagnostics.CodeAnalysis;
using VantoMesh.Internal;

namespace VantoMesh;

/// <summary>Shows one of the animators below it at a time. One that is not among them counts as none, which hides them all.</summary>
public class MeshAnimatorMultiplexer : Component
{
    [Authored] internal MeshAnimator? m_Animator;
    [Authored] internal MeshAnimatorMultiplexerEditMode m_EditMode;
    [Authored] internal int m_LayerMask;

    private MeshAnimator[] m_Animators = [];
    private string[] m_Keys = [];
    private Dictionary<string, MeshAnimator> m_AnimatorsByKey = [];
    private Dictionary<MeshAnimator, string> m_KeysByAnimator = [];

    /// <summary>Something that is done to an animator when it is chosen, or when another is.</summary>
    public delegate void Block(MeshAnimator animator);

    /// <summary>The chosen animator, if there is one.</summary>
    public MeshAnimator? Animator
    {
        get
        {
            if (m_Animator.IsAlive() && !Contains(m_Animator)) Animator = null;
            return m_Animator.OrNull();
        }
        protected set => this.Change(ref m_Animator, value);
    }

    /// <summary>What shows while content is authored; the running game always shows the chosen animator alone.</summary>
    public MeshAnimatorMultiplexerEditMode EditMode
    {
        get => GameLoop.IsPlaying ? MeshAnimatorMultiplexerEditMode.Animator : m_EditMode;
        set => this.Change(ref m_EditMode, value);
    }

    /// <summary>The animators below, depth first. Later ones are picked up only after <see cref="Invalidate"/>.</summary>
    public MeshAnimator[] Animators => Checked(ref m_Animators);

    /// <summary>Their paths, such as "Poses.Idle", in the same order.</summary>
    public string[] Keys => Checked(ref m_Keys);

    /// <summary>The render layers whose animators count.</summary>
    public int LayerMask
    {
        get => m_LayerMask;
        set
        {
            if (this.Change(ref m_LayerMask, value)) Invalidate();
        }
    }

    /// <summary>Whether the animators have been found.</summary>
    public MeshAnimatorMultiplexerState State { get; protected set; }

    /// <summary>The animator of each key.</summary>
    protected Dictionary<string, MeshAnimator> AnimatorsByKey => Checked(ref m_AnimatorsByKey);

    /// <summary>The key of each animator.</summary>
    protected Dictionary<MeshAnimator, string> KeysByAnimator => Checked(ref m_KeysByAnimator);

    /// <summary>Shows an animator and hides the others, which stay playing or stopped as they are.</summary>
    public void Solo(MeshAnimator? animator) => Apply(animator, Show, Hide);

    /// <summary>Shows and plays an animator; here as below, the others are hidden and stopped.</summary>
    public void Play(MeshAnimator? animator) => Switch(animator, static chosen => chosen.Play());

    /// <summary>Shows an animator and plays it from a frame.</summary>
    public void Play(MeshAnimator? animator, int frame) => Switch(animator, chosen => chosen.Play(frame));

    /// <summary>Shows and stops an animator.</summary>
    public void Stop(MeshAnimator? animator) => Switch(animator, static chosen => chosen.Stop());

    /// <summary>Shows an animator and stops it on a frame.</summary>
    public void Stop(MeshAnimator? animator, int frame) => Switch(animator, chosen => chosen.Stop(frame));

    /// <summary>Shows an animator on its present frame.</summary>
    public void Jump(MeshAnimator? animator) => Switch(animator, static chosen => chosen.Jump());

    /// <summary>Shows an animator on a frame.</summary>
    public void Jump(MeshAnimator? animator, int frame) => Switch(animator, chosen => chosen.Jump(frame));

    /// <summary>Has the animators found anew at the next use.</summary>
    public void Invalidate() => State = MeshAnimatorMultiplexerState.Unknown;

    /// <summary>Whether an animator is one of those below.</summary>
    public bool Contains([NotNullWhen(true)] MeshAnimator? animator) => GetKey(animator) is not null;

    /// <summary>Whether there is an animator at a path.</summary>
    public bool Contains(string? key) => GetAnimator(key) is not null;

    /// <summary>The animator at a path, if there is one.</summary>
    public MeshAnimator? GetAnimator(string? key) => AnimatorsByKey.GetValueOrDefault(key ?? "");

    /// <summary>The path of an animator, if it is one of those below.</summary>
    public string? GetKey(MeshAnimator? animator)
    {
        Check();
        return animator.IsAlive() ? m_KeysByAnimator.GetValueOrDefault(animator) : null;
    }

    /// <summary>Deactivates and hides all others, then shows, activates and remembers the chosen animator.</summary>
    protected void Apply(MeshAnimator? animator, Block? activate, Block? deactivate)
    {
        var chosen = Contains(animator) ? animator : null;
        foreach (var other in Animators)
        {
            if (other == chosen || !other.IsAlive()) continue;
            deactivate?.Invoke(other);
            Toggle(other, enabled: false);
        }

        if (chosen is not null)
        {
            Toggle(chosen, enabled: true);
            activate?.Invoke(chosen);
        }

        Animator = chosen;
    }

    /// <summary>Switches an animator's object, unless an author wants to see them all.</summary>
    protected void Toggle(MeshAnimator? animator, bool enabled) =>
        animator.OrNull()?.Object.SetActive(enabled || EditMode == MeshAnimatorMultiplexerEditMode.Everything);

    protected override void OnAuthored() => m_LayerMask = -1;

    protected override void OnCreated() => Solo(Animator);

    /// <summary>Finds the animators unless that is done.</summary>
    protected void Check()
    {
        if (State == MeshAnimatorMultiplexerState.Unknown) Generate();
    }

    /// <summary>The dotted path down to an animator; none for one on this object or outside it.</summary>
    protected string? GenerateKey(MeshAnimator? animator) =>
        animator.IsAlive() ? AnimatorKeys.Between(Transform, animator.Transform, '.') : null;

    /// <summary>Finds the animators, and shows the chosen one alone.</summary>
    protected void Generate()
    {
        State = MeshAnimatorMultiplexerState.Generate;
        (m_AnimatorsByKey, m_KeysByAnimator) = ([], []);
        foreach (var animator in Object.GetAllInChildren<MeshAnimator>(includeInactive: true))
        {
            if (!m_LayerMask.Contains(animator) || GenerateKey(animator) is not { Length: > 0 } key) continue;
            if (m_AnimatorsByKey.TryAdd(key, animator)) m_KeysByAnimator[animator] = key;
            else AnimatorKeys.ReportRepeat(this, key);
        }

        (m_Animators, m_Keys) = ([.. m_AnimatorsByKey.Values], [.. m_AnimatorsByKey.Keys]);
        State = MeshAnimatorMultiplexerState.Ready;
        Solo(Animator);
    }

    private static void Show(MeshAnimator animator) => animator.Object.SetActive(true);

    private static void Hide(MeshAnimator animator) => animator.Object.SetActive(false);

    private void Switch(MeshAnimator? animator, Block activate) => Apply(animator, activate, static other =>
    {
        Hide(other);
        other.Stop();
    });

    private T Checked<T>(ref T table)
    {
        Check();
        return table;
    }
}

/// <summary>Whether an author sees the chosen animator of a multiplexer or all of them.</summary>
public enum MeshAnimatorMultiplexerEditMode { Animator = 0, Everything = 1 }

/// <summary>Whether a multiplexer has yet to find its animators, is finding them, or has found them.</summary>
public enum MeshAnimatorMultiplexerState { Unknown = 0, Generate = 1, Ready = 2 }
