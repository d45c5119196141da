namespace VantoStore;

/// <summary>The one runner of all flows. While it works, the top view is busy and ignores its buttons and the back key.</summary>
public sealed partial class CoordinatorRunner : ICoordinatorRunner, IEscapeButtonListener
{
    private readonly IRootViewController? m_RootViewController;
    private bool m_StartedRunning;

    /// <summary>Makes a runner, which looks for work once a frame from now on.</summary>
    public CoordinatorRunner(IRootViewController? rootViewController)
    {
        m_RootViewController = rootViewController;
        StoreTaskRunner.Start(RunImpl());
    }

    public Action? OnStartedRunning { get; set; }

    public Action? OnStoppedRunning { get; set; }

    public bool IsBusyOrOpen => IsBusy || IsOpen;

    public bool IsBusy => CurrentTask is not null;

    private IEnumerator? CurrentTask { get; set; }

    private IEnumerator? NextTask { get; set; }

    private Action? InvokeActionAfterCurrentTask { get; set; }

    public void RunNext(IEnumerator task)
    {
        if (NextTask is not null)
        {
            Log.Error("[CoordinatorRunner] Cannot run coordinator/coroutine. A task is already pending.", StoreContext.Store);
        }
        else if (CurrentTask is null)
        {
            CurrentTask = task;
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
        InvokeActionAfterCurrentTask = action;
        CloseIfNotBusy(animateLastView);
    }

    /// <summary>Callbacks are guarded here: one that threw would end this routine, and with it the overlay, for good.</summary>
    private IEnumerator RunImpl()
    {
        while (true)
        {
            while (CurrentTask is not null)
            {
                yield return CurrentTask;
                (CurrentTask, NextTask) = (NextTask, null);
                if (CurrentTask is not null) continue;

                var action = InvokeActionAfterCurrentTask;
                InvokeActionAfterCurrentTask = null;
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
        if (!IsOpen) Guarded.Run(running ? OnStartedRunning : OnStoppedRunning);
    }
}
