namespace VantoSignalFlow;

/// <summary>A receiver with a signal of its own, so that receivers can be chained.</summary>
public abstract class SignalRelay : SignalReceiver, ISignalProvider
{
    public event Action? Signal;

    /// <summary>Calls the subscribers in the order in which they came.</summary>
    protected void RaiseSignal() => Signal?.Invoke();
}
