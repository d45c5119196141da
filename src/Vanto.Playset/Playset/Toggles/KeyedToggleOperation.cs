using VantoPlayset.Utils.PropertyAttributes;
using VantoSignalFlow;

namespace VantoPlayset.Toggles;

/// <summary>Applies another operation to those toggles of a router's provider that stand under one key.</summary>
public sealed class KeyedToggleOperation : Component, IUnaryOperation
{
    [Authored, Subclass(typeof(ToggleIdentifier))] internal string? m_ToggleKey;
    [Authored] internal Component? m_Operation;

    /// <summary>The key.</summary>
    public string? ToggleKey { get => m_ToggleKey; set => m_ToggleKey = value; }

    /// <summary>What is done to each toggle; only a component can be that.</summary>
    public IUnaryOperation? Operation { get => m_Operation.As<IUnaryOperation>(); set => m_Operation = value as Component; }

    public void ApplyOperation(object? operand)
    {
        if (operand is not IToggleRouterProvider provider || Operation is not { } operation) return;
        foreach (var toggle in provider.Value.OrNull()?.GetToggles(m_ToggleKey)?.ToArray() ?? []) operation.ApplyOperation(toggle);
    }
}
