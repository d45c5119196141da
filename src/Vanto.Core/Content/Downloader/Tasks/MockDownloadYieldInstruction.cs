namespace VantoApp.ContentDownloader;

/// <summary>Shows an even progress for some seconds, or fails at once with a given error.</summary>
public sealed class MockDownloadYieldInstruction : AbstractDownloaderYieldInstruction
{
    /// <summary>Begins the show.</summary>
    public MockDownloadYieldInstruction(Component? host, float mockDownloadTime, ContentDownloadError mockError) =>
        Start(host, Download(mockDownloadTime, mockError));

    private IEnumerator Download(float seconds, ContentDownloadError error)
    {
        DownloadError = error;
        var step = new MockProgressReport();
        ProgressReport = new() { Count = 1, Index = 0, Item = step };
        for (var elapsed = 0f; error == ContentDownloadError.None && elapsed < seconds; elapsed += FrameClock.Delta)
        {
            step.UpdateProgress(elapsed / seconds);
            yield return null;
        }

        Complete();
    }
}
