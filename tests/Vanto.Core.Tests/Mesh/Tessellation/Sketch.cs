/*
 * Builds small scenes for the tessellation and stroke tests and measures the triangles they give.
 * Line and Box make contours, Filled, Stroked and Group wrap them, and Draw tessellates the
 * result. Area and Covers then judge a geometry through Corners and Turn, without regard to how it
 * was split.
 */
using VantoVectorGraphics;
using static VantoVectorGraphics.VectorUtils;

namespace Tests.Shapes;

/// <summary>Small vector scenes, and what their triangles cover.</summary>
internal static class Sketch
{
    public static TessellationOptions Fine => new()
    {
        StepDistance = float.MaxValue,
        MaxCordDeviation = 0.01f,
        MaxTanAngleDeviation = 0.1f,
        SamplingStepSize = 0.01f,
    };

    /// <summary>
    /// Takes x and y in turn, so the count must be even. Repeating a point gives a segment of no
    /// length, which the cap tests use.
    /// </summary>
    public static BezierContour Line(params float[] xy)
    {
        Vector2[] points = [.. xy.Chunk(2).Select(point => new Vector2(point[0], point[1]))];
        return new(BezierSegmentsToPath([.. points.Zip(points.Skip(1), MakeLine)]), Closed: false);
    }

    public static BezierContour Box(float x, float y, float width, float height) =>
        BuildRectangleContour(new(x, y, width, height), default, default, default, default);

    public static Shape Filled(params BezierContour[] contours) =>
        new() { Contours = contours, Fill = new SolidFill { Color = Rgba.Black } };

    public static Shape Stroked(BezierContour contour, Stroke stroke, PathEnding ends = default, PathCorner corners = default) =>
        new() { Contours = [contour], PathProps = new(stroke, ends, ends, corners) };

    public static SceneNode Group(params Shape[] shapes) => new() { Shapes = [.. shapes] };

    public static List<Geometry> Draw(SceneNode root, TessellationOptions? options = null) =>
        TessellateScene(new() { Root = root }, options ?? Fine);

    /// <summary>
    /// Fails unless the shape gives exactly one geometry.
    /// </summary>
    public static Geometry Draw(Shape shape) => Assert.Single(Draw(Group(shape)));

    /// <summary>
    /// Sizes are summed without sign, so overlapping triangles count twice instead of cancelling
    /// out.
    /// </summary>
    public static double Area(this Geometry geometry) => geometry.Corners().Sum(c => Math.Abs(Turn(c[0], c[1], c[2]))) / 2;

    /// <summary>
    /// Points on an edge count as covered. Only triangles with a positive Turn can cover anything,
    /// which rules out collapsed and reversed ones.
    /// </summary>
    public static bool Covers(this Geometry geometry, Vector2 point) =>
        geometry.Corners().Any(c => Turn(c[0], c[1], point) >= 0 && Turn(c[1], c[2], point) >= 0 && Turn(c[2], c[0], point) >= 0 &&
                                    Turn(c[0], c[1], c[2]) > 0);

    public static void AssertNear(Vector2 expected, Vector2 actual, float tolerance = 1e-3f) =>
        Assert.True(Vector2.Distance(expected, actual) <= tolerance, $"Expected {expected} but found {actual}.");

    private static IEnumerable<Vector2[]> Corners(this Geometry geometry) => geometry.Indices.Select(i => geometry.Vertices[i]).Chunk(3);

    private static double Turn(Vector2 a, Vector2 b, Vector2 c) => (double)(b.X - a.X) * (c.Y - a.Y) - (double)(b.Y - a.Y) * (c.X - a.X);
}
