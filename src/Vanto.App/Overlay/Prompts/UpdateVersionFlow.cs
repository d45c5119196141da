namespace VantoStore;

/// <summary>The newest version of the app, as it was announced.</summary>
/// <exception cref="ArgumentOutOfRangeException">A number is negative.</exception>
public sealed class UpdateVersionFlow(int major, int minor, int build)
{
    /// <summary>Takes the version from the announcement's record.</summary>
    public UpdateVersionFlow(Json json) : this(json.major, json.minor, json.build) { }

    /// <summary>An announcement of the version that is running.</summary>
    public static UpdateVersionFlow NoUpdate => Ahead(0);

    /// <summary>An announcement of the next major version.</summary>
    public static UpdateVersionFlow UpdateAvailable => Ahead(1);

    /// <summary>The version.</summary>
    public Version UpdateVersion { get; } = new(major, minor, build);

    private static UpdateVersionFlow Ahead(int majors) =>
        new(AppInfoUtil.Version.Major + majors, AppInfoUtil.Version.Minor, AppInfoUtil.Version.Build);

#pragma warning disable IDE1006 // The names of the record are those of its text.

    /// <summary>The announcement as it is sent.</summary>
    public struct Json
    {
        public int major;
        public int minor;
        public int build;
    }
}
