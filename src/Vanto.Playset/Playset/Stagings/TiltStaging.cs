namespace VantoPlayset.Stagings;

/// <summary>Says that the staging it stands in is seen from another height.</summary>
public sealed class TiltStaging : Component
{
    [Authored] internal float m_ProjectorPosition;

    /// <summary>How far above the usual height the view comes to rest.</summary>
    public Vector2 ProjectorPosition => new(0f, m_ProjectorPosition);
}
