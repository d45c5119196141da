using VantoPlayset.Core;
using VantoPlayset.Utils.PropertyAttributes;
using VantoSignalFlow;

namespace VantoPlayset.Toggles;

/// <summary>Hears of a toggle's changes while it is enabled.</summary>
public abstract class ToggleReaction : Component
{
    [Authored] internal Toggle? m_Toggle;

    /// <summary>Runs when the toggle shows another child.</summary>
    public abstract void OnDidToggle(Toggle toggle);

    protected override void OnEnabled() => m_Toggle?.DidToggle += OnDidToggle;

    protected override void OnDisabled() => m_Toggle?.DidToggle -= OnDidToggle;
}

/// <summary>Pushes through the force routings on its object whenever a toggle changes.</summary>
public sealed class ForceOnToggle : ToggleReaction
{
    [Authored] internal Component? m_Force;
    private List<ForceRouting>? m_ForceRoutings;

    public override void OnDidToggle(Toggle toggle) => ApplyForce(m_Force.As<IVectorProvider>());

    /// <summary>Hands a provider's vector to every routing.</summary>
    public void ApplyForce(IVectorProvider? force)
    {
        if (force?.Value.XY() is not { } push) return;
        foreach (var routing in m_ForceRoutings ??= Object.GetAll<ForceRouting>()) routing.ApplyForce(push);
    }
}

/// <summary>Takes a key from a router once a toggle has changed, so that the change happens only once.</summary>
public sealed class RemoveRouterKeyOnToggle : ToggleReaction
{
    [Authored] internal ToggleRouter? m_Router;
    [Authored, Subclass(typeof(ToggleIdentifier))] internal string? m_Key;

    public override void OnDidToggle(Toggle toggle) => m_Router.OrNull()?.Remove(m_Key);
}
