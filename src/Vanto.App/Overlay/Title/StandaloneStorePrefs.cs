using VantoCore.Scenes;

namespace VantoStore;

/// <summary>The links of the title overlay.</summary>
public sealed class StandaloneStorePrefs : Asset
{
    internal const string ResourcePath = "StandaloneStore/StandaloneStorePrefs";

    private static readonly PerRun<StandaloneStorePrefs?> s_Instance = new();

    [Authored] internal SceneReference m_IntroSceneReference;
    [Authored] internal string? m_ForParentsURL;
    [Authored] internal string? m_PrivacyPolicyURL;

    /// <summary>The settings of this app; null, with a warning, if the content has none.</summary>
    public static StandaloneStorePrefs? Instance
    {
        get
        {
            var prefs = s_Instance.Value = s_Instance.Value.OrNull() ?? Packaged.Load<StandaloneStorePrefs>(ResourcePath);
            if (prefs is null) Log.Warning("Could not load StandaloneStorePrefs.asset, not using Standalone Store.");
            return prefs;
        }
    }

    /// <summary>The intro scene.</summary>
    public SceneReference IntroSceneReference => m_IntroSceneReference;

    /// <summary>The page for parents.</summary>
    public string? ForParentsURL => m_ForParentsURL;

    /// <summary>The privacy policy.</summary>
    public string? PrivacyPolicyURL => m_PrivacyPolicyURL;
}
