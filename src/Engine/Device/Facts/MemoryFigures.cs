namespace Engine;

/// <summary>The memory of the process at one moment, in bytes.</summary>
/// <param name="Reserved">All that the process holds, libraries and driver included.</param>
/// <param name="HeapSize">The part of that which is set aside for managed objects.</param>
/// <param name="HeapUsed">The part of the heap that objects fill, garbage included.</param>
public readonly record struct MemoryFigures(long Reserved, long HeapSize, long HeapUsed)
{
    /// <summary>What is held but not in use.</summary>
    public long Unused => HeapSize - HeapUsed;

    /// <summary>What is in use.</summary>
    public long Allocated => Reserved - Unused;

    /// <summary>Asks the system, which is too slow for every frame of play.</summary>
    public static MemoryFigures Measure()
    {
        // The heap's size is that of the last collection, and the system does not count pages that were never touched.
        var used = GC.GetTotalMemory(forceFullCollection: false);
        var heap = Math.Max(GC.GetGCMemoryInfo().TotalCommittedBytes, used);
        return new(Math.Max(Environment.WorkingSet, heap), heap, used);
    }
}
