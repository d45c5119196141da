namespace VantoCore.AssetBundles;

/// <summary>Asks an on-demand service whether resources are there. No such service runs here: it waits until somebody ends it.</summary>
public sealed class ResourceQueryYieldInstruction : IWaitable, IDisposable
{
    private static readonly PerRun<Dictionary<int, ResourceQueryYieldInstruction>> s_ResourceQueryContainer = new(() => []);
    private static readonly PerRun<Func<string, string>?> s_DecorateOdrTag = new();

    /// <summary>Registers the query under its own hash code.</summary>
    public ResourceQueryYieldInstruction(Component? runner, IEnumerable<string>? resourceTags)
    {
        IsDone = !runner.IsAlive();
        if (IsDone) Log.Error("ResourceQueryYieldInstruction-> runner passed is null.");
        else IsResourceAvailable = s_ResourceQueryContainer.Value.TryAdd(GetHashCode(), this);
    }

    /// <summary>How a service reports a finished query.</summary>
    public delegate void ScResourceQueryCallback(int queryId, bool available);

    /// <summary>Turns a resource tag into the one that a service knows.</summary>
    public static ref Func<string, string>? DecorateOdrTag => ref s_DecorateOdrTag.Value;

    /// <summary>Whether the query has ended.</summary>
    public bool IsDone { get; private set; }

    /// <summary>The answer; true until another one comes.</summary>
    public bool IsResourceAvailable { get; private set; }

    /// <summary>Whether the query is still open.</summary>
    public bool keepWaiting => !IsDone;

    bool IWaitable.KeepWaiting => keepWaiting;

    /// <summary>Gives the query of an id its answer.</summary>
    public static void ResourceQueryCallback(int queryId, bool available)
    {
        if (s_ResourceQueryContainer.Value.Remove(queryId, out var query)) query.OnResourceQueryComplete(available);
    }

    /// <summary>Ends the query with an answer.</summary>
    public void OnResourceQueryComplete(bool available) => (IsResourceAvailable, IsDone) = (available, true);

    /// <summary>Ends the query as it stands.</summary>
    public void Complete() => IsDone = true;

    public void Dispose()
    {
        Log.Info("ResourceQueryYieldInstruction-> Dispose");
        Complete();
    }
}
