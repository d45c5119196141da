using VantoApp;
using VantoApp.Project;
using VantoPlayset.Scene;
using VantoPlayset.Scene.Restoring;

namespace Nestwick.Desktop;

/// <summary>Joins the playset to the shell's home button and navigator. It lives here because neither room may call the other.</summary>
internal sealed class PlaysetShell : IPlaysetShell
{
    public bool CanGoHome => ProjectNavigator.Instance?.CanNavigateToProject() is true;

    /// <summary>The start-up hook.</summary>
    public static void Install()
    {
        PlaysetSceneController.Shell = new PlaysetShell();

        // A visit to the creator can end at the title, and from there a new day begins.
        ProjectNavigator.Instance?.DidExitFromContent += _ => PlaysetSceneRestorer.ClearState();
    }

    public void GoHome() => ProjectNavigator.Instance?.NavigateToProject();

    public void ShowHomeButton(SceneObject content, Action action)
    {
        if (content.GetInChildren<HomeButton>() is not { } button) return;
        button.Action = action;
        button.Show();
    }

    public void RestoreHomeButton(SceneObject content) => content.GetInChildren<HomeButton>()?.Restore();
}
