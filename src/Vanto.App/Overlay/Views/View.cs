namespace VantoStore;

/// <summary>A screen of the overlay, on the top object of its template. The runner opens, closes and destroys it.</summary>
public class View : Component, IEscapeButtonListener, IViewAutomation
{
    [Authored] internal bool m_IsFullscreen = true;
    [Authored] internal bool m_PauseBackgroundContent = true;

    private readonly FontSwap m_FontSwap = new();
    private Canvas? m_Canvas;
    private CanvasGroup? m_Group;

    /// <summary>The canvas that the view is on.</summary>
    public Canvas? Canvas => this.CachedInParents(ref m_Canvas);

    /// <summary>The group by which the view fades.</summary>
    public CanvasGroup? Group => this.Cached(ref m_Group);

    /// <summary>The view's rectangle.</summary>
    public CanvasRect? RectTransform => this.Get<CanvasRect>();

    /// <summary>Whether the overlay's backdrop covers the scene behind the view.</summary>
    public bool IsFullscreen => m_IsFullscreen;

    /// <summary>Whether the scene stands still and is silent while the view shows.</summary>
    public bool PauseBackgroundContent => m_PauseBackgroundContent;

    /// <summary>Whether the runner is at work, and the view's buttons and the back key do nothing.</summary>
    public bool IsBusy { get; set; }

    /// <summary>What going back does.</summary>
    public Action? BackAction { get; set; }

    /// <summary>Whether the back key goes back, as a back button does.</summary>
    public bool EscapeButtonCallsBackAction { get; set; } = true;

    /// <summary>Hears that the app is paused (true) or goes on.</summary>
    public Action<bool, View>? ApplicationPauseAction { get; set; }

    /// <summary>Hears that the app gains (true) or loses the focus.</summary>
    public Action<bool, View>? ApplicationFocusAction { get; set; }

    public virtual int NumberOfPages => 1 + Listeners.Sum(listener => listener.GetNumberOfPages());

    private List<IViewListener> Listeners => Object.GetAllInChildren<IViewListener>();

    /// <summary>Runs an action unless the view is busy; every button goes through here.</summary>
    public void InvokeIfNotBusy(Action? action)
    {
        if (!IsBusy) action?.Invoke();
    }

    /// <summary>What a back button calls.</summary>
    [SceneCallable]
    public void DispatchBackAction() => InvokeIfNotBusy(BackAction);

    public virtual void OnEscapeButtonPressed()
    {
        if (EscapeButtonCallsBackAction) DispatchBackAction();
    }

    /// <summary>Runs when the view is active and about to come in.</summary>
    public virtual void OnWillAppear(bool animated) => Listeners.ForEach(listener => listener.OnViewWillAppear(this, animated));

    /// <summary>Runs when it has come in.</summary>
    public virtual void OnDidAppear(bool animated) => Listeners.ForEach(listener => listener.OnViewDidAppear(this, animated));

    /// <summary>Runs before it goes out.</summary>
    public virtual void OnWillDisappear(bool animated) => Listeners.ForEach(listener => listener.OnViewWillDisappear(this, animated));

    /// <summary>Runs when it has gone out.</summary>
    public virtual void OnDidDisappear(bool animated) => Listeners.ForEach(listener => listener.OnViewDidDisappear(this, animated));

    /// <summary>The transition in; a plain view has none.</summary>
    public virtual IEnumerator Appear(bool animated)
    {
        yield break;
    }

    /// <summary>The transition out; a plain view has none.</summary>
    public virtual IEnumerator Disappear(bool animated)
    {
        yield break;
    }

    /// <summary>Brings texts, fonts and buttons up to date with the view's actions and the language.</summary>
    public virtual void Repaint()
    {
        Listeners.ForEach(listener => listener.OnViewRepaint(this));
        ApplyFontStyleFix();
    }

    public virtual void InitializeDummyValues() => Listeners.ForEach(listener => listener.OnInitializeDummyValues(this));

    public virtual IEnumerator ShowPage(int pageIndex)
    {
        var page = pageIndex - 1;
        foreach (var listener in Listeners)
        {
            var count = listener.GetNumberOfPages();
            if (count <= 0) continue;
            if (page >= count)
            {
                page -= count;
                continue;
            }

            listener.OnShowPage(this, Math.Max(page, 0));
            if (pageIndex > 0) yield break;
        }
    }

    /// <summary>Drops a button's listeners, and gives it one that dispatches an action if there is such an action.</summary>
    protected static void Wire(CanvasButton? button, Action? action, Action dispatch)
    {
        button?.Clicked.RemoveAll();
        if (action is not null) button?.Clicked.Add(dispatch);
    }

    /// <summary>Drops a button's listeners, and has it run an action, if there is one, whenever the view is not busy.</summary>
    protected void Wire(CanvasButton? button, Action? action) => Wire(button, action, () => InvokeIfNotBusy(action));

    /// <summary>Leaves the texts to the system's fonts in the languages that need it, and takes that back in the others.</summary>
    protected void ApplyFontStyleFix() => m_FontSwap.Apply(Object);

    protected override void OnPaused(bool paused) => ApplicationPauseAction?.Invoke(paused, this);

    protected override void OnFocused(bool focused) => ApplicationFocusAction?.Invoke(focused, this);

    protected override void OnDestroyed() => BackAction = null;
}
