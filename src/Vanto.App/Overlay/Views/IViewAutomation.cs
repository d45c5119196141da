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
