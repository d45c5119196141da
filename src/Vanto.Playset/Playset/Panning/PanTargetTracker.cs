using VantoEasing;
using VantoPlayset.Core;

namespace VantoPlayset.Panning;

/// <summary>
/// Pans by itself to keep dragged things in view. A target pulls only as it moves outwards from its anchor, its nearest approach
/// to the centre, so that picking something up at the edge of the screen moves nothing.
/// </summary>
public sealed class PanTargetTracker : Component
{
    [Authored] internal PanBounds? m_Bounds;
    [Authored] internal PanDamper? m_Damper;
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal Camera? m_Camera;
    [Authored] internal float m_Strength;

    /// <summary>The share of half the view's width within which a target does not pull.</summary>
    [Authored] internal float m_SafeArea;

    [Authored] internal float m_ResponseFade;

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

    /// <summary>The force of one target at the edge of the view.</summary>
    public float Strength => m_Strength;

    /// <summary>How far a target has to move from its anchor to pull in full.</summary>
    public float ResponseFade => m_ResponseFade;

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

    /// <summary>A target's pull, or none if the pan lies beyond the edge that it pulls towards.</summary>
    public float GetTrackingResponse(Moveable target)
    {
        var response = CalculateTrackingResponse(target);
        return Bounds is { } bounds && Moveable is { } content && bounds.GetBleed(content.Position).X * response > 0f ? 0f : response;
    }

    /// <summary>A target's pull from -1 to 1, positive when it is left of the centre.</summary>
    public float CalculateTrackingResponse(Moveable target)
    {
        if (Camera is not { } camera) return 0f;
        return Ramp(-FromCentre(target), camera.Aspect * camera.HalfHeight, m_SafeArea) * CalculateAnchorResponse(target);
    }

    /// <summary>Brings a target's anchor up to date, and tells from 0 to 1 how far the target has moved away from it.</summary>
    public float CalculateAnchorResponse(Moveable target)
    {
        var anchor = m_Anchors[target] = CalculateAnchor(target);
        return Fade(MathF.Abs(FromCentre(target) - anchor.X), ResponseFade);
    }

    /// <summary>A target's anchor, or its present offset from the centre if that is smaller.</summary>
    public Vector2 CalculateAnchor(Moveable target)
    {
        var offset = FromCentre(target);
        return m_Anchors.TryGetValue(target, out var anchor) && MathF.Abs(offset) >= MathF.Abs(anchor.X) ? anchor : new(offset, 0f);
    }

    /// <summary>Bends a force, by at most twice its size, towards the one that lets the pan coast to a stop on its limit.</summary>
    public Vector2 ClampTrackingForce(Vector2 force)
    {
        if (force.IsNearZero() || Damper is not { Damping: > 0f and var damping }) return force;
        if (Bounds is not { } bounds || Moveable is not { } content) return force;

        var velocity = content.Velocity with { Y = 0f };
        var coast = (velocity + force) / damping;
        var room = (coast.X < 0f ? bounds.MarginLeft : bounds.MarginRight) - content.Position with { Y = 0f };
        if (room.LengthSquared() >= coast.LengthSquared()) return force;
        return force + (room * damping - velocity - force).ClampLength(2f * force.Length());
    }

    /// <summary>From 0 within the safe share of half a view to 1 at its edge, with the sign of the distance.</summary>
    internal static float Ramp(float distance, float halfView, float safeArea)
    {
        var safe = safeArea * halfView;
        var beyond = MathF.Abs(distance) - safe;
        return Maths.Sign(distance) * (beyond > 0f ? Fade(beyond, halfView - safe) : 0f);
    }

    /// <summary>Eases from 0 to 1 over a length.</summary>
    internal static float Fade(float distance, float length) =>
        length > 0f ? Sine.EaseInOut(0f, 1f, Maths.Clamp01(distance / length)) : 1f;

    private float FromCentre(Moveable target) => target.Position.X + m_Targets.GetValueOrDefault(target).X - AnchorOrigin.X;
}
