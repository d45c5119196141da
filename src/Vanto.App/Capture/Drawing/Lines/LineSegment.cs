namespace VantoDrawing;

/// <summary>The latest straight piece of a stroke. The next starts on its end edge, so that the two leave no gap.</summary>
public struct LineSegment
{
    private const float ShortestLength = 1e-5f;

    /// <summary>The direction of the edge at the start, to the left of the way.</summary>
    public Vector2 NormalA { get; private set; }

    /// <summary>The same at the end.</summary>
    public Vector2 NormalB { get; private set; }

    /// <inheritdoc cref="LineOptions.Overdraw"/>
    public float Overdraw { get; private set; }

    /// <summary>Where it starts.</summary>
    public LinePoint PointA { get; private set; }

    /// <summary>Where it ends.</summary>
    public LinePoint PointB { get; private set; }

    /// <summary>Readies the segment for a new stroke.</summary>
    public void Reset(float overdraw) => this = new() { Overdraw = overdraw };

    /// <summary>Moves on to the next piece.</summary>
    public void Update(LinePoint pointA, LinePoint pointB)
    {
        var way = pointB.Position - pointA.Position;
        var normal = way.Length() > ShortestLength ? Vector2.Normalize(new(-way.Y, way.X)) : default;
        (NormalA, NormalB) = (PointA == default && PointB == default ? normal : NormalB, normal);
        (PointA, PointB) = (pointA, pointB);
    }

    /// <summary>Lets go of the last piece's edge, on which this one would be twisted after a sharp turn.</summary>
    public void StartSquare() => NormalA = NormalB;

    /// <summary>Appends the core and the fringes on both sides.</summary>
    public readonly void Apply(LineGeometry geometry)
    {
        var (a, b) = (PointA, PointB);
        var (coreA, coreB) = (NormalA * a.Weight, NormalB * b.Weight);
        var (edgeA, edgeB) = (NormalA * (a.Weight + Overdraw), NormalB * (b.Weight + Overdraw));
        geometry.Add(
            [
                (a.Position + coreA, a.Color), (a.Position - coreA, a.Color),
                (b.Position + coreB, b.Color), (b.Position - coreB, b.Color),
                (a.Position + edgeA, a.Transparent), (b.Position + edgeB, b.Transparent),
                (a.Position - edgeA, a.Transparent), (b.Position - edgeB, b.Transparent),
            ],
            [0, 2, 1, 1, 2, 3, 4, 5, 0, 0, 5, 2, 1, 3, 6, 6, 3, 7]);
    }
}
