namespace VantoPlayset.Rigs;

/// <summary>A dock that is simply its object's own frame. It does nothing until it is told to.</summary>
public abstract class RigidDock : Component, IDock
{
    public event Action<IDock>? OnDidUpdate;

    /// <summary>The position in the scene.</summary>
    public Vector2 Position => Transform.XY;

    public void UpdateDock() => NotifyDidUpdate();

    /// <summary>Has the followers catch up at once, for content that moves the dock by itself.</summary>
    public void NotifyDidUpdate() => OnDidUpdate?.Invoke(this);

    /// <summary>Maps a point from the dock into the scene.</summary>
    public Vector2 TransformPoint(Vector2 point) => Transform.PointToScene(point.WithZ(0f)).XY();

    /// <summary>Maps a point from the scene onto the dock.</summary>
    public Vector2 InverseTransformPoint(Vector2 point) => Transform.PointToLocal(point.WithZ(0f)).XY();
}

/// <summary>The dock of a <see cref="MoveableAnchor"/>.</summary>
public sealed class MoveableDock : RigidDock
{
    /// <summary>The rotation in the scene.</summary>
    public Quaternion Rotation => Transform.Rotation;

    /// <summary>The object's own scale.</summary>
    public Vector2 Scale => Transform.LocalScale.XY();
}

/// <summary>The dock of older rigs.</summary>
[Obsolete("Use MoveableDock instead")]
public sealed class PartDock : RigidDock;
