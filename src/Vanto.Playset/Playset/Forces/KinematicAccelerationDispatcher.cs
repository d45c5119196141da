namespace VantoPlayset.Core;

/// <summary>Is told each frame where something has been put by hand, and lets a body feel the acceleration in that.</summary>
public sealed class KinematicAccelerationDispatcher : Component
{
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal float m_OutputScale;

    private Vector2 m_Position;
    private Vector2 m_Velocity;

    /// <summary>The body that feels it.</summary>
    public Moveable? Moveable { get => m_Moveable.OrNull(); set => m_Moveable = value; }

    /// <summary>The last position; the step to a new one becomes the velocity.</summary>
    public Vector2 Position { get => m_Position; set => SetPosition(value, updateVelocity: true); }

    /// <summary>The last velocity; a change is felt.</summary>
    public Vector2 Velocity { get => m_Velocity; set => SetVelocity(value, updateAcceleration: true); }

    /// <summary>Moves to a position, or jumps there unfelt.</summary>
    public void SetPosition(Vector2 value, bool updateVelocity)
    {
        if (updateVelocity) Velocity = value - m_Position;
        m_Position = value;
    }

    /// <summary>Changes the velocity, felt or unfelt.</summary>
    public void SetVelocity(Vector2 value, bool updateAcceleration)
    {
        if (updateAcceleration && !value.IsNear(m_Velocity))
            Moveable.TriggerAccelerationEvent(m_Moveable, (value - m_Velocity) * m_OutputScale);
        m_Velocity = value;
    }

    protected override void OnAuthored() => m_OutputScale = 1f;
}
