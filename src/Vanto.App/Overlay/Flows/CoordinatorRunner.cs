/*
 * Runs the overlay's work one task at a time. RunNext takes flows and view changes in, and the
 * loop in RunImpl waits for the current task, moves the pending one up, and runs the stored close
 * action once neither is left. View changes are such tasks too, working on a stack of loaders
 * whose top view gets the busy flag and the back key.
 */
namespace VantoStore;

/// <summary>The one runner of all flows. While it works, the top view is busy and ignores its buttons and the back key.</summary>
public sealed class CoordinatorRunner : ICoordinatorRunner, IEscapeButtonListener
{
    private readonly IRootViewController? m_RootViewController;
    private readonly Stack<IViewLoader> m_ViewLoaders = new();

    /// <summary>
    /// The state last reported, so that SetRunning acts only on a change.
    /// </summary>
    private bool m_StartedRunning;

    /// <summary>Makes a runner, which looks for work once a frame from now on.</summary>
    public CoordinatorRunner(IRootViewController? rootViewController)
    {
        m_RootViewController = rootViewController;
        // The callbacks below are still unset here, which does no harm: a pass without work
        // changes no state and so calls none of them.
        StoreTaskRunner.Start(RunImpl());
    }

    public Action? OnStartedRunning { get; set; }

    public Action? OnStoppedRunning { get; set; }

    /// <summary>
    /// An open view that waits for the user has no task running, so both have to be asked.
    /// </summary>
    public bool IsBusyOrOpen => IsBusy || IsOpen;

    public bool IsBusy => CurrentTask is not null;

    public Action<View>? OnViewDidAppearAction { get; set; }

    public Action<View>? OnViewWillAppearAction { get; set; }

    public Action<View>? OnViewDidDisappearAction { get; set; }

    public Action<View>? OnViewWillDisappearAction { get; set; }

    public bool IsOpen => m_ViewLoaders.Count > 0;

    private IEnumerator? CurrentTask { get; set; }

    private IEnumerator? NextTask { get; set; }

    private Action? InvokeActionAfterCurrentTask { get; set; }

    private View? TopView => m_ViewLoaders.TryPeek(out var loader) ? loader.View : null;

    /// <summary>
    /// Holds one running and one pending task. With A running, B is kept as pending, and C is
    /// logged and dropped.
    /// </summary>
    public void RunNext(IEnumerator task)
    {
        if (NextTask is not null)
        {
            Log.Error("[CoordinatorRunner] Cannot run coordinator/coroutine. A task is already pending.", StoreContext.Store);
        }
        else if (CurrentTask is null)
        {
            CurrentTask = task;
            // Done here and not in the loop, so that the top view ignores input from this call on.
            SetRunning(true);
        }
        else
        {
            NextTask = task;
        }
    }

    public void RunNext(Coordinator coordinator) => RunNext(coordinator.Task);

    public IEnumerator RunAsTask(IEnumerator task)
    {
        yield return StoreTaskRunner.Start(task);
    }

    public IEnumerator RunAsTask(Coordinator coordinator) => RunAsTask(coordinator.Task);

    public void CloseIfNotBusy(Action? action, bool animateLastView)
    {
        // There is one slot: a later call replaces the action, and null clears it. It runs when no
        // task is left, so a task queued during the close delays it.
        InvokeActionAfterCurrentTask = action;
        CloseIfNotBusy(animateLastView);
    }

    public void OpenView(IViewLoader? viewLoader, bool animated, bool keepPrevious) =>
        RunNext(OpenViewAsTask(viewLoader, animated, keepPrevious));

    /// <summary>
    /// Builds iterators only; the stack is not touched until the runner advances them.
    /// </summary>
    public IEnumerator OpenViewAsTask(IViewLoader? viewLoader, bool animated, bool keepPrevious) =>
        RunAsTask(OpenViewImpl(viewLoader, animated, keepPrevious, animateLastView: false));

    public void CloseIfNotBusy(bool animateLastView = false) =>
        RunNext(RunAsTask(OpenViewImpl(null, animated: true, keepPrevious: false, animateLastView)));

    public void OnEscapeButtonPressed() => TopView?.OnEscapeButtonPressed();

    /// <summary>Callbacks are guarded here: one that threw would end this routine, and with it the overlay, for good.</summary>
    private IEnumerator RunImpl()
    {
        while (true)
        {
            while (CurrentTask is not null)
            {
                yield return CurrentTask;
                (CurrentTask, NextTask) = (NextTask, null);
                // The stored action stays in its slot until the pending task is done as well.
                if (CurrentTask is not null) continue;

                var action = InvokeActionAfterCurrentTask;
                // Emptied before the call, so that an action which itself closes with a further
                // action does not lose that one.
                InvokeActionAfterCurrentTask = null;
                // No task is current now, so the action can open a new flow. The inner loop then
                // picks that up before SetRunning(false), and no stop is reported in between.
                Guarded.Run(action);
            }

            SetRunning(false);
            yield return null;
        }
    }

    private void SetRunning(bool running)
    {
        if (m_StartedRunning == running) return;
        m_StartedRunning = running;
        TopView?.IsBusy = running;
        // Reported only with no view open, so once around a whole session: opening the first view
        // starts with 0 loaders, and closing the last one ends with 0. The facade resets the
        // parental lock's pass at both points.
        if (!IsOpen) Guarded.Run(running ? OnStartedRunning : OnStoppedRunning);
    }

    private IEnumerator OpenViewImpl(IViewLoader? viewLoader, bool animated, bool keepPrevious, bool animateLastView)
    {
        if ((viewLoader is null || !keepPrevious) && m_ViewLoaders.TryPop(out var top))
            yield return StoreTaskRunner.Start(CloseView(top, closeAll: !IsOpen && viewLoader is null, animated, animateLastView));
        if (viewLoader is null) yield break;

        // Pushed before loading, so IsOpen is already true during the load, while TopView is null
        // until the loader has its view.
        m_ViewLoaders.Push(viewLoader);
        yield return StoreTaskRunner.Start(LoadAndOpenView(viewLoader, animated));
    }

    private IEnumerator CloseView(IViewLoader viewLoader, bool closeAll, bool animated, bool animateLastView)
    {
        var view = viewLoader.View;
        viewLoader.OnViewWillDisappear(animated);
        if (view.IsAlive()) Guarded.Run(OnViewWillDisappearAction, view);

        // Both inline: to wait for a task that is over at once costs a frame, which would show the backdrop alone or delay the callbacks.
        if (view.IsAlive()) yield return view.Disappear(closeAll ? animateLastView : animated);
        if (closeAll && m_RootViewController.IsAlive()) yield return m_RootViewController.Disappear(animated: false);

        viewLoader.OnViewDidDisappear(animated);
        if (view.IsAlive())
        {
            // Handlers get the view before it is deactivated and destroyed.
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
        // SetRunning marked the view that was on top when work began, not this one. Once the
        // runner is idle, it clears the flag through TopView.
        view.IsBusy = true;
        viewLoader.OnViewWillAppear(animated);
        Guarded.Run(OnViewWillAppearAction, view);

        yield return StoreTaskRunner.Start(view.Appear(animated));
        viewLoader.OnViewDidAppear(animated);
        Guarded.Run(OnViewDidAppearAction, view);
    }
}
