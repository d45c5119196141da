namespace VantoCore.Git;

/// <summary>Says whether a developer's tools install the project's version-control hooks by themselves.</summary>
public sealed class GitHooksSettings : Asset
{
    [Authored] internal bool m_ShouldAutoInstallGitHooks = true;

    /// <summary>The project's settings, else the module's, else the default.</summary>
    public static GitHooksSettings Instance =>
        Packaged.Load<GitHooksSettings>("VantoCore/GitHooksSettings")
        ?? Packaged.Load<GitHooksSettings>("VantoCore/DefaultGitHooksSettings")
        ?? new();

    /// <summary>Whether they do.</summary>
    public bool ShouldAutoInstallGitHooks => m_ShouldAutoInstallGitHooks;
}
