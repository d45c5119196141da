using VantoCore.Resources;

namespace VantoStore;

/// <summary>Makes one view from its template, and passes the runner's calls on to the flow and then to that view.</summary>
public interface IViewLoader
{
    /// <summary>The view's template.</summary>
    ResourceReference? Template { get; set; }

    /// <summary>What the view hangs under.</summary>
    Transform? Transform { get; }

    /// <summary>The view, while it is loaded.</summary>
    View? View { get; }

    /// <summary>Whether the next load replaces the view.</summary>
    bool ViewInvalidated { get; }

    /// <summary>A flag for the flow's own use.</summary>
    bool IsBusy { get; set; }

    /// <summary>Has the next load replace the view.</summary>
    void InvalidateView();

    /// <summary>A task that makes the view, inactive, or logs why it cannot; null if it is loaded and valid.</summary>
    IEnumerator? LoadView();

    /// <summary>A task that destroys the view.</summary>
    IEnumerator UnloadView();

    /// <summary>The load has ended.</summary>
    void OnViewDidLoad();

    /// <summary>The view is about to come in; this also repaints it.</summary>
    void OnViewWillAppear(bool animated);

    /// <summary>The view has come in.</summary>
    void OnViewDidAppear(bool animated);

    /// <summary>The view is about to go out.</summary>
    void OnViewWillDisappear(bool animated);

    /// <summary>The view has gone out.</summary>
    void OnViewDidDisappear(bool animated);

    /// <summary>The runner is done with the loader.</summary>
    void Destroy();
}
