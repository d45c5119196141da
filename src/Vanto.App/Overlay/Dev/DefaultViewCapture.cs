namespace VantoStore.Dev;

/// <summary>The writer that only names a folder.</summary>
public sealed class DefaultViewCapture : ILocalizationScreenCapture
{
    public string FilePath => System.IO.Path.GetFullPath("../OrblyStoreScreens", AppFolders.Data);

    public void InitializeCapture() { }

    public void CompleteCapture() { }
}
