using VantoSignalFlow;

namespace VantoPlayset.Toggles;

/// <summary>Advances the toggle that it is handed, and signals.</summary>
public sealed class ToggleNextOperation : SignalSource, IUnaryOperation
{
    public void ApplyOperation(object? operand) => ToggleNext(operand as Toggle);

    /// <summary>Advances a toggle and signals, if there is a toggle.</summary>
    public void ToggleNext(Toggle? toggle)
    {
        if (!toggle.IsAlive()) return;
        toggle.ToggleNext();
        RaiseSignal();
    }
}
