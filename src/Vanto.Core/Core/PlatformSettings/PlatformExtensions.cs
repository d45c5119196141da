namespace VantoPlatform;

/// <summary>The texts that stand for a platform.</summary>
public static class PlatformExtensions
{
    /// <summary>The symbol that builds for the platform define; empty if it has none.</summary>
    public static string ToDefineSymbol(this Platform platform) => platform switch
    {
        Platform.iOS => "VANTO_IOS",
        Platform.GooglePlay => "VANTO_GOOGLE_PLAY",
        Platform.Kindle => "VANTO_KINDLE",
        Platform.KindleFreeTime => "VANTO_KINDLE_FREE_TIME",
        Platform.WindowsStore => "VANTO_WINDOWS_STORE",
        Platform.Nabi => "VANTO_NABI",
        Platform.AmazonTeal => "VANTO_AMAZON_TEAL",
        Platform.SamsungMilk => "VANTO_SAMSUNG_MILK",
        Platform.GooglePlayFree => "VANTO_GOOGLE_PLAY_FREE",
        Platform.SmartEducation => "VANTO_SMART_EDUCATION",
        Platform.tvOS => "VANTO_TVOS",
        Platform.Bemobi => "VANTO_BEMOBI",
        Platform.Thales => "VANTO_THALES",
        Platform.PanasonicEx => "VANTO_PANASONIC_EX",
        Platform.Hatch => "VANTO_HATCH",
        Platform.KindleFireTV => "VANTO_KINDLE_FIRETV",
        Platform.Verizon => "VANTO_VERIZON",
        _ => "",
    };

    /// <summary>The platform's name with the maker's prefix.</summary>
    public static string ToVantoUniqueString(this Platform platform) => $"vanto{platform}";
}
