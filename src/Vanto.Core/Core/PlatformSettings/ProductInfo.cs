namespace VantoPlatform;

/// <summary>The setting that says what the product is called and which version it is.</summary>
public class ProductInfo : Component
{
    [Authored] internal string? m_DisplayName;
    [Authored] internal string? m_AnalyticsName;
    [Authored] internal string? m_AppCode;
    [Authored] internal string? m_Identifier;
    [Authored] internal string? m_ShortIdentifier;
    [Authored, ProductInfoVersion] internal string? m_Version;
    [Authored] internal int m_Build;
    [Authored] internal CloudProjectOptions? m_CloudProjectOptions;

    /// <summary>The name that people see.</summary>
    public string DisplayName { get => m_DisplayName ?? ""; set => m_DisplayName = value; }

    /// <summary>The name in analytics.</summary>
    public string AnalyticsName { get => m_AnalyticsName ?? ""; set => m_AnalyticsName = value; }

    /// <summary>The app's short code.</summary>
    public string AppCode { get => m_AppCode ?? ""; set => m_AppCode = value; }

    /// <summary>The identifier in the store.</summary>
    public string Identifier { get => m_Identifier ?? ""; set => m_Identifier = value; }

    /// <summary>The short form of that.</summary>
    public string ShortIdentifier => m_ShortIdentifier ?? "";

    /// <summary>The version, as major.minor.</summary>
    public string Version { get => m_Version ?? ""; set => m_Version = CheckVersion(value); }

    /// <summary>The build number, never negative.</summary>
    public int Build { get => m_Build; set => m_Build = CheckBuild(value); }

    /// <summary>The product's project on the cloud services, if it has one.</summary>
    public CloudProjectOptions? CloudProjectOptions => m_CloudProjectOptions.OrNull();

    /// <summary>A number made fit to be a build number.</summary>
    public static int CheckBuild(int input) => Math.Max(input, 0);

    /// <summary>The first two parts of a dotted version; "1.0" for a text that is none.</summary>
    public static string CheckVersion(string? input) => System.Version.TryParse(input, out var version) ? version.ToString(2) : "1.0";
}
