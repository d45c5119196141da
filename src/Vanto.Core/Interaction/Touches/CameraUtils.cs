namespace VantoTouch;

/// <summary>Maps touches and screen points to the depth of an object. Without a camera, the main one of its tree is used.</summary>
public static class CameraUtils
{
    /// <summary>The first main camera on the active objects of the tree that an object is in.</summary>
    public static Camera? FindRootCamera(Transform? transform) => transform.IsAlive() ? FindMain(transform.Root) : null;

    /// <summary>The screen point, with the object's distance from the camera as z.</summary>
    public static Vector3 ScreenToCameraPoint(Vector2 point, Transform transform, Camera? camera = null) =>
        point.WithZ(transform.Position.Z - (camera ?? RootCamera(transform)).Transform.Position.Z);

    /// <summary>The scene point under a screen point, at the object's depth.</summary>
    public static Vector3 ScreenToScenePoint(Vector2 point, Transform transform, Camera? camera = null)
    {
        camera ??= RootCamera(transform);
        return camera.ScreenToScene(point, ScreenToCameraPoint(point, transform, camera).Z);
    }

    /// <summary>The touch's position, with the object's distance from the camera as z.</summary>
    public static Vector3 TouchToCameraPoint(Touch touch, Transform transform, Camera? camera = null) =>
        ScreenToCameraPoint(touch.Position, transform, camera);

    /// <summary>The scene point under a touch, at the object's depth.</summary>
    public static Vector3 TouchToScenePoint(Touch touch, Transform transform, Camera? camera = null) =>
        ScreenToScenePoint(touch.Position, transform, camera);

    private static Camera RootCamera(Transform transform) =>
        FindRootCamera(transform) ?? throw new InvalidOperationException($"There is no main camera in the tree of \"{transform}\".");

    private static Camera? FindMain(Transform place)
    {
        if (!place.Object.ActiveSelf) return null;
        if (place.Object.Get<Camera>() is { IsMain: true } own) return own;
        foreach (var child in place.Children)
        {
            if (FindMain(child) is { } found) return found;
        }

        return null;
    }
}
