namespace VantoApp.ContentDownloader;

/// <summary>Why a content was not downloaded. A connection is "no" before a download, and "lost" during one.</summary>
public enum ContentDownloadError
{
    None = 0,
    InsufficientDiskSpace = 1,
    RunOutOfDiskSpace = 2,
    NoInternet = 3,
    NoWifi = 4,
    LostInternet = 5,
    LostWifi = 6,
    UnknownError = 7,
}
