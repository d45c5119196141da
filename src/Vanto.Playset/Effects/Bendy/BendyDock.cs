namespace VantoPlayset.Effects.Bendy;

/// <summary>Tells where the points of a straight mesh lie once it is bent, so that other things can ride on it.</summary>
public sealed class BendyDock : Component
{
    private BendyMesh? m_BendyMesh;

    /// <summary>Raised when what rides on the dock should catch up.</summary>
    public event Action<BendyDock>? OnDidUpdate;

    /// <summary>The mesh on the same object.</summary>
    public BendyMesh? BendyMesh => this.Cached(ref m_BendyMesh);

    /// <summary>Lets the anchors catch up.</summary>
    public void UpdateDock() => NotifyDidUpdate();

    /// <summary>Raises <see cref="OnDidUpdate"/>.</summary>
    public void NotifyDidUpdate() => OnDidUpdate?.Invoke(this);

    /// <summary>The turn that the bend gives a point of the straight mesh.</summary>
    public Quaternion GetRotationAt(Vector2 localPoint) => Turns.AboutZ(DegreesAt(localPoint));

    /// <summary>The opposite of that turn.</summary>
    public Quaternion GetInverseRotationAt(Vector2 localPoint) => Turns.AboutZ(-DegreesAt(localPoint));

    /// <summary>Where in the scene a point of the straight mesh lies.</summary>
    public Vector2 TransformPoint(Vector2 localPoint) => Transform.PointToScene(localPoint.Rotated(DegreesAt(localPoint)).WithZ(0f)).XY();

    /// <summary>The way back, which is exact only where the bend does not change the point's height.</summary>
    public Vector2 InverseTransformPoint(Vector2 point)
    {
        var bent = Transform.PointToLocal(point.WithZ(Transform.Position.Z)).XY();
        return bent.Rotated(-DegreesAt(bent));
    }

    private float DegreesAt(Vector2 localPoint) => localPoint.Y * (BendyMesh?.BendAmount ?? 0f);
}
