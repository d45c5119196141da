namespace VantoSignalFlow;

/// <summary>A component that raises a signal of its own accord.</summary>
public abstract class SignalSource : Component, ISignalProvider
{
    public event Action? Signal;

    /// <summary>Calls the subscribers in the order in which they came.</summary>
    protected void RaiseSignal() => Signal?.Invoke();
}
