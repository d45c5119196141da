namespace VantoPlatform;

/// <summary>The packaged resource that says which variant this build is.</summary>
public sealed class PlatformVariantManager : Component
{
    [Authored] internal PlatformVariant? m_ActivePlatformVariant;
    [Authored] internal List<PlatformVariant> m_AllPlatformVariants = [];
}
