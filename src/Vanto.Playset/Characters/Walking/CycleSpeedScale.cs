namespace VantoPlayset.Walking;

/// <summary>Has the cycles on its object run faster or slower than their compound.</summary>
public sealed class CycleSpeedScale : Component
{
    [Authored] internal float m_SpeedScale = 1f;

    /// <summary>Their steps for each of the compound's.</summary>
    public float SpeedScale { get => m_SpeedScale; set => m_SpeedScale = value; }
}
