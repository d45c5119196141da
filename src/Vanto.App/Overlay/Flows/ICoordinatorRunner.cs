namespace VantoStore;

/// <summary>Runs one task at a time, holds one more waiting, and owns the stack of open views.</summary>
public interface ICoordinatorRunner
{
    /// <summary>Raised when work begins while no view is open.</summary>
    Action? OnStartedRunning { get; set; }

    /// <summary>Raised when work ends and no view is open.</summary>
    Action? OnStoppedRunning { get; set; }

    /// <summary>Raised when a view has come in.</summary>
    Action<View>? OnViewDidAppearAction { get; set; }

    /// <summary>Raised before a view comes in.</summary>
    Action<View>? OnViewWillAppearAction { get; set; }

    /// <summary>Raised when a view has gone out; it is already off the stack.</summary>
    Action<View>? OnViewDidDisappearAction { get; set; }

    /// <summary>Raised before a view goes out.</summary>
    Action<View>? OnViewWillDisappearAction { get; set; }

    /// <summary>Whether a task runs or a view is open.</summary>
    bool IsBusyOrOpen { get; }

    /// <summary>Whether a task runs.</summary>
    bool IsBusy { get; }

    /// <summary>Whether a view is open.</summary>
    bool IsOpen { get; }

    /// <summary>Queues a task; if one is waiting already, this one is refused with an error.</summary>
    void RunNext(IEnumerator task);

    /// <summary>Queues the first step of a flow.</summary>
    void RunNext(Coordinator coordinator);

    /// <summary>A task that runs another beside the queue, and waits for its end.</summary>
    IEnumerator RunAsTask(IEnumerator task);

    /// <summary>A task that runs the first step of a flow beside the queue, and waits for its end.</summary>
    IEnumerator RunAsTask(Coordinator coordinator);

    /// <summary>Queues the opening of a view, in place of the top one unless that is to be kept.</summary>
    void OpenView(IViewLoader? viewLoader, bool animated, bool keepPrevious);

    /// <summary>The opening of a view, for a running task to wait on.</summary>
    IEnumerator OpenViewAsTask(IViewLoader? viewLoader, bool animated, bool keepPrevious);

    /// <summary>Queues the closing of the top view.</summary>
    void CloseIfNotBusy(bool animateLastView = false);

    /// <summary>Queues the closing of the top view, and runs an action, in place of any earlier one, once no task is left.</summary>
    void CloseIfNotBusy(Action? action, bool animateLastView);
}
