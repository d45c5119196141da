using Clipper2Lib;

namespace VantoPolygon;

/// <summary>Fills any closed contours with triangles, however they cross, touch or nest. Safe on any number of threads.</summary>
/// <remarks>
/// The clipping library lends only its types here: its non-zero union now and then fills a hole where edges run along each other,
/// and nothing can stop it once hostile input has set it off.
/// </remarks>
public static class PolygonTessellator
{
    /// <summary>The largest coordinate for which 128 bits hold the exact arithmetic of a crossing.</summary>
    public const long MaxCoordinate = 1L << 40;

    // A clip area is counted in the upper half of the winding number, what it clips in the lower.
    private const long ClipWinding = 1L << 32;

    /// <summary>Covers what a rule counts as inside with counter-clockwise triangles that all have an area and never overlap.</summary>
    public static (List<Point64> Points, List<int> Indices) Tessellate(Paths64 contours, FillRule rule)
    {
        using var job = WorkLimit.Begin();
        return new MonotoneSweep().Triangulate(SweepEdge.Of(Outline(contours, rule)));
    }

    /// <summary>The border of what a rule counts as inside: counter-clockwise around areas, clockwise around holes.</summary>
    public static Paths64 Outline(Paths64 contours, FillRule rule)
    {
        using var job = WorkLimit.Begin();
        return new OutlineSweep(winding => rule switch
        {
            FillRule.EvenOdd => winding % 2 != 0,
            FillRule.Positive => winding > 0,
            FillRule.Negative => winding < 0,
            _ => winding != 0,
        }).Trace(SweepEdge.Of(contours));
    }

    /// <summary>The border of what triangles cover at all (non-zero) or an odd number of times (even-odd).</summary>
    public static Paths64 Outline(Path64 points, ReadOnlySpan<int> triangles, FillRule rule)
    {
        // The edges between neighbours cancel here, which is much cheaper than sweeping over them.
        var edges = new EdgeSet();
        for (var i = 0; i + 2 < triangles.Length; i += 3)
        {
            Point64 a = points[triangles[i]], b = points[triangles[i + 1]], c = points[triangles[i + 2]];
            if (SweepEdge.Turn(a, b, c) < 0) (b, c) = (c, b);

            edges.Add(a, b);
            edges.Add(b, c);
            edges.Add(c, a);
        }

        return Outline(edges.TakeRings(), rule);
    }

    /// <summary>The border of what two sets of contours both wind around.</summary>
    public static Paths64 Intersect(Paths64 subject, Paths64 clip)
    {
        using var job = WorkLimit.Begin();
        var sweep = new OutlineSweep(static winding => (int)winding != 0 && (int)winding != winding);
        return sweep.Trace([.. SweepEdge.Of(subject), .. SweepEdge.Of(clip, ClipWinding)]);
    }
}
