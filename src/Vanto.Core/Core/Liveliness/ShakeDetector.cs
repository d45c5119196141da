namespace VantoUtils;

/// <summary>Notices when the device is jolted, as opposed to tilted.</summary>
public sealed class ShakeDetector : Component
{
    [Authored] internal float m_ShakeAllowance = 5f;

    /// <summary>Raised at each fixed step of a jolt.</summary>
    public event Action<ShakeDetector>? ShakeDetected;

    /// <summary>The square of the least jump in acceleration that counts.</summary>
    public float ShakeAllowance { get => m_ShakeAllowance; set => m_ShakeAllowance = value; }

    /// <summary>The share of the way that <see cref="LowPassValue"/> follows in each step.</summary>
    public float LowPassFilterFactor { get; set; }

    /// <summary>The acceleration that the detector has got used to.</summary>
    public Vector3 LowPassValue { get; set; }

    protected override void OnFirstFrame() => (LowPassFilterFactor, LowPassValue) = (1f / 60f, Input.Acceleration);

    protected override void OnFixedStep()
    {
        LowPassValue = Vectors.Lerp(LowPassValue, Input.Acceleration, LowPassFilterFactor);
        if (Vector3.DistanceSquared(Input.Acceleration, LowPassValue) >= m_ShakeAllowance) ShakeDetected?.Invoke(this);
    }
}
