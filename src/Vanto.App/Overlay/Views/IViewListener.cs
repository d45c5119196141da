namespace VantoStore;

/// <summary>An active component anywhere in a view that follows the view's life.</summary>
public interface IViewListener
{
    /// <summary>The view is about to come in.</summary>
    void OnViewWillAppear(View view, bool isAnimated);

    /// <summary>The view has come in.</summary>
    void OnViewDidAppear(View view, bool isAnimated);

    /// <summary>The view is about to go out.</summary>
    void OnViewWillDisappear(View view, bool isAnimated);

    /// <summary>The view has gone out.</summary>
    void OnViewDidDisappear(View view, bool isAnimated);

    /// <summary>The view brings its texts up to date.</summary>
    void OnViewRepaint(View view);

    /// <summary>The view is filled with made-up data.</summary>
    void OnInitializeDummyValues(View view);

    /// <summary>One of the listener's own pages is to be shown.</summary>
    void OnShowPage(View view, int pageIndex);

    /// <summary>How many pages the listener has.</summary>
    int GetNumberOfPages();
}
