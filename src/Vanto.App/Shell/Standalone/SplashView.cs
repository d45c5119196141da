namespace Standalone.Project;

/// <summary>A full-screen view with buttons to cancel and to continue; its background cancels too.</summary>
public sealed class SplashView : Component
{
    [Authored] internal CanvasButton? m_BackgroundButton;
    [Authored] internal CanvasButton? m_CancelButton;
    [Authored] internal CanvasButton? m_ContinueButton;

    /// <summary>What cancelling does.</summary>
    public Action? CancelAction { get; set; }

    /// <summary>What continuing does.</summary>
    public Action? ContinueAction { get; set; }

    /// <summary>Runs <see cref="CancelAction"/>.</summary>
    public void Cancel() => Run(CancelAction, nameof(CancelAction));

    /// <summary>Runs <see cref="ContinueAction"/>.</summary>
    public void Continue() => Run(ContinueAction, nameof(ContinueAction));

    /// <summary>The view's coming, which takes no time.</summary>
    public IEnumerator Appear(bool animated)
    {
        yield break;
    }

    /// <summary>The view's going, which takes no time.</summary>
    public IEnumerator Disappear(bool animated)
    {
        yield break;
    }

    protected override void OnFirstFrame()
    {
        m_BackgroundButton?.Clicked.Add(Cancel);
        m_CancelButton?.Clicked.Add(Cancel);
        m_ContinueButton?.Clicked.Add(Continue);
    }

    private static void Run(Action? action, string name)
    {
        if (action is null) Log.Info($"{name} Not implemented");
        else action();
    }
}
