namespace VantoSignalFlow;

/// <summary>Signals whenever any of several providers does.</summary>
public sealed class SignalCombiner : SignalSource, IAuthoredHooks
{
    [Authored] internal List<Component?> m_SignalProviders = [];

    /// <summary>The providers; entries that are none are passed over.</summary>
    public List<Component?> SignalProviders => m_SignalProviders;

    /// <summary>Replaces each entry that is no provider by the first one on its object.</summary>
    public static void Validate(List<Component?> list) => SignalWiring.Validate<ISignalProvider>(list);

    /// <summary>Lists a provider and listens to it at once.</summary>
    public void Add(ISignalProvider? signalProvider)
    {
        if (signalProvider is null || signalProvider == this) return;
        m_SignalProviders.Add(signalProvider as Component);
        signalProvider.Subscribe(RaiseSignal);
    }

    /// <summary>Takes a provider off the list and stops listening to it.</summary>
    public void Remove(ISignalProvider? signalProvider)
    {
        m_SignalProviders.Remove(signalProvider as Component);
        signalProvider.Unsubscribe(RaiseSignal);
    }

    /// <summary>Stops listening and empties the list.</summary>
    public void Clear()
    {
        OnDisabled();
        m_SignalProviders.Clear();
    }

    void IAuthoredHooks.BeforeSave() => Validate(m_SignalProviders);

    protected override void OnEnabled()
    {
        foreach (var entry in m_SignalProviders)
        {
            if (entry != this) entry.As<ISignalProvider>().Subscribe(RaiseSignal);
        }
    }

    protected override void OnDisabled()
    {
        foreach (var entry in m_SignalProviders) entry.As<ISignalProvider>().Unsubscribe(RaiseSignal);
    }
}
