using VantoApp.Content;

namespace VantoApp.ContentDownloader;

/// <summary>A downloader whose tasks only take their time, for trying screens without a network. It cannot remove.</summary>
public sealed class MockContentDownloader : AbstractContentDownloader
{
    private static readonly PerRun<MockContentDownloader?> s_Instance = new();

    [Authored] internal ContentDownloadError m_MockError;
    [Authored] internal float m_MockQueuedTime = 2f;
    [Authored] internal float m_MockDownloadTime = 2f;
    [Authored] internal bool m_UseMockDownloader;

    /// <summary>The one such downloader; null only while the game quits.</summary>
    public static MockContentDownloader? Instance => FindOrMake(s_Instance);

    /// <summary>What every download ends with.</summary>
    public ContentDownloadError MockError { get => m_MockError; set => m_MockError = value; }

    /// <summary>The seconds that a refresh takes.</summary>
    public float MockQueuedTime { get => m_MockQueuedTime; set => m_MockQueuedTime = value; }

    /// <summary>The seconds that a download takes.</summary>
    public float MockDownloadTime { get => m_MockDownloadTime; set => m_MockDownloadTime = value; }

    /// <summary>A note for screens, that they should use this downloader.</summary>
    public bool UseMockDownloader { get => m_UseMockDownloader; set => m_UseMockDownloader = value; }

    protected override AbstractDownloaderYieldInstruction CreateRefreshYieldInstruction(
        string resourceAssetBundleName, string sceneAssetBundleName) => new MockRefreshYieldInstruction(this, MockQueuedTime);

    protected override AbstractDownloaderYieldInstruction CreateDownloadYieldInstruction(
        string resourceAssetBundleName, string sceneAssetBundleName) => new MockDownloadYieldInstruction(this, MockDownloadTime, MockError);

    protected override AbstractDownloaderYieldInstruction CreateRemoveYieldInstruction(ContentInfo contentInfo) =>
        throw new NotImplementedException("The mock downloader has nothing to remove.");
}
