using System.IO;

namespace VantoStore.Dev;

/// <summary>The writer of a table of views, which has its header and no more while no pictures are taken.</summary>
public sealed class CSVViewCapture : ILocalizationScreenCapture
{
    private readonly List<string> m_CSVScreenshots = [];

    public string FilePath => Path.GetFullPath("../CSVViewScreens", AppFolders.Data);

    public void InitializeCapture()
    {
        m_CSVScreenshots.Clear();
        m_CSVScreenshots.Add("GUID, Name, Image");
    }

    public void CompleteCapture()
    {
        if (m_CSVScreenshots.Count == 0) return;
        Directory.CreateDirectory(FilePath);
        File.WriteAllText(Path.Combine(FilePath, "CSVViewScreens.csv"), string.Join('\n', m_CSVScreenshots));
    }
}
