using VantoApp.Project;

namespace VantoApp;

/// <summary>Shows the home button below it once the content has come in, and lets it lead home.</summary>
/// <remarks>A playset controller does the same for its button, so a scene has one or the other.</remarks>
public class ProjectHomeButtonHandler : Component
{
    /// <summary>The seconds from the navigator's coming to rest until the button shows.</summary>
    public const float HomeButtonShowDelay = 1f;

    /// <summary>Whether the button is hidden until then.</summary>
    [Authored] public bool StartHidden = true;

    /// <summary>Whether the wait begins only with <see cref="InitHomeButton"/>.</summary>
    [Authored] public bool CalledManually;

    private HomeButton? m_HomeButton;

    /// <summary>Runs just before the way home begins.</summary>
    public Action? OnWillNavigateToProject { get; set; }

    /// <summary>The button.</summary>
    public virtual HomeButton? HomeButton => this.CachedInChildren(ref m_HomeButton);

    /// <summary>Begins the wait.</summary>
    public void InitHomeButton() => StartRoutine(WaitAndShow());

    /// <summary>Goes home; if the way is not open, leaves the button ready for another try.</summary>
    public void OnHomeButton()
    {
        if (ProjectNavigator.Instance is not { } navigator || !navigator.CanNavigateToProject())
        {
            HomeButton?.Restore();
            return;
        }

        Guarded.Run(OnWillNavigateToProject);
        navigator.TryNavigateToProject();
    }

    protected override void OnCreated()
    {
        if (!StartHidden || HomeButton is not { } button) return;
        (button.StartHidden, button.AutoShow) = (true, false);
        button.HideImmediate();
    }

    protected override void OnFirstFrame()
    {
        if (!CalledManually) InitHomeButton();
    }

    private IEnumerator WaitAndShow()
    {
        while (ProjectNavigator.Instance is { IsBusy: true }) yield return null;
        if (HomeButton is not { } button) yield break;
        yield return Wait.Seconds(HomeButtonShowDelay);
        button.Action = OnHomeButton;
        button.Show();
    }
}
