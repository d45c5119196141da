namespace Nestwick.Paths;

/// <summary>A place on a <see cref="Paths.Path"/>; the default one is on none.</summary>
/// <param name="Position">Where it is in the path's own space.</param>
/// <param name="Distance">How far along the path it is.</param>
/// <param name="SegmentPointA">The corner before it.</param>
/// <param name="SegmentPointB">The corner after it.</param>
/// <param name="Normal">What points to the left of the way ahead, in the scene.</param>
/// <param name="Path">The path.</param>
public record struct Point(Vector2 Position, float Distance, int SegmentPointA, int SegmentPointB, Vector2 Normal, Path? Path)
{
    /// <summary>The way ahead in the scene.</summary>
    public readonly Vector2 Tangent => new(Normal.Y, -Normal.X);

    /// <summary>Splits a vector of the scene into what lies along the path (x) and across it (y).</summary>
    public readonly Vector2 InverseTransformVector(Vector2 vector) => new(Vector2.Dot(vector, Tangent), Vector2.Dot(vector, Normal));

    /// <summary>Moves a body here, unless all that lies between is rounding, which would keep it trembling.</summary>
    internal readonly void Place(VantoPlayset.Core.Moveable? body)
    {
        if (body is null || Path is null) return;

        var target = Path.Transform.PointToScene(Position.WithZ(0f)).XY();
        if (Vector2.DistanceSquared(target, body.Position) > 1e-9f) body.Position = target;
    }
}
