namespace VantoCore.Resources;

/// <summary>The outcome of a load, and the routine that leads to it.</summary>
public abstract class ResourceReferenceAdaptor : IResourceReferenceAdaptor
{
    private protected ResourceReferenceAdaptor() { }

    public Node? asset { get; private protected set; }

    public string? error { get; private protected set; }

    public bool isDone => !keepWaiting;

    public bool keepWaiting { get; private protected set; }

    bool IWaitable.KeepWaiting => keepWaiting;

    /// <summary>Checks one of a reference's texts, which an adaptor cannot do without.</summary>
    private protected static string Required(IResourceReference resourceReference, string property, Func<IResourceReference, string?> read)
    {
        ArgumentNullException.ThrowIfNull(resourceReference);
        return read(resourceReference) is { Length: > 0 } text
            ? text
            : throw new ArgumentException($"resourceReference.{property} cannot be null.");
    }

    /// <summary>Runs the load up to its first wait. While the game quits nothing starts, and the adaptor is done with nothing.</summary>
    private protected void Start(IEnumerator load) => ResourceReferenceLoader.Instance?.StartRoutine(Awaiting(load));

    private IEnumerator Awaiting(IEnumerator load)
    {
        keepWaiting = true;
        yield return load;
        keepWaiting = false;
    }
}
