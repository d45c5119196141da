using Clipper2Lib;

namespace VantoPolygon;

/// <summary>Fills any closed contours with triangles, however they cross, touch or nest. Safe on any number of threads.</summary>
public static class PolygonTessellator
{
    /// <summary>The largest coordinate at which crossings can still be found to the unit.</summary>
    public const long MaxCoordinate = 1L << 48;

    /// <summary>Covers what a rule counts as inside with counter-clockwise triangles that all have an area and never overlap.</summary>
    public static (List<Point64> Points, List<int> Indices) Tessellate(Paths64 contours, FillRule rule)
    {
        using var job = WorkLimit.Begin();

        // The outline's corners are rounded to whole units, which now and then makes two of its edges cross again.
        return new MonotoneSweep().Run(Crossings.Untangle(SweepEdge.Of(Outline(contours, rule))));
    }

    /// <summary>The border of what a rule counts as inside: counter-clockwise around areas, clockwise around holes.</summary>
    public static Paths64 Outline(Paths64 contours, FillRule rule) => Combine(ClipType.Union, contours, [], rule);

    /// <summary>A boolean operation that refuses what would keep the clipping library busy for seconds.</summary>
    internal static Paths64 Combine(ClipType operation, Paths64 subject, Paths64 clip, FillRule rule)
    {
        using var job = WorkLimit.Begin();
        Crossings.SpendOn(SweepEdge.Of([.. subject, .. clip]));

        Paths64 result = [];
        Booleans.Prepare(subject, clip).Execute(operation, rule, result);
        return result;
    }
}
