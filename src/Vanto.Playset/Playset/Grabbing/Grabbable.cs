using VantoSignalFlow;
using VantoTouch;

namespace VantoPlayset.Core;

/// <summary>Whether a finger holds an object, and where. It moves nothing itself: draggers read it each frame.</summary>
public sealed class Grabbable : Component, IBoolProvider, IGrabbableProvider
{
    /// <summary>Raised after a finger has taken hold.</summary>
    public event Action<Grabbable, Touch>? OnGrab;

    /// <summary>Raised after the finger has let go.</summary>
    public event Action<Grabbable, Touch>? OnRelease;

    /// <summary>The camera through which the finger is seen.</summary>
    public Camera? Camera { get; set; }

    /// <summary>The finger that holds the object.</summary>
    public Touch? Touch { get; set; }

    /// <summary>The held point in the object's own space, so that it turns and scales with the object.</summary>
    public Vector2 LocalGrabOffset { get; set; }

    /// <summary>Whether a finger holds the object.</summary>
    public bool IsGrabbed => Touch is not null && Camera.IsAlive();

    /// <summary>The object's position in the scene.</summary>
    public Vector2 Position => Transform.XY;

    /// <summary>The finger's position in the scene, or the object's own while it is free.</summary>
    public Vector2 TouchPosition => Touch is not null && Camera.IsAlive() ? Camera.ScreenToScene(Touch.Position, 0f).XY() : Position;

    /// <summary>The way from the object's position to the held point, in scene space.</summary>
    public Vector2 GrabOffset
    {
        get => Transform.VectorToScene(LocalGrabOffset.WithZ(0f)).XY();
        set => LocalGrabOffset = Transform.VectorToLocal(value.WithZ(0f)).XY();
    }

    /// <summary>The way from the held point to the finger; none while the object is free.</summary>
    public Vector2 Pull => TouchPosition - Position - GrabOffset;

    /// <summary>The pull of the last finger as it let go.</summary>
    public Vector2 LastPull { get; private set; }

    bool IBoolProvider.Value => IsGrabbed;

    Grabbable IGrabbableProvider.Value => this;

    /// <summary>Lets a finger take hold, in place of any other, which gets no release.</summary>
    public void Grab(Camera? camera, Touch touch)
    {
        if (!IsActiveAndEnabled) return;
        (Camera, Touch) = (camera, touch);
        GrabOffset = TouchPosition - Position;
        OnGrab?.Invoke(this, touch);
    }

    /// <summary>Lets go, if this is the finger that holds the object.</summary>
    public void Release(Touch? touch)
    {
        if (touch is null || touch != Touch) return;
        LastPull = Pull;
        Camera = null;
        Touch = null;
        LocalGrabOffset = default;
        OnRelease?.Invoke(this, touch);
    }

    protected override void OnDisabled() => Release(Touch);
}
