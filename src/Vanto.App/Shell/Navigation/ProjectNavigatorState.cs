namespace VantoApp.Project;

/// <summary>Where the <see cref="ProjectNavigator"/> is, or is going.</summary>
public enum ProjectNavigatorState
{
    Unknown = 0,
    Project = 1,
    NavigateToContent = 2,
    Content = 3,
    NavigateToProject = 4,
    NavigateToError = 5,
    Error = 6,
}
