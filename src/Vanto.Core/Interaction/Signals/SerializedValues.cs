namespace VantoSignalFlow;

/// <summary>Offers a stored flag.</summary>
public sealed class SerializedBool : Component, IBoolProvider
{
    [Authored] internal bool m_BoolValue;

    /// <summary>The flag.</summary>
    public bool BoolValue { get => m_BoolValue; set => m_BoolValue = value; }

    public bool Value => m_BoolValue;
}

/// <summary>Offers a stored number.</summary>
public sealed class SerializedFloat : Component, IFloatProvider
{
    [Authored] internal float m_FloatValue;

    public float Value => m_FloatValue;
}

/// <summary>Offers a stored whole number, also to those who take any number.</summary>
public sealed class SerializedInt : Component, IIntProvider, IFloatProvider
{
    [Authored] internal int m_IntValue;

    public int Value => m_IntValue;

    float IFloatProvider.Value => m_IntValue;
}

/// <summary>Offers a stored curve, scaled and then shifted.</summary>
public sealed class SerializedAnimationCurve : Component, IParametricFloat
{
    [Authored] internal KeyCurve? m_Curve;
    [Authored] internal float m_OutputScale;
    [Authored] internal float m_OutputShift;

    /// <summary>The curve; none is 0 everywhere.</summary>
    public KeyCurve? Curve { get => m_Curve; set => m_Curve = value; }

    public float Evaluate(float t) => m_OutputScale * (m_Curve?.Evaluate(t) ?? 0f) + m_OutputShift;

    protected override void OnAuthored() => m_OutputScale = 1f;
}
