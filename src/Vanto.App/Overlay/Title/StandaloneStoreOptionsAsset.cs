using VantoCore.Scenes;
using VantoLocalization;

namespace VantoStore;

/// <summary>How an app with a single content starts, and how its title overlay looks.</summary>
public sealed class StandaloneStoreOptionsAsset : Asset
{
    [Authored] internal Rgba m_TitleColor;
    [Authored] internal TriangleMesh? m_AppTitle;
    [Authored] internal bool m_DisableAppTitle;
    [Authored] internal Rgba m_FooterTextColor = Rgba.White;
    [Authored] internal LocalizedStringDefinition? m_AppName;
    [Authored] internal string? m_ContentName;
    [Authored] internal SceneReference m_IntroScene;
    [Authored] internal SceneReference m_TitleScene;
    [Authored] internal BuildScenesOptionsAsset? m_BuildScenes;

    /// <summary>The colour of the Continue button, the logo and the title.</summary>
    public Rgba TitleColor => m_TitleColor;

    /// <summary>The drawn name of the game.</summary>
    public TriangleMesh? AppTitle => m_AppTitle.OrNull();

    /// <summary>Whether the overlay shows neither logo nor title.</summary>
    public bool DisableAppTitle => m_DisableAppTitle;

    /// <summary>The colour of the privacy policy's link.</summary>
    public Rgba FooterTextColor => m_FooterTextColor;

    /// <summary>The name of the game in the string tables.</summary>
    public LocalizedStringDefinition? AppName => m_AppName.OrNull();

    /// <summary>The name of its one content.</summary>
    public string? ContentName => m_ContentName;

    /// <summary>The scene after the bootstrap.</summary>
    public SceneReference IntroScene => m_IntroScene;

    /// <summary>The scene after the intro.</summary>
    public SceneReference TitleScene => m_TitleScene;

    /// <summary>The scenes that are packaged with the app, if the options list them.</summary>
    public List<SceneReference>? Scenes => m_BuildScenes.OrNull()?.Scenes;
}
