using VantoCore.AssetBundles;
using VantoCore.Scenes;
using VantoNavigation;

namespace VantoApp.Project;

/// <summary>Knows the progress of one step of a <see cref="ProgressReport"/>.</summary>
public abstract class ProgressReportItem
{
    /// <summary>From 0 to 1; below 0 after a failure.</summary>
    public abstract float Progress { get; }
}

/// <summary>The loading of a bundle.</summary>
public sealed class LoadAssetBundleProgressReportItem(AssetBundleReference? assetBundleReference) : ProgressReportItem
{
    /// <summary>The bundle.</summary>
    public AssetBundleReference? AssetBundleReference => assetBundleReference;

    public override float Progress => assetBundleReference?.progress ?? 0f;
}

/// <summary>The loading of a scene.</summary>
public sealed class LoadSceneProgressReportItem(SceneReference sceneReference) : ProgressReportItem
{
    /// <summary>The scene.</summary>
    public SceneReference SceneReference => sceneReference;

    public override float Progress => sceneReference.IsEmpty ? 0f : SceneNavigator.Instance?.SceneLoadProgress(sceneReference) ?? 0f;
}
