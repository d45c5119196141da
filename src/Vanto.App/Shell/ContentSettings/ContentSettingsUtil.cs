namespace VantoApp.ContentSettings;

/// <summary>Holds the settings that the shell hands to a content, one of each class.</summary>
public static class ContentSettingsUtil
{
    private const string Tag = "[Content Settings Util]";

    private static readonly PerRun<Dictionary<Type, Asset>?> s_Settings = new();

    /// <summary>Replaces all settings. Of two of one class the first wins, with a warning.</summary>
    public static void SetContentSettings(IEnumerable<Asset?> contentSettings)
    {
        var settings = s_Settings.Value = [];
        foreach (var asset in contentSettings)
        {
            if (asset is null || settings.TryAdd(asset.GetType(), asset)) continue;
            Log.Warning($"{Tag} Content settings of type ({asset.GetType().Name}) already exists, " +
                "please check to see if you made duplicate entries");
        }
    }

    /// <summary>The settings of exactly this class; null, with a warning, if there are none.</summary>
    public static T? GetContentSettings<T>() where T : Asset
    {
        if (s_Settings.Value?.GetValueOrDefault(typeof(T)) is T found) return found;
        Log.Warning(s_Settings.Value is null
            ? $"{Tag} Content settings was never set, " +
                "please call ContentSettingsUtil.SetContentSettings(contentSettings) before entering content"
            : $"{Tag} Could not find type ({typeof(T)}) in the set Content Settings");
        return null;
    }
}
