using System.Diagnostics.CodeAnalysis;
using VantoMesh.Internal;

namespace VantoMesh;

public partial class MeshAnimatorMultiplexer
{
    private MeshAnimator[] m_Animators = [];
    private string[] m_Keys = [];
    private Dictionary<string, MeshAnimator> m_AnimatorsByKey = [];
    private Dictionary<MeshAnimator, string> m_KeysByAnimator = [];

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

    private T Checked<T>(ref T table)
    {
        Check();
        return table;
    }
}
