namespace Engine;

/// <summary>An axis-aligned box, given by its middle and its full size.</summary>
public readonly record struct Box3(Vector3 Center, Vector3 Size)
{
    /// <summary>Half the size.</summary>
    public Vector3 Extents => Size * 0.5f;

    /// <summary>The corner with the lowest coordinates.</summary>
    public Vector3 Min => Center - Extents;

    /// <summary>The corner with the highest coordinates.</summary>
    public Vector3 Max => Center + Extents;

    /// <summary>Whether the box has no size at all.</summary>
    public bool IsEmpty => Size.IsNearZero();

    /// <summary>Makes a box from two opposite corners.</summary>
    public static Box3 FromMinMax(Vector3 min, Vector3 max) => new((min + max) * 0.5f, max - min);

    /// <summary>The smallest box around some points; empty at the origin for none.</summary>
    public static Box3 Around(ReadOnlySpan<Vector3> points)
    {
        if (points.IsEmpty) return default;
        var (min, max) = (points[0], points[0]);
        foreach (var point in points) (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
        return FromMinMax(min, max);
    }

    /// <summary>Whether a point lies inside or on the surface.</summary>
    public bool Contains(Vector3 point) => Vector3.GreaterThanOrEqualAll(point, Min) && Vector3.LessThanOrEqualAll(point, Max);

    /// <summary>Whether two boxes touch or overlap.</summary>
    public bool Intersects(Box3 other) => Vector3.LessThanOrEqualAll(Min, other.Max) && Vector3.GreaterThanOrEqualAll(Max, other.Min);

    /// <summary>The smallest box around this one and another.</summary>
    public Box3 Including(Box3 other) => FromMinMax(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The smallest axis-aligned box around this one after it was placed.</summary>
    public Box3 Placed(in Affine placement) => new(
        placement.Point(Center),
        Vector3.Abs(placement.X) * Size.X + Vector3.Abs(placement.Y) * Size.Y + Vector3.Abs(placement.Z) * Size.Z);
}
