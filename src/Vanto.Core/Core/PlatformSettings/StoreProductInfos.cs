namespace VantoPlatform;

/// <summary>The product information of the Android stores.</summary>
public class AndroidProductInfo : ProductInfo
{
    [Authored, AndroidProductInfoSdk] internal int m_TargetSdkVersion;
    [Authored, AndroidProductInfoSdk] internal int m_MinSdkVersion;
    [Authored] internal string? m_UrlScheme;

    /// <summary>The system level that the build is made for.</summary>
    public int TargetSdkVersion { get => m_TargetSdkVersion; set => m_TargetSdkVersion = value; }

    /// <summary>The lowest system level that it runs on.</summary>
    public int MinSdkVersion { get => m_MinSdkVersion; set => m_MinSdkVersion = value; }

    /// <summary>The scheme of the links that open the app.</summary>
    public virtual string UrlScheme { get => m_UrlScheme ?? ""; set => m_UrlScheme = value; }
}

/// <summary>The product information for Google Play.</summary>
public sealed class GooglePlayProductInfo : AndroidProductInfo;

/// <summary>The product information for Amazon's store, which takes link schemes in lower case only.</summary>
public sealed class AmazonProductInfo : AndroidProductInfo, IAuthoredHooks
{
    public override string UrlScheme { set => base.UrlScheme = value.ToLowerInvariant(); }

    void IAuthoredHooks.BeforeSave() => m_UrlScheme = m_UrlScheme?.ToLowerInvariant();
}

/// <summary>The product information for iOS. Its own fields are for whoever signs and ships that build.</summary>
public sealed class iOSProductInfo : ProductInfo
{
    [Authored] internal string[] m_SigningIdentities = [];
    [Authored] internal string[] m_ProvisioningProfiles = [];
    [Authored] internal string? m_UrlScheme;
    [Authored] internal string? m_StoreId;
    [Authored] internal Texture[] m_AlternateAppIcons = [];
}

/// <summary>The product information for tvOS. Its own fields are for whoever signs and ships that build.</summary>
public sealed class tvOSProductInfo : ProductInfo
{
    [Authored] internal string[] m_SigningIdentities = [];
    [Authored] internal string[] m_ProvisioningProfiles = [];
    [Authored] internal string? m_UrlScheme;
}

/// <summary>Tells authors that a field holds a version.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ProductInfoVersionAttribute : Attribute;

/// <summary>Tells authors that a field holds a system level.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AndroidProductInfoSdkAttribute : Attribute;
