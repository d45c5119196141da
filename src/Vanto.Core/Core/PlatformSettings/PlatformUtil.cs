namespace VantoPlatform;

/// <summary>Tells what this build is made for, and hands out the settings that belong to that.</summary>
public static class PlatformUtil
{
    private static readonly PerRun<Func<List<Platform>>?> s_DefineSupportedPlatforms = new();

    /// <summary>The platform of this build.</summary>
    public static Platform ActivePlatform => Platform.GooglePlay;

    /// <summary>The environment of this build.</summary>
    public static Environment ActiveEnvironment => PlatformEnvironmentUtil.TargetPlatformEnvironment;

    /// <summary>The variant of this build, if it has one.</summary>
    public static PlatformVariant? ActivePlatformVariant => PlatformVariantUtil.ActivePlatformVariant;

    /// <summary>The environments that the app supports.</summary>
    public static List<Environment> AllEnvironments => PlatformEnvironmentUtil.AllPlatformEnvironments;

    /// <summary>Lists the platforms that the app supports, if it is set.</summary>
    public static ref Func<List<Platform>>? DefineSupportedPlatforms => ref s_DefineSupportedPlatforms.Value;

    /// <summary>Whether that function is set.</summary>
    public static bool HasDefinedSupportedPlatforms => DefineSupportedPlatforms is not null;

    /// <summary>The supported platforms: all, unless the app says otherwise.</summary>
    public static List<Platform> AllPlatforms => DefineSupportedPlatforms?.Invoke() ?? [.. Enum.GetValues<Platform>()];

    /// <summary>The platform of a number, named or not.</summary>
    public static Platform IntToPlatform(int value) => (Platform)value;

    /// <summary>The number of a platform.</summary>
    public static int PlatformToInt(Platform platform) => (int)platform;

    /// <summary>This build's first setting of a type; null means that it is not configured.</summary>
    public static T? GetSettings<T>() where T : class => GetSettings<T>(ActiveEnvironment, ActivePlatformVariant);

    /// <summary>The same for any environment and variant.</summary>
    public static T? GetSettings<T>(Environment environment, PlatformVariant? variant) where T : class =>
        PlatformSettingsMultiplexer.Instance?.GetTemplateComponent<T>(environment, variant);

    /// <summary>All of this build's settings of a type; null if it has no settings at all.</summary>
    public static List<T>? GetAllSettings<T>() where T : class => GetAllSettings<T>(ActiveEnvironment, ActivePlatformVariant);

    /// <summary>The same for any environment and variant.</summary>
    public static List<T>? GetAllSettings<T>(Environment environment, PlatformVariant? variant) where T : class =>
        PlatformSettingsMultiplexer.Instance?.GetAllTemplateComponents<T>(environment, variant);

    /// <summary>A text followed by a hyphen and the build number; the text alone if there is no product information.</summary>
    public static string AppendVersion(string value) => GetSettings<ProductInfo>() is { } product ? $"{value}-{product.Build}" : value;
}
