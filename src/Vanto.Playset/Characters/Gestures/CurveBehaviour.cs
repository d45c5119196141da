namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Runs along a curve from the beginning of its state, by a fixed step each frame, for others to follow.</summary>
public sealed class CurveBehaviour : RigBehaviour
{
    [Authored] internal KeyCurve? m_Curve;
    [Authored] internal bool m_IsLoop;
    [Authored] internal float m_Timestep;

    /// <summary>Raised when the curve has been rewound.</summary>
    public event Action<CurveBehaviour>? DidActivate;

    /// <summary>Raised when the state ends.</summary>
    public event Action<CurveBehaviour>? DidDeactivate;

    /// <summary>Raised after each step.</summary>
    public event Action<CurveBehaviour>? DidUpdate;

    /// <summary>The curve.</summary>
    public KeyCurve? Curve => m_Curve;

    /// <summary>Whether it begins again at its end.</summary>
    public bool IsLoop => m_IsLoop;

    /// <summary>The curve's time that passes in a frame.</summary>
    public float Timestep => m_Timestep;

    /// <summary>The curve's present time.</summary>
    public float ElapsedTime { get; set; }

    /// <summary>The curve's present value.</summary>
    public float Value => m_Curve?.Evaluate(ElapsedTime) ?? 0f;

    /// <summary>The time of the last key.</summary>
    public float Duration => m_Curve is { Keys: [.., var last] } ? last.Time : 0f;

    /// <summary>Whether the curve has run out.</summary>
    public bool IsDurationElapsed => ElapsedTime >= Duration;

    public override void Activate()
    {
        ElapsedTime = 0f;
        DidActivate?.Invoke(this);
    }

    public override void Deactivate() => DidDeactivate?.Invoke(this);

    public override void UpdateBehaviour()
    {
        if (IsDurationElapsed) return;
        ElapsedTime += m_Timestep;
        if (m_IsLoop) ElapsedTime %= Duration;
        DidUpdate?.Invoke(this);
    }

    protected override void OnAuthored() => m_Timestep = FrameClock.StandardDelta;
}
