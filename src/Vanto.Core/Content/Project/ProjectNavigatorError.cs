namespace VantoApp.Project;

/// <summary>Why a content could not be loaded.</summary>
public enum ProjectNavigatorError
{
    /// <summary>Nothing went wrong.</summary>
    None = 0,

    /// <summary>The load was given up.</summary>
    LoadingCancelled = 1,

    /// <summary>There is only carrier data, over which downloads are forbidden.</summary>
    NoWifi = 2,

    /// <summary>There is no connection at all.</summary>
    NoInternet = 3,

    /// <summary>A bundle failed for any other reason.</summary>
    UnknownError = 4,

    /// <summary>There is too little room for a download.</summary>
    RunOutOfDiskSpace = 5,
}
