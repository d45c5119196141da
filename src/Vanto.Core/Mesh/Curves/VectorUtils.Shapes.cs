namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    /// <summary>A straight curve, run at an even pace.</summary>
    public static BezierSegment MakeLine(Vector2 from, Vector2 to) => new(from, from + (to - from) / 3f, from + 2f * (to - from) / 3f, to);

    /// <summary>A straight path.</summary>
    public static BezierPathSegment[] MakePathLine(Vector2 from, Vector2 to) => BezierSegmentToPath(MakeLine(from, to));

    /// <summary>The path of one curve.</summary>
    public static BezierPathSegment[] BezierSegmentToPath(BezierSegment segment) => BezierSegmentsToPath([segment]);

    /// <summary>The path through some curves, with straight bridges where their ends do not meet.</summary>
    public static BezierPathSegment[] BezierSegmentsToPath(BezierSegment[] segments)
    {
        List<BezierPathSegment> path = new(2 * segments.Length + 1);
        for (var i = 0; i < segments.Length; i++)
        {
            var end = segments[i].P3;
            path.Add(EntryOf(segments[i]));
            if (i == segments.Length - 1) path.Add(new() { P0 = end });
            else if (!end.IsNear(segments[i + 1].P0)) path.Add(EntryOf(MakeLine(end, segments[i + 1].P0)));
        }

        return [.. path];
    }

    /// <summary>The outline of a rectangle with an elliptical radius for each corner; "top" is the side of the lowest y.</summary>
    public static BezierContour BuildRectangleContour(Rect rect, Vector2 radiusTL, Vector2 radiusTR, Vector2 radiusBR, Vector2 radiusBL)
    {
        float w = rect.Width, h = rect.Height;
        Vector2 tl = Fitted(radiusTL), tr = Fitted(radiusTR), br = Fitted(radiusBR), bl = Fitted(radiusBL);
        List<BezierPathSegment> entries = new(8);

        Edge(new(0f, h - bl.Y), new(0f, tl.Y), h - (bl.Y + tl.Y));
        Corner(2, tl, tl);
        Edge(new(tl.X, 0f), new(w - tr.X, 0f), w - (tl.X + tr.X));
        Corner(3, tr, new(w - tr.X, tr.Y));
        Edge(new(w, tr.Y), new(w, h - br.Y), h - (br.Y + tr.Y));
        Corner(0, br, new(w - br.X, h - br.Y));
        Edge(new(w - br.X, h), new(bl.X, h), w - (bl.X + br.X));
        Corner(1, bl, new(bl.X, h - bl.Y));
        return new(TransformBezierPath([.. entries], Matrix2D.Translate(rect.Min)), Closed: true);

        Vector2 Fitted(Vector2 radius) => Vector2.Max(Vector2.Min(radius, rect.Size / 2f), Vector2.Zero);

        void Edge(Vector2 from, Vector2 to, float length)
        {
            if (length > Epsilon) entries.Add(EntryOf(MakeLine(from, to)));
        }

        void Corner(int quadrant, Vector2 radius, Vector2 center)
        {
            if (radius.Length() > Epsilon) entries.Add(EntryOf(TransformSegment(ArcSegmentForQuadrant(quadrant), center, 0f, radius)));
        }
    }

    /// <summary>Gives a shape the outline of a rounded rectangle and leaves its paint alone.</summary>
    public static void MakeRectangleShape(
        Shape rectShape, Rect rect, Vector2 radiusTL, Vector2 radiusTR, Vector2 radiusBR, Vector2 radiusBL)
    {
        if (rectShape.Contours is not { Length: 1 }) rectShape.Contours = new BezierContour[1];
        rectShape.Contours[0] = BuildRectangleContour(rect, radiusTL, radiusTR, radiusBR, radiusBL);
        rectShape.IsConvex = true;
    }

    /// <summary>Gives a shape the outline of a rectangle.</summary>
    public static void MakeRectangleShape(Shape rectShape, Rect rect) =>
        MakeRectangleShape(rectShape, rect, default, default, default, default);

    /// <summary>Gives a shape the outline of an ellipse.</summary>
    public static void MakeEllipseShape(Shape ellipseShape, Vector2 pos, float radiusX, float radiusY)
    {
        var radius = new Vector2(radiusX, radiusY);
        MakeRectangleShape(ellipseShape, new(pos - radius, 2f * radius), radius, radius, radius, radius);
    }

    /// <summary>Gives a shape the outline of a circle.</summary>
    public static void MakeCircleShape(Shape circleShape, Vector2 pos, float radius) => MakeEllipseShape(circleShape, pos, radius, radius);

    internal static BezierPathSegment EntryOf(BezierSegment curve) => new(curve.P0, curve.P1, curve.P2);
}
