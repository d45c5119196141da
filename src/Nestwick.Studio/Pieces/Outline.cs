using Clipper2Lib;
using VantoPolygon;

namespace Nestwick.Studio;

/// <summary>Measures the shape of a drawing.</summary>
internal static class Outline
{
    // A turn as slight as this is left out, so that a round head has a dozen corners rather than a hundred.
    private const float LeastTurn = 0.01f;

    // So wide that a balloon's string is no gap, and that dents as slight as this cost no corners.
    private const float Margin = 3f / DrawingDesk.UnitsPerSceneUnit;

    /// <summary>The highest point near the middle: the loop of a backpack, the tip of a hat.</summary>
    public static Vector2 Peak(Drawing drawing)
    {
        var middle = Corners(drawing).Where(corner => MathF.Abs(corner.X) < drawing.Bounds.Width / 4f).ToList();
        var level = middle.Select(corner => corner.Y).DefaultIfEmpty(drawing.Bounds.YMax).Max();
        var highest = middle.Where(corner => corner.Y > level - 0.05f).Select(corner => corner.X).DefaultIfEmpty().ToList();
        return new((highest.Min() + highest.Max()) / 2f, level);
    }

    /// <summary>The corners of a rubber band around it.</summary>
    public static Vector2[] Hull(Drawing drawing)
    {
        var corners = Corners(drawing).Distinct().OrderBy(corner => corner.X).ThenBy(corner => corner.Y).ToList();
        var hull = Chain(corners).Concat(Chain(corners.AsEnumerable().Reverse())).ToList();
        for (var i = hull.Count - 1; i > 1; i--)
        {
            if (Turn(hull[i - 2], hull[i - 1], hull[i]) < LeastTurn) hull.RemoveAt(i - 1);
        }

        return [.. hull];
    }

    /// <summary>The corners around each area that a mesh covers, dents and all but without its holes.</summary>
    public static IEnumerable<Vector2[]> Borders(TriangleMesh mesh)
    {
        var covered = PolygonTessellator.Outline(VantoClipper.ToPolygon(mesh.Positions.ToArray()), mesh.Indices, FillRule.NonZero);
        var margin = VantoClipper.ToFixedPoint(Margin);
        return Clipper.SimplifyPaths(Clipper.InflatePaths(covered, margin, JoinType.Round, EndType.Polygon), margin / 2)
            .Where(Clipper.IsPositive).Select(border => border.Select(corner => VantoClipper.ToVector3(corner).XY()).ToArray());
    }

    /// <summary>Gives a part these borders of a mesh as shapes, by which fingers find what is seen and not the air beside it.</summary>
    public static Sketch Outlined(this Sketch part, TriangleMesh mesh)
    {
        foreach (var border in Borders(mesh)) part.With<PolygonShape>(shape => shape.Points = border);
        return part;
    }

    private static IEnumerable<Vector2> Corners(Drawing drawing) => drawing.Mesh.Positions.ToArray().Select(position => position.XY());

    private static IEnumerable<Vector2> Chain(IEnumerable<Vector2> corners)
    {
        var chain = new List<Vector2>();
        foreach (var corner in corners)
        {
            while (chain is [.., var before, var last] && Turn(before, last, corner) <= 0f) chain.RemoveAt(chain.Count - 1);
            chain.Add(corner);
        }

        return chain.SkipLast(1);
    }

    private static float Turn(Vector2 a, Vector2 b, Vector2 c) => Vector2.Cross(b - a, c - b);
}
