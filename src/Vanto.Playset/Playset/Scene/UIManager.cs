using VantoPlayset.Utils.Collections;

namespace VantoPlayset.UI;

/// <summary>The scene's registry of the drivers of its controls.</summary>
public sealed class UIManager : Component
{
    private static readonly PerRun<UIManager?> s_Instance = new();
    private static readonly PerRun<bool> s_IsEnabled = new();

    /// <summary>The manager that woke last, while it lives. Unlike the other managers, it is not found before it wakes.</summary>
    public static UIManager? Instance => s_Instance.Value.OrNull();

    /// <summary>A flag for hosts; the playset does not read it.</summary>
    public static bool IsEnabled { get => s_IsEnabled.Value; set => s_IsEnabled.Value = value; }

    /// <summary>Who is run each frame.</summary>
    public UIElementDriverRegistry DriverRegistry { get; } = new();

    /// <summary>Has a driver run from now on.</summary>
    public void AddDriver(IUIElementDriver driver) => DriverRegistry.Add(driver);

    /// <summary>Has a driver run no more.</summary>
    public void RemoveDriver(IUIElementDriver driver) => DriverRegistry.Remove(driver);

    /// <summary>The last step of the loop.</summary>
    public void UpdateDrivers() => DriverRegistry.Update();

    protected override void OnCreated() => s_Instance.Value = this;

    protected override void OnDestroyed()
    {
        if (s_Instance.Value == this) s_Instance.Value = null;
    }

    /// <summary>The drivers of controls by priority.</summary>
    public sealed class UIElementDriverRegistry()
        : DriverRegistry<IUIElementDriver>(static driver => driver.DriverPriority, static driver => driver.UpdateDriver());
}
