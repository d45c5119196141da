using VantoCore;

namespace VantoUtils;

/// <summary>Hosts the save routines of all stores, and tells them when no further turn may come.</summary>
public sealed class AndroidStorageSaveWatcher : AppSingleton<AndroidStorageSaveWatcher>
{
    /// <summary>Raised when the game pauses or quits.</summary>
    internal event Action? Leaving;

    protected override void OnPaused(bool paused)
    {
        if (paused) Guarded.Run(Leaving);
    }

    protected override void OnQuit() => Guarded.Run(Leaving);
}
