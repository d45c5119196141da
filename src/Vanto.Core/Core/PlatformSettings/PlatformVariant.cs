namespace VantoPlatform;

/// <summary>One of the builds of a platform. Its name, like "GooglePlay-Default", is all there is to it.</summary>
public sealed class PlatformVariant : Asset
{
    /// <summary>The short name of a platform's ordinary build.</summary>
    public const string Default = "Default";

    /// <summary>How the name of such a build ends.</summary>
    public const string DefaultSuffix = $"-{Default}";

    /// <summary>The platform that the name begins with; unknown, with an error, for a bad name.</summary>
    public Platform Platform => GetPlatformFromPlatformVariantName(Name, out var platform) ? platform : Platform.Unknown;

    /// <summary>Whether this is its platform's ordinary build.</summary>
    public bool IsDefault => Name.EndsWith(DefaultSuffix, StringComparison.Ordinal);

    /// <summary>What stands between the first hyphen and the next.</summary>
    public string ShortName => Name.Split('-') is [_, var second, ..] ? second : "";

    /// <summary>The whole name.</summary>
    public string FullName => Name;

    /// <summary>Reads the platform before a name's first hyphen, and logs an error if there is none.</summary>
    public static bool GetPlatformFromPlatformVariantName(string name, out Platform platform)
    {
        platform = Platform.Unknown;
        var hyphen = name.IndexOf('-');
        if (hyphen >= 0 && Enum.TryParse(name[..hyphen], out platform)) return true;
        var lack = hyphen < 0 ? "have a hyphenated name" : "start with the name of a valid platform";
        Log.Error($"Platform variant {name} does not {lack}!");
        return false;
    }

    public override string ToString() => Name;
}
