using VantoApp.Project;
using VantoCore;
using VantoStore;

namespace VantoApp;

/// <summary>Lets the back key, Escape, lead home from a content, and from there into the background.</summary>
public sealed class BackButtonController : AppSingleton<BackButtonController>
{
    /// <summary>Whether the key is heeded; the first scene controllers switch that on.</summary>
    public bool ShouldEnable { get; set; }

    /// <summary>Minimises the window.</summary>
    public void MoveAppToBackground() => Host.Current?.Minimise();

    protected override void OnFrame()
    {
        // An open view has the key to itself.
        if (!ShouldEnable || !Input.WentDown(KeyboardKey.Escape) || StandaloneStore.IsOverlayOpen) return;
        if (ProjectNavigator.Instance is not { } navigator) return;

        if (navigator.State == ProjectNavigatorState.Project && ProjectInfo.Instance is { IsStandaloneProject: true })
            MoveAppToBackground();
        else
            navigator.TryNavigateToProject();
    }
}
