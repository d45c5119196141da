namespace VantoPlayset.Core;

/// <summary>The law by which held things follow the finger.</summary>
public sealed class Dragger : Component
{
    [Authored] internal float m_Stiffness;
    [Authored] internal float m_GrabOffsetDecayRate;

    /// <summary>The share of the way to the finger that each frame covers.</summary>
    public float Stiffness => m_Stiffness;

    /// <summary>The velocity that takes an item a share of the way to where the finger holds it; none while it is free.</summary>
    public static Vector2 CalculateDragVelocity(IDraggable? item, float stiffness) =>
        GrabbableUtil.GetGrabbable(item)?.Pull * Maths.Clamp01(stiffness) ?? default;

    /// <summary>Drags an item by one frame.</summary>
    public void ApplyDragger(IDraggable? item)
    {
        if (MoveableUtil.GetMoveable(item) is not { } body) return;
        body.Velocity = CalculateDragVelocity(item, Stiffness);
        body.ApplyVelocity();
    }

    /// <summary>Lets the held point slide towards the item's origin, the more the faster it moves.</summary>
    public void DecayGrabOffset(IDraggable? item)
    {
        if (GrabbableUtil.GetGrabbable(item) is not { } grabbable || MoveableUtil.GetMoveable(item) is not { } body) return;
        grabbable.LocalGrabOffset *= 1f - Maths.Clamp01(body.Velocity.Length() * m_GrabOffsetDecayRate);
    }
}
