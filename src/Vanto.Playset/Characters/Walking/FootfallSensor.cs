namespace VantoPlayset.Walking;

/// <summary>Stands on the ground line of a leg, and tells when the foot comes down to it after having been lifted.</summary>
public sealed class FootfallSensor : Component
{
    // A foot that is led exactly onto the line may end a rounding error above it.
    private const float Slack = 1e-5f;

    [Authored] internal IKLeg? m_Leg;
    [Authored] internal float m_ArmedHeight;

    /// <summary>Raised with the move that brought the foot down.</summary>
    public event Action<IKLeg, Vector2>? FootDidFall;

    /// <summary>The leg that is watched.</summary>
    public IKLeg? Leg { get => m_Leg.OrNull(); set => SetLeg(value); }

    /// <summary>How far above the ground a foot has to be seen before its fall counts.</summary>
    public float ArmedHeight { get => m_ArmedHeight; set => m_ArmedHeight = value; }

    /// <summary>Whether the foot has been that high since its last fall.</summary>
    public bool IsArmed { get; set; }

    /// <summary>A point of the ground line in the scene.</summary>
    public Vector2 Position { get => Transform.XY; set => Transform.XY = value; }

    /// <summary>The end of the shin; without one, the sensor's own position.</summary>
    public Vector2 FootPosition => Leg?.Shin?.EndPoint ?? Position;

    /// <summary>Watches another leg.</summary>
    public void SetLeg(IKLeg? leg)
    {
        OnDisabled();
        m_Leg = leg;
        if (IsActiveAndEnabled) OnEnabled();
    }

    /// <summary>Arms the sensor if the foot is high enough, and answers whether it is armed.</summary>
    public bool UpdateIsArmed(IKLeg leg) => IsArmed = IsArmed || FootPosition.Y > Position.Y + m_ArmedHeight;

    /// <summary>Looks at the foot after a move.</summary>
    public void OnFootMove(IKLeg leg, Vector2 delta)
    {
        if (!UpdateIsArmed(leg) || FootPosition.Y > Position.Y + Slack) return;

        IsArmed = false;
        FootDidFall?.Invoke(leg, delta);
    }

    protected override void OnEnabled() => Leg?.EndPointDidMove += OnFootMove;

    protected override void OnDisabled() => m_Leg?.EndPointDidMove -= OnFootMove;
}
