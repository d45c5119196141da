namespace VantoApp.ContentSettings;

/// <summary>Lets a scene hand over a list of content settings of its own.</summary>
public sealed class ContentSettingsComponent : Component
{
    [Authored] internal List<Asset?> m_ContentSettings = [];

    /// <summary>Makes the list the one that contents see.</summary>
    public void ApplyContentSettings() => ContentSettingsUtil.SetContentSettings(m_ContentSettings);
}
