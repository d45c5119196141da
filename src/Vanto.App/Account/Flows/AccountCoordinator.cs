namespace VantoStore;

/// <summary>The steps that the account's flows share: opening views, asking the service, and telling analytics of a failure.</summary>
public abstract class AccountCoordinator : Coordinator
{
    /// <summary>The "Error" of an event when there is no network.</summary>
    protected const string NoInternet = "No Internet";

    /// <summary>Has a note slide over the form, which stays as it is; closing it or going back takes only the note away.</summary>
    public void OpenErrorAsOverlay<T>() where T : ActionView =>
        Open(LoaderOf<T>(view => view.BackAction = view.CloseAction = CloseTopView), keepPrevious: true);

    /// <summary>Adds to the properties of an event why a call failed, and returns them; without a call there was no network.</summary>
    protected internal static Dictionary<string, object?> WithFailure(Dictionary<string, object?> properties, IAccountOperation? operation)
    {
        properties["Error"] = operation?.Error.ToString() ?? NoInternet;
        return operation is null ? properties : WithRequest(properties, operation);
    }

    /// <summary>Adds to the properties of an event where a failed request went and what came back, and returns them.</summary>
    protected static Dictionary<string, object?> WithRequest(Dictionary<string, object?> properties, IAccountOperation operation)
    {
        properties["Request Error Url"] = AccountLog.WithoutQuery(operation.RequestUrl);
        properties["Request Error Code"] = operation.RequestResponseCode;
        properties["Request Result"] = operation.RequestResult;
        return properties;
    }

    /// <summary>The loader of a view, which is set up once loaded and before it is shown.</summary>
    protected ViewLoader<T>? LoaderOf<T>(Action<T>? setUp = null) where T : View
    {
        var loader = StoreFactory?.CreateViewLoader<T>();
        loader?.OnViewDidLoadAction = setUp;
        return loader;
    }

    /// <summary>The loader of a message whose main button tries again, and whose two other ways out do the same thing.</summary>
    protected ViewLoader<T>? RetryLoaderOf<T>(Action? back, Action retry) where T : ActionView => LoaderOf<T>(view =>
    {
        view.BackAction = view.CloseAction = back;
        view.PrimaryAction = retry;
    });

    /// <summary>Queues the opening of a view, if there is one.</summary>
    protected void Open(IViewLoader? loader, bool keepPrevious = false)
    {
        if (loader is not null) CoordinatorRunner?.OpenView(loader, animated: true, keepPrevious);
    }

    /// <summary>A task that opens a view, if there is one, and ends when it is shown.</summary>
    protected IEnumerator OpenAsTask(IViewLoader? loader, bool keepPrevious = false)
    {
        if (loader is not null) yield return CoordinatorRunner?.OpenViewAsTask(loader, animated: true, keepPrevious);
    }

    /// <summary>Queues the closing of the top view.</summary>
    protected void CloseTopView() => CoordinatorRunner?.CloseIfNotBusy();

    /// <summary>A task that shows an indicator, makes a call, and hands it on when it has ended; null without a network.</summary>
    protected IEnumerator Request<T>(IViewLoader? indicator, Func<IAccountModel, T> start, Action<T?> onEnded)
        where T : class, IAccountOperation
    {
        if (StoreModel is not { } model) yield break;
        yield return OpenAsTask(indicator);

        var network = model.CheckInternetReachability();
        yield return network;

        var operation = network.IsReachable ? start(model.Account) : null;
        if (operation is not null) yield return operation;
        onEnded(operation);
    }
}
