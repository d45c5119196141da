using VantoPlatform;

namespace Standalone.Platforms;

/// <summary>The platforms that a standalone app can be built for.</summary>
public static class SupportedPlatforms
{
    /// <summary>The start-up hook; it registers the list once, however often it runs.</summary>
    public static void Init()
    {
        PlatformUtil.DefineSupportedPlatforms -= DefineSupportedPlatforms;
        PlatformUtil.DefineSupportedPlatforms += DefineSupportedPlatforms;
    }

    /// <summary>The list.</summary>
    public static List<Platform> DefineSupportedPlatforms() =>
    [
        Platform.Unknown, Platform.iOS, Platform.GooglePlay, Platform.Kindle,
        Platform.KindleFreeTime, Platform.Bemobi, Platform.Verizon, Platform.PanasonicEx,
    ];
}
