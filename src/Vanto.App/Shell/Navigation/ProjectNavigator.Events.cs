using VantoApp.Content;

namespace VantoApp.Project;

// Handlers run inside the task that raises them. One that throws is logged and does not hold the task up.
public sealed partial class ProjectNavigator
{
    /// <summary>Is told of a failure: the content, the name of its kind, and for a bundle its name, its adaptor and the text.</summary>
    public delegate void ErrorHandler(ContentInfo? content, string errorType, string assetBundleName, string adaptorType, string message);

    /// <summary>Raised first on the way into a content.</summary>
    public event Action<ContentInfo>? WillNavigateToContent;

    /// <summary>Raised before the first bundle is asked for.</summary>
    public event Action<ContentInfo>? NavigateToContentWillLoadAssetBundles;

    /// <summary>Raised with true when both bundles are there, with false when one has failed.</summary>
    public event Action<ContentInfo, bool>? NavigateToContentDidLoadAssetBundles;

    /// <summary>Raised before the main scene loads.</summary>
    public event Action<ContentInfo>? NavigateToContentWillLoadMainScene;

    /// <summary>Raised, with true, when the main scene's controller has registered.</summary>
    public event Action<ContentInfo, bool>? NavigateToContentDidLoadMainScene;

    /// <summary>Raised when the content is in full view.</summary>
    public event Action<ContentInfo>? DidNavigateToContent;

    /// <summary>Raised before a content is taken down.</summary>
    public event Action<ContentInfo>? WillExitFromContent;

    /// <summary>Raised when a content's bundles and scenes are gone.</summary>
    public event Action<ContentInfo>? DidExitFromContent;

    /// <summary>Raised first on the way home, with the content that is left, if any.</summary>
    public event Action<ContentInfo?>? WillNavigateToProject;

    /// <summary>Raised when the project's main scene is in full view.</summary>
    public event Action<ContentInfo?>? DidNavigateToProject;

    /// <summary>Raised first on the way to the error scene.</summary>
    public event ErrorHandler? WillNavigateToError;

    /// <summary>Raised when the error scene is in full view.</summary>
    public event ErrorHandler? DidNavigateToError;
}
