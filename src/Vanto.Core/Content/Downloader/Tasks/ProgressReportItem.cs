namespace VantoApp.ContentDownloader;

/// <summary>Knows how far one step has come.</summary>
public abstract class ProgressReportItem
{
    /// <summary>From 0 to 1; -1 after a failure.</summary>
    public abstract float Progress { get; }
}

/// <summary>The step in which a bundle is delivered.</summary>
public sealed class LoadAssetBundleProgressReportItem(DownloadAssetBundleReference? assetBundleReference) : ProgressReportItem
{
    /// <summary>The bundle's handle.</summary>
    public DownloadAssetBundleReference? AssetBundleReference { get; set; } = assetBundleReference;

    public override float Progress => AssetBundleReference?.progress ?? 0f;
}

/// <summary>A step that is told how far it has come.</summary>
public sealed class MockProgressReport : ProgressReportItem
{
    private float m_Progress;

    public override float Progress => m_Progress;

    /// <summary>Tells it.</summary>
    public void UpdateProgress(float progress) => m_Progress = progress;
}
