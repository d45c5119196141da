namespace VantoPlayset.Rigs;

/// <summary>The per-frame work of one part of a rig.</summary>
public interface IPartDriver
{
    /// <summary>Parts with a higher priority run first; after a change the driver has to be removed and added again.</summary>
    int DriverPriority { get; }

    /// <summary>Does one frame's work.</summary>
    void UpdateDriver();
}
