namespace VantoUtils;

/// <summary>Tells which permissions the app has; a failure to find out counts as no.</summary>
public static class AndroidPermissionUtil
{
    /// <summary>Whether a permission is granted.</summary>
    public static bool IsPermissionGranted(string permission) => PlugIn.Ask(
        () => PermissionStatus.IsPermissionGranted(permission), false,
        $"Failed to check if {permission} permission is granted.", answer => $"Is [{permission}] granted? [{answer}]");

    /// <summary>Whether the user has been asked for a permission.</summary>
    public static bool HasAskedForPermission(string permission) => PlugIn.Ask(
        () => PermissionStatus.HasAskedForPermission(permission), false,
        $"Failed to check if {permission} permission was asked.", answer => $"Has [{permission}] asked? [{answer}]");
}
