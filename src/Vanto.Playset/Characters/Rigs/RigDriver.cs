using VantoPlayset.Utils.Collections;

namespace VantoPlayset.Rigs;

/// <summary>Stands on the root of an animated object and runs the drivers of its parts.</summary>
public sealed class RigDriver : Component
{
    /// <summary>Who is run each frame.</summary>
    public PartDriverRegistry PartDrivers { get; } = new();

    /// <summary>Has a part run from now on.</summary>
    public void Add(IPartDriver driver) => PartDrivers.Add(driver);

    /// <summary>Has a part run no more.</summary>
    public void Remove(IPartDriver driver) => PartDrivers.Remove(driver);

    /// <summary>Runs every part once.</summary>
    public void UpdateRig() => PartDrivers.Update();

    protected override void OnEnabled() => RigManager.Instance?.Add(this);

    protected override void OnDisabled() => RigManager.Instance?.Remove(this);

    /// <summary>The part drivers by priority.</summary>
    public sealed class PartDriverRegistry()
        : DriverRegistry<IPartDriver>(static driver => driver.DriverPriority, static driver => driver.UpdateDriver());
}
