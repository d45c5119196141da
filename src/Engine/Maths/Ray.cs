namespace Engine;

/// <summary>A half-line from an origin along a direction of length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    /// <summary>The point some distance along the ray.</summary>
    public Vector3 At(float distance) => Origin + Direction * distance;
}
