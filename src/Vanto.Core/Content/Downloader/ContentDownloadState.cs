namespace VantoApp.ContentDownloader;

/// <summary>Where a content stands with the downloader. "Unknown" is also the state of one that has yet to be downloaded.</summary>
public enum ContentDownloadState { Unknown = 0, Refreshing = 1, Queued = 2, Downloading = 3, Complete = 4, Error = 5, Removal = 6 }
