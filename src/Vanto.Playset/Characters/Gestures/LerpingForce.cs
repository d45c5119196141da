namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Pushes for a short while from the beginning of its state, blending from one force into another.</summary>
public sealed class LerpingForce : PushingBehaviour
{
    [Authored] internal float m_Duration;
    [Authored] internal float m_StartAngle;
    [Authored] internal float m_StartMagnitude;
    [Authored] internal float m_EndAngle;
    [Authored] internal float m_EndMagnitude;

    /// <summary>The seconds that it pushes.</summary>
    public float Duration => m_Duration;

    /// <summary>The seconds that it has pushed.</summary>
    public float ElapsedTime { get; set; }

    /// <summary>The direction at the beginning, in degrees.</summary>
    public float StartAngle => m_StartAngle;

    /// <summary>The strength at the beginning.</summary>
    public float StartMagnitude => m_StartMagnitude;

    /// <summary>The direction at the end, in degrees.</summary>
    public float EndAngle => m_EndAngle;

    /// <summary>The strength at the end.</summary>
    public float EndMagnitude => m_EndMagnitude;

    /// <summary>The force at the beginning.</summary>
    public Vector2 StartForce => ForceOf(m_StartAngle, m_StartMagnitude);

    /// <summary>The force at the end.</summary>
    public Vector2 EndForce => ForceOf(m_EndAngle, m_EndMagnitude);

    /// <summary>The share of its time that has passed.</summary>
    public float Progress => m_Duration > 0f ? Maths.Clamp01(ElapsedTime / m_Duration) : 1f;

    /// <summary>The present force.</summary>
    public Vector2 Force => Vectors.Lerp(StartForce, EndForce, Progress);

    public override void Activate() => ElapsedTime = 0f;

    public override void UpdateBehaviour()
    {
        if (Progress >= 1f) return;
        ElapsedTime += FrameClock.FixedStep;
        Push(Force);
    }

    protected override void OnAuthored()
    {
        m_Duration = 0.15f;
        m_StartAngle = m_EndAngle = 90f;
        m_StartMagnitude = m_EndMagnitude = 0.0045f;
    }
}
