namespace VantoDrawing;

/// <summary>A disc with a soft edge, for the ends of a stroke and its sharp turns.</summary>
public struct LineCap
{
    // One wedge more than the circle takes, so that rounding leaves no slit.
    private const int Wedges = 30;
    private const float WedgeAngle = MathF.Tau / (Wedges - 1);

    /// <inheritdoc cref="LineOptions.Overdraw"/>
    public float Overdraw { get; private set; }

    /// <summary>The middle of the disc, with its colour and radius.</summary>
    public LinePoint Point { get; private set; }

    /// <summary>Readies the cap for a new stroke.</summary>
    public void Reset(float overdraw) => this = new() { Overdraw = overdraw };

    /// <summary>Moves the disc.</summary>
    public void Update(LinePoint point) => Point = point;

    /// <summary>Appends the disc's triangles.</summary>
    public readonly void Apply(LineGeometry geometry)
    {
        var (color, middle, radius) = Point;
        var (clear, outer) = (Point.Transparent, radius + Overdraw);
        for (var wedge = -1; wedge < Wedges - 1; wedge++)
        {
            var (from, to) = (Spoke(wedge), Spoke(wedge + 1));
            geometry.Add(
                [
                    (middle, color), (middle + from * radius, color), (middle + to * radius, color),
                    (middle + from * outer, clear), (middle + to * outer, clear),
                ],
                [0, 1, 2, 3, 4, 1, 1, 4, 2]);
        }
    }

    private static Vector2 Spoke(int number) => new(MathF.Cos(number * WedgeAngle), MathF.Sin(number * WedgeAngle));
}
