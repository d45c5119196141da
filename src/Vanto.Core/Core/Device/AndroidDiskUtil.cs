namespace VantoUtils;

/// <summary>The sizes of internal and external storage, in bytes; the largest number stands for unknown.</summary>
public static class AndroidDiskUtil
{
    private static readonly PerRun<Func<bool, long>?> s_LowDiskSpaceThresholdFunc = new();

    /// <summary>Tells, if it is set, at how many free bytes a storage counts as low.</summary>
    public static ref Func<bool, long>? LowDiskSpaceThresholdFunc => ref s_LowDiskSpaceThresholdFunc.Value;

    /// <summary>The bytes that are free.</summary>
    public static long AvailableBytes(bool isExternalStorage) =>
        PlugIn.Ask(() => DiskUtil.Measure(isExternalStorage).Free, long.MaxValue, "Failed to get disk space availableBytes.");

    /// <summary>The bytes that a storage holds.</summary>
    public static long TotalBytes(bool isExternalStorage) =>
        PlugIn.Ask(() => DiskUtil.Measure(isExternalStorage).Total, long.MaxValue, "Failed to get disk space totalBytes.");

    /// <summary>A tenth of the storage; 0 if its size is unknown.</summary>
    public static long LowDiskSpaceThreshold(bool isExternalStorage) =>
        TotalBytes(isExternalStorage) is not long.MaxValue and var total ? total / 10 : 0;

    /// <summary>Whether no more than the threshold would be left after some more bytes.</summary>
    public static bool IsAvailableDiskSpaceLow(long requestedBytes, bool isExternalStorage) =>
        AvailableBytes(isExternalStorage) - requestedBytes
        <= (LowDiskSpaceThresholdFunc?.Invoke(isExternalStorage) ?? LowDiskSpaceThreshold(isExternalStorage));
}
