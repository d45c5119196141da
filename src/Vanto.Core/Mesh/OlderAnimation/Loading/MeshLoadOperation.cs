using VantoCore.Resources;

namespace VantoEngine;

/// <summary>The load of one <see cref="MeshAnimationAsset"/>, shared by all who ask for it. Holding it keeps the asset loaded.</summary>
public sealed class MeshLoadOperation : IComparable<MeshLoadOperation>
{
    private static readonly PerRun<MeshLoadOperationSortOrder> s_PrioritySortOrder = new(), s_TimestampSortOrder = new();

    internal MeshLoadOperation(string assetGuid, Component behaviour) => (AssetGuid, Behaviour) = (assetGuid, behaviour);

    ~MeshLoadOperation() => MeshLoader.UnloadUnusedAssets();

    /// <summary>Whether high priorities load first, as they do at the start, or low ones.</summary>
    public static MeshLoadOperationSortOrder PrioritySortOrder
    {
        get => s_PrioritySortOrder.Value;
        set => s_PrioritySortOrder.Value = value;
    }

    /// <summary>Whether among equal priorities the latest request loads first, as it does at the start, or the earliest.</summary>
    public static MeshLoadOperationSortOrder TimestampSortOrder
    {
        get => s_TimestampSortOrder.Value;
        set => s_TimestampSortOrder.Value = value;
    }

    /// <summary>What was loaded; none until then, and none if the load failed.</summary>
    public MeshAnimationAsset? Asset { get => field.OrNull(); internal set; }

    /// <summary>What is asked for.</summary>
    public string AssetGuid { get; internal set; }

    /// <summary>How urgent it is.</summary>
    public int Priority { get; set; }

    internal Component Behaviour { get; set; }

    internal MeshLoadOperationState State { get; set; }

    /// <summary>The real time of the latest request.</summary>
    internal float Timestamp { get; set; }

    internal bool HasEnded => State is MeshLoadOperationState.Cancelled or MeshLoadOperationState.Done;

    /// <summary>Ends all waiting, unless the load is done. A load that is under way runs on, and its result is thrown away.</summary>
    public void Cancel()
    {
        if (State != MeshLoadOperationState.Done) State = MeshLoadOperationState.Cancelled;
    }

    /// <summary>Negative if this one loads before the other.</summary>
    public int CompareTo(MeshLoadOperation? other) => other is null ? 1
        : Priority != other.Priority ? Signed(Priority.CompareTo(other.Priority), PrioritySortOrder)
        : Signed(Timestamp.CompareTo(other.Timestamp), TimestampSortOrder);

    /// <summary>Begins the load and returns what to wait for; none if it has begun before.</summary>
    public Routine? Run()
    {
        NoteAsset();
        if (State != MeshLoadOperationState.Unknown) return null;
        State = MeshLoadOperationState.Running;
        Behaviour.StartRoutine(Fetch());
        return Wait();
    }

    /// <summary>Something to yield, which ends when the load is done or cancelled.</summary>
    public Routine? Wait() => Behaviour.StartRoutine(UntilEnded());

    /// <summary>Makes an operation that has its asset count as done, whatever happened to it since.</summary>
    internal void NoteAsset()
    {
        if (Asset is not null) State = MeshLoadOperationState.Done;
    }

    private static int Signed(int ascending, MeshLoadOperationSortOrder order) =>
        order == MeshLoadOperationSortOrder.Ascending ? ascending : -ascending;

    private IEnumerator Fetch()
    {
        var request = ResourceReferenceLoader.LoadAsync<MeshAnimationAsset>(new ResourceReference { Guid = AssetGuid });
        yield return request;
        if (State != MeshLoadOperationState.Cancelled) (Asset, State) = (request.asset as MeshAnimationAsset, MeshLoadOperationState.Done);
    }

    private IEnumerator UntilEnded()
    {
        while (!HasEnded) yield return null;
    }
}

/// <summary>How far a load has come; unknown while it waits in the queue.</summary>
public enum MeshLoadOperationState { Unknown = 0, Running = 1, Cancelled = 2, Done = 3 }

/// <summary>Whether the queue of loads begins with the highest values or the lowest.</summary>
public enum MeshLoadOperationSortOrder { Descending = 0, Ascending = 1 }
