using VantoTouch;

namespace VantoPlayset.Core;

/// <summary>Asks anything whether a finger holds it.</summary>
public static class GrabbableUtil
{
    /// <summary>The item's grabbable, or null if it has none.</summary>
    public static Grabbable? GetGrabbable(object? item) => (item as IGrabbable)?.Grabbable.OrNull();

    /// <summary>Whether a finger holds the item.</summary>
    public static bool IsGrabbed(object? item) => GetGrabbable(item)?.IsGrabbed ?? false;

    /// <summary>Listens for grabs of the item.</summary>
    public static void AddGrabAction(object? item, Action<Grabbable, Touch> handler) => GetGrabbable(item)?.OnGrab += handler;

    /// <summary>Stops listening for grabs of the item.</summary>
    public static void RemoveGrabAction(object? item, Action<Grabbable, Touch> handler) => GetGrabbable(item)?.OnGrab -= handler;

    /// <summary>Listens for releases of the item.</summary>
    public static void AddReleaseAction(object? item, Action<Grabbable, Touch> handler) => GetGrabbable(item)?.OnRelease += handler;

    /// <summary>Stops listening for releases of the item.</summary>
    public static void RemoveReleaseAction(object? item, Action<Grabbable, Touch> handler) => GetGrabbable(item)?.OnRelease -= handler;
}
