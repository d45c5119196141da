using VantoPlatform;

namespace Tests.Core;

/// <summary>The least that a build packages about itself.</summary>
internal static class TestBuild
{
    /// <summary>Packages the settings of one variant, which hold nothing but the product information.</summary>
    public static ProductInfo Package(PlatformVariant variant)
    {
        var template = SceneObject.Asleep("Settings").Add<PlatformSettingsTemplate>();
        var multiplexer = SceneObject.Asleep("Multiplexer").Author<PlatformSettingsMultiplexer>(it => it.m_Environments = [new(), new()]);
        multiplexer.SetTemplate(VantoPlatform.Environment.Production, variant, template);
        MemoryContent.Packaged.Add("PlatformSettingsMultiplexer", multiplexer);
        MemoryContent.Packaged.Add("PlatformVariantManager", SceneObject.Asleep("Manager").Add<PlatformVariantManager>())
            .m_ActivePlatformVariant = variant;
        return template.Object.Add<GooglePlayProductInfo>();
    }

    /// <summary>The same, and then configures services as the start-up does.</summary>
    public static void Configure(ServiceSettings settings)
    {
        Package(new() { Name = "GooglePlay-Default" }).AnalyticsName = "Toys";
        ServiceSettings.Current = settings;
        ServiceAssets.Fill();
    }
}
