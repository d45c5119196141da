using VantoEasing;
using VantoPlayset.Core;

namespace VantoPlayset.Panning;

// How hard a target pulls, and how the pull is held back near the ends of the content.
public sealed partial class PanTargetTracker
{
    [Authored] internal float m_Strength;

    /// <summary>The share of half the view's width within which a target does not pull.</summary>
    [Authored] internal float m_SafeArea;

    [Authored] internal float m_ResponseFade;

    /// <summary>The force of one target at the edge of the view.</summary>
    public float Strength => m_Strength;

    /// <summary>How far a target has to move from its anchor to pull in full.</summary>
    public float ResponseFade => m_ResponseFade;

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
}
