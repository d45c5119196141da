namespace Engine;

/// <summary>Where a canvas is shown.</summary>
public enum CanvasMode
{
    /// <summary>Over all cameras, filling the screen; its scene coordinates are pixels.</summary>
    Overlay,

    /// <summary>In front of one camera, filling its view; like <see cref="Overlay"/> while it has none.</summary>
    Camera,

    /// <summary>Like any other object, with the size and the pose that it is given.</summary>
    Scene,
}
