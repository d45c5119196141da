namespace VantoPlatform;

/// <summary>Finds the variant of this build.</summary>
public static class PlatformVariantUtil
{
    /// <summary>The packaged manager, if there is one.</summary>
    public static PlatformVariantManager? ManagerInstance => Packaged.Load<PlatformVariantManager>(nameof(PlatformVariantManager));

    /// <summary>The variant of this build; none without a manager.</summary>
    public static PlatformVariant? ActivePlatformVariant => ManagerInstance?.m_ActivePlatformVariant.OrNull();
}
