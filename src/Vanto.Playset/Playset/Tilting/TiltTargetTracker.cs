using VantoPlayset.Core;

namespace VantoPlayset.Panning;

/// <summary>Follows the targets of a <see cref="PanTargetTracker"/> up and down too, right after its own step and by its numbers.</summary>
public sealed class TiltTargetTracker : Component
{
    [Authored] internal PanTargetTracker? m_PanTargetTracker;
    [Authored] internal TiltBounds? m_Bounds;

    /// <summary>The share of half the view's height within which a target does not pull.</summary>
    [Authored] internal float m_SafeArea;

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

    /// <summary>The tracker that is followed.</summary>
    public PanTargetTracker? PanTargetTracker => m_PanTargetTracker.OrNull();

    /// <summary>The limits.</summary>
    public TiltBounds? Bounds => m_Bounds.OrNull();

    /// <summary>The root of the content.</summary>
    public Moveable? Moveable => PanTargetTracker?.Moveable;

    /// <summary>The camera whose view the targets are kept in.</summary>
    public Camera? Camera => PanTargetTracker?.Camera;

    /// <summary>The targets with the offsets of their followed points.</summary>
    public IReadOnlyDictionary<Moveable, Vector2> Targets => m_Targets;

    /// <summary>Each target's nearest approach to the height of the centre so far.</summary>
    public IReadOnlyDictionary<Moveable, Vector2> Anchors => m_Anchors;

    /// <summary>Whether nothing is followed.</summary>
    public bool IsEmpty => m_Targets.Count == 0;

    /// <summary>Follows a point at an offset from a body, unless the body is followed already.</summary>
    public void Add(Moveable? target, Vector2 offset)
    {
        if (!target.IsAlive() || !m_Targets.TryAdd(target, offset)) return;
        m_Anchors[target] = CalculateAnchor(target);
        DidAddTarget?.Invoke(target, offset);
    }

    /// <summary>Follows a body no more.</summary>
    public void Remove(Moveable? target)
    {
        if (target is null || !m_Targets.Remove(target)) return;
        m_Anchors.Remove(target);
        DidRemoveTarget?.Invoke(target);
    }

    /// <summary>The offset of a target's followed point; zero for any other body.</summary>
    public Vector2 GetOffset(Moveable target) => m_Targets.GetValueOrDefault(target);

    /// <summary>A target's followed point in the scene.</summary>
    public Vector2 GetPosition(Moveable target) => target.Position + GetOffset(target);

    /// <summary>A target's anchor, or its present height above the centre if that is smaller.</summary>
    public Vector2 CalculateAnchor(Moveable target)
    {
        var height = AboveCentre(target);
        return m_Anchors.TryGetValue(target, out var anchor) && MathF.Abs(height) >= MathF.Abs(anchor.Y) ? anchor : new(0f, height);
    }

    /// <summary>Brings a target's anchor up to date, and tells from 0 to 1 how far the target has moved away from it.</summary>
    public float CalculateAnchorResponse(Moveable target)
    {
        var anchor = m_Anchors[target] = CalculateAnchor(target);
        return PanTargetTracker.Fade(MathF.Abs(AboveCentre(target) - anchor.Y), PanTargetTracker?.ResponseFade ?? 0f);
    }

    /// <summary>A target's pull from -1 to 1, positive when it is below the centre.</summary>
    public float GetTrackingResponse(Moveable target) => Camera is { } camera
        ? PanTargetTracker.Ramp(-AboveCentre(target), camera.HalfHeight, m_SafeArea) * CalculateAnchorResponse(target)
        : 0f;

    /// <summary>Bends a force, by at most twice its size, towards the one that lets the pan coast to a stop on its limit.</summary>
    public Vector2 ClampTrackingForce(Vector2 force)
    {
        force.X = 0f;
        if (force.IsNearZero() || PanTargetTracker?.Damper is not { Damping: > 0f and var damping }) return force;
        if (Bounds is not { } bounds || Moveable is not { } content) return force;

        var coast = (content.Velocity.Y + force.Y) / damping;
        var room = (coast < 0f ? bounds.MarginDown : bounds.MarginUp).Y - content.Position.Y;
        var most = 2f * MathF.Abs(force.Y);
        if (room * room < coast * coast) force.Y += Maths.Clamp((room - coast) * damping, -most, most);
        return force;
    }

    /// <summary>Adds the pull of all targets to the content's velocity.</summary>
    public void ApplyTrackingForce()
    {
        var response = 0f;
        foreach (var target in m_Targets.Keys) response += GetTrackingResponse(target);
        Moveable?.Velocity += ClampTrackingForce(new(0f, response * m_PanTargetTracker!.Strength));
        DidApplyTrackingForce?.Invoke();
    }

    /// <summary>Anchors every target where it is, so that tracking starts from rest.</summary>
    public void RecalculateAnchors()
    {
        foreach (var target in m_Targets.Keys) m_Anchors[target] = new(0f, AboveCentre(target));
        DidRecalculateAnchors?.Invoke();
    }

    protected override void OnEnabled()
    {
        if (PanTargetTracker is not { } pan) return;
        pan.DidAddTarget += Add;
        pan.DidRemoveTarget += Remove;
        pan.DidApplyTrackingForce += ApplyTrackingForce;
        pan.DidRecalculateAnchors += RecalculateAnchors;

        // Those that left meanwhile would be followed for ever.
        foreach (var target in m_Targets.Keys.Except(pan.Targets.Keys).ToList()) Remove(target);
    }

    protected override void OnDisabled()
    {
        if (m_PanTargetTracker is not { } pan) return;
        pan.DidAddTarget -= Add;
        pan.DidRemoveTarget -= Remove;
        pan.DidApplyTrackingForce -= ApplyTrackingForce;
        pan.DidRecalculateAnchors -= RecalculateAnchors;
    }

    private float AboveCentre(Moveable target) => GetPosition(target).Y - (PanTargetTracker?.AnchorOrigin.Y ?? 0f);
}
