namespace VantoPlatform;

/// <summary>Marks an object whose other components are the settings of one environment and variant.</summary>
public sealed class PlatformSettingsTemplate : Component
{
    [Authored] internal Platform m_Platform;

    /// <summary>The platform that the settings are for.</summary>
    public Platform Platform => m_Platform;
}
