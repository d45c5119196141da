namespace VantoUtils;

/// <summary>How much the device's storage holds and has free, whatever the platform.</summary>
public static class DeviceStorageUtil
{
    /// <inheritdoc cref="AndroidDiskUtil.LowDiskSpaceThresholdFunc"/>
    public static ref Func<bool, long>? LowDiskSpaceThresholdFunc => ref AndroidDiskUtil.LowDiskSpaceThresholdFunc;

    /// <summary>Whether internal storage would be low after some more bytes.</summary>
    public static bool IsAvailableDiskSpaceLow(long requestedBytes) =>
        AndroidDiskUtil.IsAvailableDiskSpaceLow(requestedBytes, isExternalStorage: false);

    /// <inheritdoc cref="AndroidDiskUtil.TotalBytes"/>
    public static long TotalBytes(bool isExternalStorage) => AndroidDiskUtil.TotalBytes(isExternalStorage);

    /// <inheritdoc cref="AndroidDiskUtil.AvailableBytes"/>
    public static long AvailableBytes(bool isExternalStorage) => AndroidDiskUtil.AvailableBytes(isExternalStorage);
}
