namespace VantoUtils;

/// <summary>Permissions on a desktop: the shared folder may be used if it lets itself be, and the settings make a key for it.</summary>
internal static class PermissionStatus
{
    public static bool IsPermissionGranted(string permission) => AESHasher.HasConfiguredKey && permission switch
    {
        AndroidStorageHandler.ReadExternalStoragePermission => FolderAccess.Of(AppFolders.Shared).MayRead,
        AndroidStorageHandler.WriteExternalStoragePermission => FolderAccess.Of(AppFolders.Shared).MayWrite,
        _ => false,
    };

    /// <summary>A desktop shows no question, so only what is granted counts as settled.</summary>
    public static bool HasAskedForPermission(string permission) => IsPermissionGranted(permission);
}
