using VantoKinlo;

namespace Nestwick.Desktop;

/// <summary>Has other threads do, while the title shows, what would hold up the school's first frames in a fresh process.</summary>
public static class HeadStart
{
    /// <summary>Begins it, after the app has been given its name. What it returns is to be disposed when the game ends.</summary>
    public static IDisposable Begin()
    {
        var profile = new CodeProfile(AppFolders.Cache);
        KinloCharacterDefinition.WarmUp();
        return profile;
    }
}
