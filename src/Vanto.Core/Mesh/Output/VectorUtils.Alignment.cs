namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    /// <summary>Which point of a drawing's rectangle becomes the origin of its mesh or sprite.</summary>
    public enum Alignment
    {
        /// <summary>The middle.</summary>
        Center = 0,

        /// <summary>The upper left corner.</summary>
        TopLeft = 1,

        /// <summary>The middle of the upper edge.</summary>
        TopCenter = 2,

        /// <summary>The upper right corner.</summary>
        TopRight = 3,

        /// <summary>The middle of the left edge.</summary>
        LeftCenter = 4,

        /// <summary>The middle of the right edge.</summary>
        RightCenter = 5,

        /// <summary>The lower left corner.</summary>
        BottomLeft = 6,

        /// <summary>The middle of the lower edge.</summary>
        BottomCenter = 7,

        /// <summary>The lower right corner.</summary>
        BottomRight = 8,

        /// <summary>A point that the caller gives.</summary>
        Custom = 9,

        /// <summary>The origin of the drawing's own coordinates.</summary>
        SVGOrigin = 10,
    }

    /// <summary>The pivot as shares of a rectangle's sides; a custom one is returned as it is.</summary>
    public static Vector2 GetPivot(Alignment alignment, Vector2 customPivot, Rect bbox, bool flipYAxis)
    {
        return alignment switch
        {
            Alignment.Center => new(0.5f, 0.5f),
            Alignment.TopLeft => new(0f, 1f),
            Alignment.TopCenter => new(0.5f, 1f),
            Alignment.TopRight => new(1f, 1f),
            Alignment.LeftCenter => new(0f, 0.5f),
            Alignment.RightCenter => new(1f, 0.5f),
            Alignment.BottomCenter => new(0.5f, 0f),
            Alignment.BottomRight => new(1f, 0f),
            Alignment.Custom => customPivot,
            Alignment.SVGOrigin => new(Share(bbox.X, bbox.Width), flipYAxis ? 1f - Share(bbox.Y, bbox.Height) : Share(bbox.Y, bbox.Height)),
            _ => Vector2.Zero,
        };

        static float Share(float start, float size) => size == 0f ? 0f : -start / size;
    }

    /// <summary>Measures vertices from the lowest corner of some bounds or, flipped, from the corner above it with y turned over.</summary>
    public static void RealignVerticesInBounds(IList<Vector2> vertices, Rect bounds, bool flip)
    {
        TranslateVertices(vertices, -bounds.Min);
        if (flip) FlipVerticesInBounds(vertices, bounds);
    }

    /// <summary>Turns y over between 0 and the height of some bounds.</summary>
    public static void FlipVerticesInBounds(IList<Vector2> vertices, Rect bounds) =>
        MoveEach(vertices, v => v with { Y = bounds.Height - v.Y });

    /// <summary>Pulls vertices that lie outside some bounds onto their edge.</summary>
    public static void ClampVerticesInBounds(IList<Vector2> vertices, Rect bounds) =>
        MoveEach(vertices, v => Vector2.Clamp(v, bounds.Min, bounds.Max));

    /// <summary>Moves all vertices alike.</summary>
    public static void TranslateVertices(IList<Vector2> vertices, Vector2 translation) => MoveEach(vertices, v => v + translation);

    /// <summary>Turns vertices upside down within their own bounds.</summary>
    public static void FlipYAxis(IList<Vector2> vertices)
    {
        var bounds = Bounds(vertices);
        MoveEach(vertices, v => v with { Y = bounds.Y + (bounds.Height - (v.Y - bounds.Y)) });
    }

    /// <summary>Puts vertices into a rectangle, or into the drawing's own bounds if that is all zero, and returns the one used.</summary>
    private static Rect FitInto(Rect rect, List<Vector2> vertices, Func<Rect> ownBounds, bool flipYAxis)
    {
        if (rect == default)
        {
            rect = ownBounds();
            RealignVerticesInBounds(vertices, rect, flipYAxis);
        }
        else if (flipYAxis)
        {
            FlipVerticesInBounds(vertices, rect);
            ClampVerticesInBounds(vertices, rect);
        }

        return rect;
    }

    private static void MoveEach(IList<Vector2> vertices, Func<Vector2, Vector2> move)
    {
        for (var i = 0; i < vertices.Count; i++) vertices[i] = move(vertices[i]);
    }
}
