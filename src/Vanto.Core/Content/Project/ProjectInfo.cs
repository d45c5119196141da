using VantoApp.Content;
using VantoCore.Scenes;
using VantoNavigation;

namespace VantoApp.Project;

/// <summary>What the project is made of: its contents, its main scene, and what is shown on the ways between them.</summary>
public sealed class ProjectInfo : Asset
{
    /// <summary>The path under which the one descriptor is packaged.</summary>
    public const string ResourcePath = "ProjectInfo";

    [Authored] internal ContentInfo[]? m_ContentInfo;
    [Authored] internal SceneReference m_MainScene;
    [Authored] internal SceneReference m_NavigateToContentScene;
    [Authored] internal SceneTransition? m_NavigateToContentTransition;
    [Authored] internal SceneObject? m_NavigateToContentLoadingSpinner;
    [Authored] internal SceneReference m_NavigateToProjectScene;
    [Authored] internal SceneTransition? m_NavigateToProjectTransition;
    [Authored] internal SceneObject? m_NavigateToProjectLoadingSpinner;
    [Authored] internal SceneReference m_NavigateToErrorScene;
    [Authored] internal SceneTransition? m_NavigateToErrorTransition;
    [Authored] internal string[]? m_ProjectAssetBundleNames;

    /// <summary>The packaged descriptor, if there is one.</summary>
    public static ProjectInfo? Instance => Packaged.Load<ProjectInfo>(ResourcePath);

    /// <summary>The contents, in order.</summary>
    public ContentInfo[] ContentInfo => m_ContentInfo ?? [];

    /// <summary>The scene from which a content is entered, and to which every way home leads.</summary>
    public SceneReference MainScene => m_MainScene;

    /// <summary>The scene that shows while a content loads.</summary>
    public SceneReference NavigateToContentScene => m_NavigateToContentScene;

    /// <summary>The template of the transitions on the way into a content.</summary>
    public SceneTransition? NavigateToContentTransition => m_NavigateToContentTransition;

    /// <summary>The template of the spinner on the way into a content.</summary>
    public SceneObject? NavigateToContentLoadingSpinner => m_NavigateToContentLoadingSpinner;

    /// <summary>The scene that shows while a content is left.</summary>
    public SceneReference NavigateToProjectScene => m_NavigateToProjectScene;

    /// <summary>The template of the transitions on the way home.</summary>
    public SceneTransition? NavigateToProjectTransition => m_NavigateToProjectTransition;

    /// <summary>The template of the spinner on the way home.</summary>
    public SceneObject? NavigateToProjectLoadingSpinner => m_NavigateToProjectLoadingSpinner;

    /// <summary>The scene that tells of a failed load.</summary>
    public SceneReference NavigateToErrorScene => m_NavigateToErrorScene;

    /// <summary>The template of the transitions into that scene.</summary>
    public SceneTransition? NavigateToErrorTransition => m_NavigateToErrorTransition;

    /// <summary>The bundles that belong to no content.</summary>
    public string[] AllProjectAssetBundleNames => m_ProjectAssetBundleNames ?? [];

    /// <summary>Whether there is more than one content.</summary>
    public bool IsCompositeProject => ContentInfo.Length > 1;

    /// <summary>Whether there is one content at most.</summary>
    public bool IsStandaloneProject => !IsCompositeProject;

    /// <summary>The first content whose descriptor is of exactly this class.</summary>
    public ContentInfo? GetContentInfo(Type type) => Array.Find(ContentInfo, content => content.GetType() == type);

    /// <inheritdoc cref="GetContentInfo(Type)"/>
    public T? GetContentInfo<T>() where T : ContentInfo => (T?)GetContentInfo(typeof(T));

    /// <summary>Empties the list of contents.</summary>
    public void Reset() => m_ContentInfo = [];

    protected override void OnAuthored() => Reset();
}
