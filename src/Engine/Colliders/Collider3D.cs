namespace Engine;

/// <summary>A solid shape that follows its object at once and can be asked whether a ray meets it.</summary>
public abstract class Collider3D : Component
{
    /// <summary>Where the middle of the shape lies in the object's space.</summary>
    [Authored] public Vector3 Offset;

    private protected Collider3D() { }

    /// <summary>Whether a ray meets the shape within a distance; never while the collider is off or asleep.</summary>
    public bool IsHitBy(Ray ray, float distance) => IsActiveAndEnabled && ShapeIsHitBy(ray, distance);

    /// <summary>Whether a ray meets the shape within a distance, whatever the collider's own switch says.</summary>
    public bool ShapeIsHitBy(Ray ray, float distance) =>
        Object.ActiveInHierarchy && Transform.SceneScale is { X: not 0f, Y: not 0f, Z: not 0f }
        && Meets(Transform.PointToLocal(ray.Origin) - Offset, Transform.VectorToLocal(ray.Direction * distance));

    /// <summary>Whether a stretch in the shape's own space has a point in it.</summary>
    private protected abstract bool Meets(Vector3 start, Vector3 stretch);
}
