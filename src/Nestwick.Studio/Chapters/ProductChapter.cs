using VantoApp;
using VantoPlatform;
using SubmoduleInfo = VantoCore.Submodules.SubmoduleInfo;

namespace Nestwick.Studio;

/// <summary>What the product is called, which build it is, and which modules it is made of.</summary>
internal static class ProductChapter
{
    /// <summary>The object that carries this build's settings. Other chapters author theirs on it.</summary>
    /// <remarks>It has no analytics options on purpose: nothing is tracked unless the services' settings name a mode.</remarks>
    public static SceneObject BuildSettings(Book book) => book.Once(nameof(BuildSettings), () => Thing("Production GooglePlay-Default")
        .With<PlatformSettingsTemplate>(template => template.m_Platform = Platform.GooglePlay)
        .With<GooglePlayProductInfo>(product =>
        {
            product.DisplayName = product.AnalyticsName = "Nestwick";
            product.AppCode = LocalizedAppName.AppCodes.Nestwick;
            product.m_ShortIdentifier = product.UrlScheme = "nestwick";
            product.Identifier = "com.vanto.nestwick";
            product.m_CloudProjectOptions = new() { ProjectId = "offline", ProjectName = product.DisplayName };
            (product.Version, product.Build) = ("1.0", 1);
        })
        .Build());

    public static void Write(Book book)
    {
        var variant = Settings<PlatformVariant>($"{Platform.GooglePlay}{PlatformVariant.DefaultSuffix}");
        book.AddResource(nameof(PlatformVariantManager), Thing(nameof(PlatformVariantManager)).With<PlatformVariantManager>(manager =>
            (manager.m_ActivePlatformVariant, manager.m_AllPlatformVariants) = (variant, [variant])));

        var production = new PlatformSettingsTemplateDictionary { [variant] = BuildSettings(book).Get<PlatformSettingsTemplate>() };
        book.AddResource(nameof(PlatformSettingsMultiplexer), Thing(nameof(PlatformSettingsMultiplexer))
            .With<PlatformSettingsMultiplexer>(multiplexer => multiplexer.m_Environments = [production, new(), new()]));

        var markers = typeof(SubmoduleInfo).Assembly.GetTypes().Where(type => type is { Name: nameof(SubmoduleInfo), IsAbstract: false });
        foreach (var marker in markers.OrderBy(type => type.FullName, StringComparer.Ordinal))
            book.AddSubmodule($"{marker.Namespace}", marker);
    }
}
