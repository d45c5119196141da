namespace VantoSignalFlow;

/// <summary>A component that listens to one provider while it is enabled.</summary>
public class SignalReceiver : Component
{
    [Authored] internal Component? m_SignalProvider;

    /// <summary>Whom it listens to; setting it subscribes at once, enabled or not.</summary>
    public ISignalProvider? SignalProvider
    {
        get => m_SignalProvider.As<ISignalProvider>();
        set
        {
            SignalProvider.Unsubscribe(OnSignal);
            m_SignalProvider = value as Component;
            SignalProvider.Subscribe(OnSignal);
        }
    }

    /// <summary>Reacts to the provider's signal.</summary>
    protected virtual void OnSignal() { }

    /// <summary>Runs when the component is enabled, and subscribes: an override has to call it.</summary>
    protected virtual void OnActivated() => SignalProvider.Subscribe(OnSignal);

    /// <summary>Runs when the component is disabled, and unsubscribes: an override has to call it.</summary>
    protected virtual void OnDeactivated() => SignalProvider.Unsubscribe(OnSignal);

    protected sealed override void OnEnabled() => OnActivated();

    protected sealed override void OnDisabled() => OnDeactivated();
}
