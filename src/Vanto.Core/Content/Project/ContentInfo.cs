using VantoCore.Scenes;

namespace VantoApp.Content;

/// <summary>Describes one content: its two bundles, its main scene and the settings it was made for. Each title derives its own.</summary>
public abstract class ContentInfo : VantoCore.Submodules.SubmoduleInfo
{
    [Authored] internal string? m_ResourceAssetBundleName;
    [Authored] internal string? m_SceneAssetBundleName;
    [Authored] internal SceneReference m_MainScene;
    [Authored] internal DynamicsManager? m_DynamicsManager;
    [Authored] internal GraphicsSettings? m_GraphicsSettings;
    [Authored] internal Physics2DSettings? m_Physics2DSettings;
    [Authored] internal TagManager? m_TagManager;
    [Authored] internal TimeManager? m_TimeManager;

    /// <summary>The bundle of the content's assets.</summary>
    public string ResourceAssetBundleName => m_ResourceAssetBundleName ?? "";

    /// <summary>The bundle of the content's scenes.</summary>
    public string SceneAssetBundleName => m_SceneAssetBundleName ?? "";

    /// <summary>The physics settings for three dimensions.</summary>
    public DynamicsManager? DynamicsManager => m_DynamicsManager;

    /// <summary>The shaders that the content needs.</summary>
    public GraphicsSettings? GraphicsSettings => m_GraphicsSettings;

    /// <summary>The physics settings for two dimensions.</summary>
    public Physics2DSettings? Physics2DSettings => m_Physics2DSettings;

    /// <summary>The names of the content's layers and tags.</summary>
    public TagManager? TagManager => m_TagManager;

    /// <summary>The settings of the clocks.</summary>
    public TimeManager? TimeManager => m_TimeManager;

    /// <summary>The scene in which the content begins.</summary>
    public virtual SceneReference MainScene => m_MainScene;

    /// <summary>Runs before the content's settings are applied and its bundles load.</summary>
    public virtual void OnProjectNavigatorWillActivateContent() { }

    /// <summary>Runs when the bundles are there, before the main scene loads.</summary>
    public virtual void OnProjectNavigatorDidActivateContent() { }

    /// <summary>Runs before the bundles are released.</summary>
    public virtual void OnProjectNavigatorWillDeactivateContent() { }

    /// <summary>Runs when the bundles are released and the default settings are back.</summary>
    public virtual void OnProjectNavigatorDidDeactivateContent() { }
}
