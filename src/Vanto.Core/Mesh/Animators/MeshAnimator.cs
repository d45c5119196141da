using VantoMesh.Internal;

namespace VantoMesh;

/// <summary>Plays the <see cref="MeshAnimation"/> of the source on its object, through one child object for each layer.</summary>
public partial class MeshAnimator : Component
{
    [Authored] internal bool m_AutoPlay;
    [Authored] internal int m_CurrentIndex;
    [Authored] internal MeshAnimatorDirection m_Direction;
    [Authored] internal MeshAnimatorFramerate m_Framerate;
    [Authored] internal bool m_IsLoop;
    [Authored] internal AbstractMeshAnimatorLayer?[]? m_Layers;
    [Authored] internal bool m_Locked;
    [Authored] internal string? m_Version;
    [Authored] internal MeshAnimatorRenderMode m_RenderMode;
    [Authored] internal bool m_EnableCanvasOptimization;
    [Authored] internal bool m_RaycastTarget;

    /// <summary>What the object's first source holds now.</summary>
    public MeshAnimation? Animation => this.Get<IMeshAnimatorSource>()?.Animation.OrNull();

    /// <summary>Whether playing begins when the component is created.</summary>
    public bool AutoPlay { get => m_AutoPlay; protected set => this.Change(ref m_AutoPlay, value); }

    /// <summary>Whether playing wraps at the ends instead of completing.</summary>
    public bool IsLoop { get => m_IsLoop; set => this.Change(ref m_IsLoop, value); }

    /// <summary>Which way the next step goes.</summary>
    public MeshAnimatorDirection Direction { get => m_Direction; set => this.Change(ref m_Direction, value); }

    /// <summary>Where the time for stepping comes from.</summary>
    public MeshAnimatorFramerate Framerate { get => m_Framerate; set => this.Change(ref m_Framerate, value); }

    /// <summary>Whether the layer children stay as they are when the animation changes.</summary>
    public bool Locked { get => m_Locked; set => this.Change(ref m_Locked, value); }

    /// <summary>The frame that shows.</summary>
    public int CurrentIndex { get => m_CurrentIndex; protected set => this.Change(ref m_CurrentIndex, Normalize(value)); }

    /// <summary>The last frame; 0 without any.</summary>
    public int LastIndex => Math.Max(FrameCount - 1, 0);

    /// <summary>The seconds of one pass; -1 without an animation.</summary>
    public float Duration => Animation?.Duration ?? -1f;

    /// <summary>How far playing has come, 0 to 1. A single frame counts as the first, not as the last.</summary>
    public float Progress => Duration is > 0f and var duration
        ? Maths.Clamp01((float)m_CurrentIndex / Math.Max(LastIndex, 1) + (IsStepping ? ElapsedTime / duration : 0f))
        : 0f;

    /// <summary>The version of the animation that the layer children were built for.</summary>
    public string? Version { get => m_Version; protected set => this.Change(ref m_Version, value); }

    /// <summary>Whether the animation has changed since then.</summary>
    public bool Dirty => Animation?.Version != m_Version;

    private int FrameCount => Animation?.FrameCount ?? 0;

    /// <summary>The share of the animation that lies before a frame, 0 to 1.</summary>
    public float IndexToRatio(int index) => Animation is null || index == 0 ? 0f : Maths.Clamp01((float)index / FrameCount);

    /// <summary>The frame at a share of the animation; -1 if that has no frames.</summary>
    public int RatioToIndex(float ratio) =>
        Animation is null ? 0 : Math.Min(Math.Max((int)MathF.Floor(FrameCount * ratio), 0), FrameCount - 1);

    /// <summary>Shows the present frame again, and tells nobody.</summary>
    public void Jump() => Jump(m_CurrentIndex);

    /// <summary>Shows a frame; an index beyond the ends wraps in a loop and is clamped otherwise.</summary>
    public void Jump(int index)
    {
        var before = m_CurrentIndex;
        CurrentIndex = index;
        ShowFrame();
        if (m_CurrentIndex != before) OnJump();
    }

    /// <summary>Follows the source, if its animation has another version or if forced to.</summary>
    public void Pull(bool force)
    {
        if (!Dirty && !force) return;
        CurrentIndex = m_CurrentIndex;
        ElapsedTime = 0f;
        Version = Animation?.Version;
        if (!m_Locked) Build(force);
        Jump();
    }

    /// <summary>The frame that an index stands for.</summary>
    protected int Normalize(int index)
    {
        if (Animation is not { FrameCount: var count }) return 0;
        if (!m_IsLoop) return Math.Clamp(index, 0, Math.Max(count - 1, 0));
        return count == 0 ? index : (index % count + count) % count;
    }

    protected override void OnCreated()
    {
        Pull(force: false);
        if (m_AutoPlay) Play();
    }
}
