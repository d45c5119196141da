using VantoPlayset.Utils.PropertyAttributes;

namespace VantoPlayset.Toggles;

/// <summary>Puts a toggle under a key of the router on the same object.</summary>
public sealed class ToggleRouting : Component
{
    [Authored, Subclass(typeof(ToggleIdentifier))] internal string? m_Key;
    [Authored] internal Toggle? m_Toggle;

    /// <summary>The key.</summary>
    public string? Key => m_Key;

    /// <summary>The toggle.</summary>
    public Toggle? Toggle => m_Toggle.OrNull();
}
