namespace VantoApp.ContentDownloader;

/// <summary>Takes its time, and finds that the content has yet to be downloaded.</summary>
public sealed class MockRefreshYieldInstruction : AbstractDownloaderYieldInstruction
{
    /// <summary>Begins the wait.</summary>
    public MockRefreshYieldInstruction(Component? host, float mockRefreshTime) => Start(host, Refresh(mockRefreshTime));

    private IEnumerator Refresh(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Complete();
    }
}
