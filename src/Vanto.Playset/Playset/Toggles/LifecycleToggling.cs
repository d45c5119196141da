using VantoPlayset.Utils.PropertyAttributes;

namespace VantoPlayset.Toggles;

/// <summary>Advances the toggles of a key each time it is enabled.</summary>
public sealed class ToggleRouterKeyOnEnable : Component
{
    [Authored] internal ToggleRouter? m_Router;
    [Authored, Subclass(typeof(ToggleIdentifier))] internal string? m_Key;

    /// <summary>Who knows the key.</summary>
    public ToggleRouter? Router { get => m_Router.OrNull(); set => m_Router = value; }

    /// <summary>The key.</summary>
    public string? Key { get => m_Key; set => m_Key = value; }

    protected override void OnEnabled() => Router?.ToggleNext(m_Key);
}

/// <summary>Puts a toggle back to its starting child when it is disabled.</summary>
public sealed class ResetToggleOnDisable : Component
{
    [Authored] internal Toggle? m_Toggle;

    /// <summary>What is put back.</summary>
    public Toggle? Toggle { get => m_Toggle.OrNull(); set => m_Toggle = value; }

    protected override void OnAuthored() => m_Toggle = this.Get<Toggle>();

    protected override void OnDisabled() => Toggle?.ActiveIndex = Toggle.StartingIndex;
}

/// <summary>Gives a router its removed keys back when it is disabled.</summary>
public sealed class ResetToggleRouterOnDisable : Component
{
    [Authored] internal ToggleRouter? m_ToggleRouter;

    /// <summary>What is cleared.</summary>
    public ToggleRouter? ToggleRouter { get => m_ToggleRouter.OrNull(); set => m_ToggleRouter = value; }

    protected override void OnAuthored() => m_ToggleRouter = this.Get<ToggleRouter>();

    protected override void OnDisabled() => ToggleRouter?.Clear();
}
