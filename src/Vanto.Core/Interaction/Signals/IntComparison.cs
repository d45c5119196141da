namespace VantoSignalFlow;

/// <summary>Compares two whole numbers; false if one is missing.</summary>
public sealed class IntComparison : Component, IBoolProvider
{
    [Authored] internal Modes m_Mode;
    [Authored] internal Component? m_IntProviderA;
    [Authored] internal Component? m_IntProviderB;

    /// <summary>How A has to stand to B.</summary>
    public enum Modes
    {
        Equals,
        GreaterThan,
        LessThan,
    }

    /// <inheritdoc cref="Modes"/>
    public Modes Mode { get => m_Mode; set => m_Mode = value; }

    /// <summary>Offers the left number.</summary>
    public IIntProvider? IntProviderA { get => m_IntProviderA.As<IIntProvider>(); set => m_IntProviderA = value as Component; }

    /// <summary>Offers the right number.</summary>
    public IIntProvider? IntProviderB { get => m_IntProviderB.As<IIntProvider>(); set => m_IntProviderB = value as Component; }

    public bool Value => IntProviderA is { } a && IntProviderB is { } b && m_Mode switch
    {
        Modes.Equals => a.Value == b.Value,
        Modes.GreaterThan => a.Value > b.Value,
        Modes.LessThan => a.Value < b.Value,
        _ => false,
    };
}
