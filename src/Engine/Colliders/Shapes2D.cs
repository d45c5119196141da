namespace Engine;

/// <summary>A rectangle that turns and scales with its object.</summary>
public sealed class BoxShape : Collider2D
{
    /// <summary>Width and height in the object's space.</summary>
    [Authored] public Vector2 Size = Vector2.One;

    private protected override bool Covers(Vector2 point) => Vector2.LessThanOrEqualAll(Vector2.Abs(point) * 2f, Vector2.Abs(Size));

    private protected override bool Reaches(ReadOnlySpan<Vector2> polygon) =>
        Outlines.Reaches(Outlines.Corners(Rect.Around(default, Size), stackalloc Vector2[4]), polygon);
}

/// <summary>A disc, which an uneven scale stretches just as it stretches the picture.</summary>
public sealed class CircleShape : Collider2D
{
    /// <summary>The radius in the object's space.</summary>
    [Authored] public float Radius = 0.5f;

    private protected override bool Covers(Vector2 point) => point.LengthSquared() <= Radius * Radius;

    private protected override bool Reaches(ReadOnlySpan<Vector2> polygon) =>
        Outlines.Contains(polygon, default) || Outlines.IsNear(polygon, default, Radius);
}

/// <summary>The inside of a closed outline, which may have dents.</summary>
public sealed class PolygonShape : Collider2D
{
    /// <summary>The corners in the object's space, either way round.</summary>
    [Authored] public Vector2[] Points = [];

    private protected override bool Covers(Vector2 point) => Outlines.Contains(Points, point);

    private protected override bool Reaches(ReadOnlySpan<Vector2> polygon) => Outlines.Reaches(Points, polygon);
}
