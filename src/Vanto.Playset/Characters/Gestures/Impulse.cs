namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Gives one push as its state begins.</summary>
public sealed class Impulse : PushingBehaviour
{
    [Authored] internal float m_Angle;
    [Authored] internal float m_Magnitude;

    /// <summary>The direction in degrees, counter-clockwise from the right.</summary>
    public float Angle { get => m_Angle; set => m_Angle = value; }

    /// <summary>The strength.</summary>
    public float Magnitude { get => m_Magnitude; set => m_Magnitude = value; }

    public override void Activate() => Push(ForceOf(m_Angle, m_Magnitude));
}
