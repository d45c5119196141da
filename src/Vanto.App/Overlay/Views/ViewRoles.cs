namespace VantoStore;

/// <summary>Lets a tool show every state of a view without a flow behind it.</summary>
public interface IViewAutomation
{
    /// <summary>How many states there are, with the one that the view opens in.</summary>
    int NumberOfPages { get; }

    /// <summary>Fills the view with made-up data.</summary>
    void InitializeDummyValues();

    /// <summary>Shows a state: 0 is the view as it opens, the others are its listeners' pages in their order.</summary>
    IEnumerator ShowPage(int pageIndex);
}

/// <summary>Has objects that are shown one at a time.</summary>
public interface IPageProvider
{
    /// <summary>The objects.</summary>
    List<SceneObject?> GetPages();
}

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
