namespace VantoStore;

/// <summary>A flow of the overlay. Its first step is one task; from then on it lives through the callbacks that its views hold.</summary>
public abstract class Coordinator
{
    private ICoordinatorRunner? m_CoordinatorRunner;
    private IStoreModel? m_StoreModel;
    private IStoreFactory? m_StoreFactory;

    /// <summary>Makes the flow's task, of which nothing runs yet.</summary>
    protected Coordinator() => Task = RunImpl();

    /// <summary>Where the flow was opened from, for its analytics events.</summary>
    public string? Context { get; set; }

    /// <summary>The flow's first step.</summary>
    public IEnumerator Task { get; }

    /// <summary>Runs the later steps, and opens and closes the views.</summary>
    protected ICoordinatorRunner? CoordinatorRunner => m_CoordinatorRunner ??= StoreServices.Get<ICoordinatorRunner>();

    /// <summary>The data that all flows share.</summary>
    protected IStoreModel? StoreModel => m_StoreModel ??= StoreServices.Get<IStoreModel>();

    /// <summary>Makes further flows and view loaders.</summary>
    protected IStoreFactory? StoreFactory => m_StoreFactory ??= StoreServices.Get<IStoreFactory>();

    /// <summary>The first step. Write it as an iterator: it is called before the flow is set up, and runs after that.</summary>
    protected abstract IEnumerator RunImpl();

    /// <summary>Has a view take the place of the top one; it is set up once loaded and before it is shown.</summary>
    protected void ShowView<T>(Action<T> setUp) where T : View
    {
        if (StoreFactory?.CreateViewLoader<T>() is not { } loader) return;
        loader.OnViewDidLoadAction = setUp;
        CoordinatorRunner?.OpenView(loader, animated: true, keepPrevious: false);
    }
}
