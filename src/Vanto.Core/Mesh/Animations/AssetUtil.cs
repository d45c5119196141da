namespace VantoMesh.Internal;

/// <summary>Where an editing tool would hook in. The studio writes all content anew on each build, so these are inert.</summary>
public static class AssetUtil
{
    /// <summary>Marks a node as in need of saving.</summary>
    public static void SetDirty(Node? node) { }

    /// <summary>The guid of an asset's source file.</summary>
    public static string? AssetToGUID(Node? asset) => null;

    /// <summary>The path of an asset's source file.</summary>
    public static string? AssetToPath(Node? asset) => null;

    /// <summary>The path of the source file with a guid.</summary>
    public static string? GUIDToPath(string? guid) => null;

    /// <summary>The guid of the source file at a path.</summary>
    public static string? PathToGUID(string? path) => null;

    /// <summary>The asset of the source file with a guid.</summary>
    public static T? GUIDToAsset<T>(string? guid) where T : Node => null;

    /// <summary>The asset of the source file at a path.</summary>
    public static T? PathToAsset<T>(string? path) where T : Node => null;

    /// <summary>Stores a value that differs from the old one and marks its owner; tells whether it did.</summary>
    internal static bool Change<T>(this Node owner, ref T slot, T value)
    {
        if (EqualityComparer<T>.Default.Equals(slot, value)) return false;
        slot = value;
        SetDirty(owner);
        return true;
    }

    /// <summary>What makes a version differ from all earlier ones: the local time in milliseconds since the year 1.</summary>
    internal static long Stamp() => FrameClock.LocalNow.Ticks / TimeSpan.TicksPerMillisecond;
}
