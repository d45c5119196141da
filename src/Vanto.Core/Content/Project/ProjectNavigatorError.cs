namespace VantoApp.Project;

/// <summary>Why a content could not be loaded.</summary>
public enum ProjectNavigatorError
{
    None = 0,
    LoadingCancelled = 1,
    NoWifi = 2,
    NoInternet = 3,
    UnknownError = 4,
    RunOutOfDiskSpace = 5,
}
