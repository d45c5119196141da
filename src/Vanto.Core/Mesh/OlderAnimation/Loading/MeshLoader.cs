using VantoCore;

namespace VantoEngine;

/// <summary>Loads older animations by guid, one at a time and the most urgent first, and lets go of those that nobody holds.</summary>
public sealed class MeshLoader : AppSingleton<MeshLoader>
{
    // The collector's thread sets it, so it cannot be per run; one left over from an earlier run costs a needless pass.
    private static volatile bool s_UnloadUnusedAssetsFlag;

    /// <summary>What is done in place of <see cref="ContentStore.ReleaseUnused"/>; the loader yields what it returns.</summary>
    public Func<object?>? OnUnloadUnusedAssets { get; set; }

    internal List<MeshLoadOperation> ActiveOperations { get; } = [];

    internal Dictionary<string, WeakReference<MeshLoadOperation>> CachedOperations { get; } = [];

    /// <summary>Has unused assets released after the present load. Any thread may ask.</summary>
    public static void UnloadUnusedAssets() => s_UnloadUnusedAssetsFlag = true;

    /// <summary>The one operation for a guid, queued unless it is done. Asking again never lowers its priority.</summary>
    public MeshLoadOperation Load(string assetGuid, int priority = 0)
    {
        if (Find(assetGuid) is not { } operation)
            CachedOperations[assetGuid] = new(operation = new(assetGuid, this) { Priority = priority });
        (operation.Priority, operation.Timestamp) = (Math.Max(operation.Priority, priority), FrameClock.RealTime);

        operation.NoteAsset();
        if (operation.State == MeshLoadOperationState.Cancelled) operation.State = MeshLoadOperationState.Unknown;
        if (!operation.HasEnded && !ActiveOperations.Contains(operation)) ActiveOperations.Add(operation);
        return operation;
    }

    /// <summary>The operation for a guid, if somebody still holds one.</summary>
    public MeshLoadOperation? Find(string? assetGuid)
    {
        if (assetGuid is null || !CachedOperations.TryGetValue(assetGuid, out var cached)) return null;
        if (!cached.TryGetTarget(out var operation)) CachedOperations.Remove(assetGuid);
        return operation;
    }

    /// <summary>Cancels all that is queued or under way.</summary>
    public void CancelAllLoadOperations()
    {
        foreach (var operation in ActiveOperations) operation.Cancel();
    }

    protected override void OnFirstFrame() => StartRoutine(Work());

    // No operation may stand in a variable here: the iterator would keep it alive.
    private IEnumerator Work()
    {
        while (true)
        {
            CleanupActiveOperations();
            SortActiveOperations();
            yield return ActiveOperations.Count > 0 ? ActiveOperations[0].Run() : null;

            CleanupActiveOperations();
            if (!s_UnloadUnusedAssetsFlag) continue;
            yield return Unload();
            s_UnloadUnusedAssetsFlag = false;
        }
    }

    private IEnumerator Unload()
    {
        foreach (var guid in CachedOperations.Keys.ToArray()) Find(guid);
        yield return OnUnloadUnusedAssets is { } unload ? unload() : ContentStore.ReleaseUnused();
    }

    private void CleanupActiveOperations()
    {
        foreach (var operation in ActiveOperations) operation.NoteAsset();
        ActiveOperations.RemoveAll(static operation => operation.HasEnded);
    }

    private void SortActiveOperations() => ActiveOperations.Sort();
}
