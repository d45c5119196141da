namespace VantoSignalFlow;

/// <summary>Offers a vector in the plane of play, given by its length and its angle from the x axis.</summary>
public sealed class PolarVectorProvider : Component, IVectorProvider
{
    [Authored] internal float m_Magnitude;
    [Authored] internal float m_Degrees;

    /// <summary>The length.</summary>
    public float Magnitude { get => m_Magnitude; set => m_Magnitude = value; }

    /// <summary>The angle, kept within [-180, 180).</summary>
    public float Degrees { get => m_Degrees; set => m_Degrees = Maths.Wrap(value + 180f, 360f) % 360f - 180f; }

    /// <summary>The same angle in radians.</summary>
    public float Radians { get => m_Degrees * Maths.RadiansPerDegree; set => Degrees = value * Maths.DegreesPerRadian; }

    public Vector3 Value => new Vector2(m_Magnitude, 0f).Rotated(m_Degrees).WithZ(0f);
}
