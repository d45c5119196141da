using VantoCore;
using VantoPlayset.Utils.Collections;

namespace VantoPlayset.Spots;

/// <summary>The scene's registry of the drivers of its fixtures.</summary>
public sealed class SpotManager : SceneSingleton<SpotManager>
{
    /// <summary>Who is run each frame.</summary>
    public SpotDriverRegistry DriverRegistry { get; } = new();

    /// <summary>Has a driver run from now on.</summary>
    public void AddDriver(ISpotDriver driver) => DriverRegistry.Add(driver);

    /// <summary>Has a driver run no more.</summary>
    public void RemoveDriver(ISpotDriver driver) => DriverRegistry.Remove(driver);

    /// <summary>The spot step of the loop.</summary>
    public void UpdateDrivers() => DriverRegistry.Update();

    /// <summary>The spot drivers by priority.</summary>
    public sealed class SpotDriverRegistry()
        : DriverRegistry<ISpotDriver>(static driver => driver.DriverPriority, static driver => driver.UpdateDriver());
}
