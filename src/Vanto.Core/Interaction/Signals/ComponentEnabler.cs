namespace VantoSignalFlow;

/// <summary>Switches a component by a flag on each signal, and passes the signal on if that changed it.</summary>
public sealed class ComponentEnabler : SignalRelay
{
    [Authored] internal Component? m_Component;
    [Authored] internal Component? m_BoolProvider;
    [Authored] internal Modes m_Mode;
    [Authored] internal bool m_IsSignalAlwaysRelayed;

    /// <summary>The ways in which the component may be switched.</summary>
    public enum Modes
    {
        /// <summary>It follows the flag both ways.</summary>
        EnableAndDisable,

        /// <summary>A false flag does nothing.</summary>
        EnableOnly,

        /// <summary>A true flag does nothing.</summary>
        DisableOnly,
    }

    /// <summary>What is switched.</summary>
    public Component? Component { get => m_Component.OrNull(); set => m_Component = value; }

    /// <summary>Where the wanted state comes from.</summary>
    public IBoolProvider? BoolProvider { get => m_BoolProvider.As<IBoolProvider>(); set => m_BoolProvider = value as Component; }

    /// <inheritdoc cref="Modes"/>
    public Modes Mode { get => m_Mode; set => m_Mode = value; }

    /// <summary>Whether the signal is passed on also when the component was in the wanted state already.</summary>
    public bool IsSignalAlwaysRelayed { get => m_IsSignalAlwaysRelayed; set => m_IsSignalAlwaysRelayed = value; }

    protected override void OnSignal()
    {
        if (Component is not { } target || BoolProvider is not { Value: var wanted }) return;
        if (m_Mode != Modes.EnableAndDisable && m_Mode != (wanted ? Modes.EnableOnly : Modes.DisableOnly)) return;

        var changes = target.Enabled != wanted;
        target.Enabled = wanted;
        if (changes || m_IsSignalAlwaysRelayed) RaiseSignal();
    }
}
