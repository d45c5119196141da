namespace VantoUtils;

/// <summary>The disk figures of a platform that tells none: sizes are unknown, and space is never low.</summary>
public static class iOSDiskUtil
{
    private static readonly PerRun<Func<long>?> s_LowDiskSpaceThresholdFunc = new();

    /// <summary>Kept, and read by nothing.</summary>
    public static ref Func<long>? LowDiskSpaceThresholdFunc => ref s_LowDiskSpaceThresholdFunc.Value;

    /// <summary>Never.</summary>
    public static bool IsAvailableDiskSpaceLow(long requestedBytes) => false;

    /// <summary>Unknown.</summary>
    public static long TotalBytes() => long.MaxValue;

    /// <summary>Unknown.</summary>
    public static long AvailableBytes() => long.MaxValue;
}
