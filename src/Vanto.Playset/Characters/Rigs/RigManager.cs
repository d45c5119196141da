using VantoCore;
using VantoPlayset.Utils.Collections;

namespace VantoPlayset.Rigs;

/// <summary>The scene's registry of animated objects, which run in no particular order.</summary>
public sealed class RigManager : SceneSingleton<RigManager>
{
    [Authored] internal bool m_IsSelfDriving;

    private readonly Registry m_RigDrivers = new();

    /// <summary>Whether the manager runs the rigs by itself, in a scene whose controller does not.</summary>
    public bool IsSelfDriving => m_IsSelfDriving;

    /// <summary>The rigs.</summary>
    public IReadOnlySet<RigDriver> RigDrivers => m_RigDrivers.Drivers.Members;

    /// <summary>Has a rig run from now on.</summary>
    public void Add(RigDriver rigDriver) => m_RigDrivers.Add(rigDriver);

    /// <summary>Has a rig run no more.</summary>
    public void Remove(RigDriver rigDriver) => m_RigDrivers.Remove(rigDriver);

    /// <summary>The rig step of the loop.</summary>
    public void UpdateRigs() => m_RigDrivers.Update();

    protected override void OnFrame()
    {
        if (m_IsSelfDriving) UpdateRigs();
    }

    private sealed class Registry() : DriverRegistry<RigDriver>(static _ => 0, static rig => rig.UpdateRig());
}
