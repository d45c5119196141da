namespace VantoUtils;

/// <summary>Tells where the storage lies that apps share, and whether it is there.</summary>
public static class AndroidExternalStorageUtil
{
    /// <summary>Whether it can be read and written.</summary>
    public static bool IsExternalStorageMounted() => PlugIn.Ask(
        () => FolderAccess.Of(AppFolders.Shared) is { IsMounted: true, MayRead: true, MayWrite: true }, false,
        "Failed to check if external storage is mounted.", answer => $"Is external storage mounted? [{answer}]");

    /// <summary>Its folder; empty if that cannot be found out.</summary>
    public static string GetExternalPublicDirectory() => PlugIn.Ask(
        () => AppFolders.Shared, "", "Failed to get external storage file path.", answer => $"External storage file path is [{answer}]");
}
