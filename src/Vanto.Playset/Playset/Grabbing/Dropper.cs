namespace VantoPlayset.Core;

/// <summary>The law by which loose things fall.</summary>
public sealed class Dropper : Component
{
    [Authored] internal float m_Gravity;

    /// <summary>What each frame adds to a falling velocity.</summary>
    public Vector2 Gravity => new(0f, -m_Gravity);

    /// <summary>Adds one frame of gravity to an item's velocity.</summary>
    public static void ApplyDropForce(IMoveable? item, Vector2 gravity) => MoveableUtil.GetMoveable(item)?.Velocity += gravity;

    /// <summary>Lets an item fall by one frame.</summary>
    public void ApplyDropper(IMoveable? item)
    {
        ApplyDropForce(item, Gravity);
        MoveableUtil.GetMoveable(item)?.ApplyVelocity();
    }
}
