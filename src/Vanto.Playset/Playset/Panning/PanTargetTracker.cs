using VantoPlayset.Core;

namespace VantoPlayset.Panning;

/// <summary>
/// Pans by itself to keep dragged things in view. A target pulls only as it moves outwards from its anchor, its nearest approach
/// to the centre, so that picking something up at the edge of the screen moves nothing.
/// </summary>
public sealed partial class PanTargetTracker : Component
{
    [Authored] internal PanBounds? m_Bounds;
    [Authored] internal PanDamper? m_Damper;
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal Camera? m_Camera;

    private readonly Dictionary<Moveable, Vector2> m_Targets = [];
    private readonly Dictionary<Moveable, Vector2> m_Anchors = [];

    /// <summary>Raised with a new target and its offset.</summary>
    public event Action<Moveable, Vector2>? DidAddTarget;

    /// <summary>Raised with a body that is a target no more.</summary>
    public event Action<Moveable>? DidRemoveTarget;

    /// <summary>Raised in each pan step, with or without targets.</summary>
    public event Action? DidApplyTrackingForce;

    /// <summary>Raised when all anchors were set afresh.</summary>
    public event Action? DidRecalculateAnchors;

    /// <summary>The limits of the pan.</summary>
    public PanBounds? Bounds => this.Cached(ref m_Bounds);

    /// <summary>What tells how far the pan would coast.</summary>
    public PanDamper? Damper => this.Cached(ref m_Damper);

    /// <summary>The root of the content.</summary>
    public Moveable? Moveable => this.CachedInChildren(ref m_Moveable);

    /// <summary>The camera whose view the targets are kept in.</summary>
    public Camera? Camera { get => this.CachedInChildren(ref m_Camera); set => m_Camera = value; }

    /// <summary>The targets with the offsets of their followed points.</summary>
    public IReadOnlyDictionary<Moveable, Vector2> Targets => m_Targets;

    /// <summary>Each target's nearest approach to the centre so far.</summary>
    public IReadOnlyDictionary<Moveable, Vector2> Anchors => m_Anchors;

    /// <summary>Whether nothing is followed.</summary>
    public bool IsEmpty => m_Targets.Count == 0;

    /// <summary>The centre of the view.</summary>
    public Vector2 AnchorOrigin => Transform.XY;

    /// <summary>Follows a point at an offset from a body, unless the body is followed already.</summary>
    public void Add(Moveable? target, Vector2 offset)
    {
        if (!target.IsAlive() || !m_Targets.TryAdd(target, offset)) return;
        m_Anchors[target] = new(FromCentre(target), 0f);
        DidAddTarget?.Invoke(target, offset);
    }

    /// <summary>Follows a body no more.</summary>
    public void Remove(Moveable? target)
    {
        if (target is null || !m_Targets.Remove(target)) return;
        m_Anchors.Remove(target);
        DidRemoveTarget?.Invoke(target);
    }

    /// <summary>Anchors every target where it is, so that tracking starts from rest.</summary>
    public void RecalculateAnchors()
    {
        foreach (var target in m_Targets.Keys) m_Anchors[target] = new(FromCentre(target), 0f);
        DidRecalculateAnchors?.Invoke();
    }

    /// <summary>Adds the pull of all targets to the content's velocity, and forgets those that were destroyed.</summary>
    public void ApplyTrackingForce()
    {
        var response = 0f;
        foreach (var target in m_Targets.Keys)
        {
            if (target.IsAlive()) response += GetTrackingResponse(target);
            else Remove(target);
        }

        Moveable?.Velocity += ClampTrackingForce(new(response * Strength, 0f));
        DidApplyTrackingForce?.Invoke();
    }

    private float FromCentre(Moveable target) => target.Position.X + m_Targets.GetValueOrDefault(target).X - AnchorOrigin.X;
}
