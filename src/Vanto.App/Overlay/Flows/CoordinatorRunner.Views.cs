/*
 * Keeps the stack of view loaders, and the steps that put a view on it or take one off. OpenView
 * and CloseIfNotBusy both queue OpenViewImpl through RunNext, so the stack changes only when the
 * task gets its turn. OpenViewImpl closes the top view unless it is to be kept, then loads and
 * shows the new one, if any.
 */
namespace VantoStore;

public sealed partial class CoordinatorRunner
{
    private readonly Stack<IViewLoader> m_ViewLoaders = new();

    public Action<View>? OnViewDidAppearAction { get; set; }

    public Action<View>? OnViewWillAppearAction { get; set; }

    public Action<View>? OnViewDidDisappearAction { get; set; }

    public Action<View>? OnViewWillDisappearAction { get; set; }

    /// <summary>
    /// Follows the stack, not the screen: true while a first view still loads, and false while the
    /// last one is still going out.
    /// </summary>
    public bool IsOpen => m_ViewLoaders.Count > 0;

    private View? TopView => m_ViewLoaders.TryPeek(out var loader) ? loader.View : null;

    public void OpenView(IViewLoader? viewLoader, bool animated, bool keepPrevious) =>
        RunNext(OpenViewAsTask(viewLoader, animated, keepPrevious));

    public IEnumerator OpenViewAsTask(IViewLoader? viewLoader, bool animated, bool keepPrevious) =>
        RunAsTask(OpenViewImpl(viewLoader, animated, keepPrevious, animateLastView: false));

    public void CloseIfNotBusy(bool animateLastView = false) =>
        RunNext(RunAsTask(OpenViewImpl(null, animated: true, keepPrevious: false, animateLastView)));

    public void OnEscapeButtonPressed() => TopView?.OnEscapeButtonPressed();

    private IEnumerator OpenViewImpl(IViewLoader? viewLoader, bool animated, bool keepPrevious, bool animateLastView)
    {
        // The pop comes before IsOpen is read. Closing the only view leaves 0 loaders, so closeAll
        // is true; with 2 open, 1 is left and it is false. Replacing a view never counts as
        // closing all, so the backdrop stays.
        if ((viewLoader is null || !keepPrevious) && m_ViewLoaders.TryPop(out var top))
            yield return StoreTaskRunner.Start(CloseView(top, closeAll: !IsOpen && viewLoader is null, animated, animateLastView));
        if (viewLoader is null) yield break;

        m_ViewLoaders.Push(viewLoader);
        yield return StoreTaskRunner.Start(LoadAndOpenView(viewLoader, animated));
    }

    private IEnumerator CloseView(IViewLoader viewLoader, bool closeAll, bool animated, bool animateLastView)
    {
        var view = viewLoader.View;
        viewLoader.OnViewWillDisappear(animated);
        if (view.IsAlive()) Guarded.Run(OnViewWillDisappearAction, view);

        if (view.IsAlive()) yield return StoreTaskRunner.Start(view.Disappear(closeAll ? animateLastView : animated));

        // Inline, or a frame would pass between the overlay's going dark and the close callback.
        if (closeAll && m_RootViewController.IsAlive()) yield return m_RootViewController.Disappear(animated: false);

        viewLoader.OnViewDidDisappear(animated);
        if (view.IsAlive())
        {
            // The stack no longer has this view, so a handler that asks IsOpen, as the facade does
            // to lift its pause, gets false when the last one goes.
            Guarded.Run(OnViewDidDisappearAction, view);
            view.Object.SetActive(false);
            view.Object.Destroy();
        }

        viewLoader.Destroy();
    }

    private IEnumerator LoadAndOpenView(IViewLoader viewLoader, bool animated)
    {
        yield return viewLoader.LoadView();
        viewLoader.OnViewDidLoad();
        if (viewLoader.View is not { } view)
        {
            Log.Error($"View is null for {viewLoader.GetType()}", StoreContext.Store);
            yield break;
        }

        if (m_RootViewController.IsAlive()) yield return StoreTaskRunner.Start(m_RootViewController.Appear(animated, view.IsFullscreen));
        view.Object.SetActive(true);
        view.IsBusy = true;
        viewLoader.OnViewWillAppear(animated);
        Guarded.Run(OnViewWillAppearAction, view);

        yield return StoreTaskRunner.Start(view.Appear(animated));
        viewLoader.OnViewDidAppear(animated);
        Guarded.Run(OnViewDidAppearAction, view);
    }
}
