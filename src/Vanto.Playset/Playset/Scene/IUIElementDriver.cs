namespace VantoPlayset.UI;

/// <summary>The per-frame work of a control that follows the playset, run after everything in it has moved.</summary>
public interface IUIElementDriver
{
    /// <summary>Drivers with a higher priority run first.</summary>
    int DriverPriority { get; }

    /// <summary>Does one frame's work.</summary>
    void UpdateDriver();
}
