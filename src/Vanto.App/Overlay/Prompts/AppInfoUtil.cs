using VantoPlatform;

namespace VantoStore;

/// <summary>Which app is running, and in which version.</summary>
public static class AppInfoUtil
{
    /// <summary>The app's identifier.</summary>
    public static string Identifier => AppFacts.Identifier;

    /// <summary>The product's major and minor number, 0 where they cannot be read, and its build number.</summary>
    public static Version Version
    {
        get
        {
            var product = PlatformUtil.GetSettings<ProductInfo>();
            var named = Version.TryParse(product?.Version, out var parsed) ? parsed : new();
            return new(named.Major, named.Minor, Math.Max(product?.Build ?? 0, 0));
        }
    }

    /// <summary>The three numbers, joined by dots.</summary>
    public static string VersionString => Version.ToString(3);
}
