namespace VantoSignalFlow;

/// <summary>Passes signals on while a flag is set.</summary>
public sealed class SignalGate : SignalRelay, IBoolProvider
{
    [Authored] internal Component? m_BoolProvider;

    /// <summary>Where the flag comes from.</summary>
    public IBoolProvider? BoolProvider { get => m_BoolProvider.As<IBoolProvider>(); set => m_BoolProvider = value as Component; }

    /// <summary>Whether the gate is open; without a provider it is not.</summary>
    public bool BoolValue => BoolProvider is { Value: true };

    public bool Value => BoolValue;

    protected override void OnSignal()
    {
        if (BoolValue) RaiseSignal();
    }
}
