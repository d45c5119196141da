using Clipper2Lib;

namespace VantoVectorGraphics;

/// <summary>The bounds of integer polygons; a negative width or height reaches back from the position.</summary>
public record struct RectLong(long x, long y, long width, long height)
{
    /// <summary>Makes a rectangle from a corner and a size.</summary>
    public RectLong(Point64 position, Point64 size) : this(position.X, position.Y, size.X, size.Y) { }

    /// <summary>The rectangle of no size at the origin.</summary>
    public static RectLong zero => default;

    /// <summary>The corner that the size is measured from.</summary>
    public Point64 position { readonly get => new(x, y); set => (x, y) = (value.X, value.Y); }

    /// <summary>Width and height.</summary>
    public Point64 size { readonly get => new(width, height); set => (width, height) = (value.X, value.Y); }

    /// <summary>The middle, rounded towards the position.</summary>
    public readonly Point64 center => new(x + width / 2, y + height / 2);

    /// <summary>The low edge along x; moving it leaves the high one in place.</summary>
    public long xMin { readonly get => Math.Min(x, x + width); set => (x, width) = (value, xMax - value); }

    /// <summary>The low edge along y; moving it leaves the high one in place.</summary>
    public long yMin { readonly get => Math.Min(y, y + height); set => (y, height) = (value, yMax - value); }

    /// <summary>The high edge along x.</summary>
    public long xMax { readonly get => Math.Max(x, x + width); set => width = value - x; }

    /// <summary>The high edge along y.</summary>
    public long yMax { readonly get => Math.Max(y, y + height); set => height = value - y; }

    /// <summary>The corner with the lowest coordinates.</summary>
    public Point64 min { readonly get => new(xMin, yMin); set => (xMin, yMin) = (value.X, value.Y); }

    /// <summary>The corner with the highest coordinates.</summary>
    public Point64 max { readonly get => new(xMax, yMax); set => (xMax, yMax) = (value.X, value.Y); }

    /// <summary>Makes a rectangle from its edges.</summary>
    public static RectLong MinMaxRect(long xmin, long ymin, long xmax, long ymax) => new(xmin, ymin, xmax - xmin, ymax - ymin);

    /// <summary>Makes a rectangle from two opposite corners.</summary>
    public static RectLong MinMaxRect(Point64 min, Point64 max) => MinMaxRect(min.X, min.Y, max.X, max.Y);

    /// <summary>Moves both corners.</summary>
    public void SetMinMax(Point64 minPosition, Point64 maxPosition) => (min, max) = (minPosition, maxPosition);

    /// <summary>Moves the position into some bounds, then cuts off what sticks out beyond their high edges.</summary>
    public void ClampToBounds(RectLong bounds)
    {
        position = new(Math.Clamp(x, bounds.xMin, bounds.xMax), Math.Clamp(y, bounds.yMin, bounds.yMax));
        size = new(Math.Min(bounds.xMax - x, width), Math.Min(bounds.yMax - y, height));
    }

    /// <summary>Grows around another rectangle.</summary>
    public void Encapsulate(RectLong other) =>
        this = MinMaxRect(Math.Min(xMin, other.xMin), Math.Min(yMin, other.yMin), Math.Max(xMax, other.xMax), Math.Max(yMax, other.yMax));

    /// <summary>Whether a point lies inside; the two high edges belong to the neighbours.</summary>
    public readonly bool Contains(Point64 position) => position.X >= xMin && position.Y >= yMin && position.X < xMax && position.Y < yMax;

    /// <summary>Whether two rectangles share some area.</summary>
    public readonly bool Overlaps(RectLong other) => other.xMin < xMax && xMin < other.xMax && other.yMin < yMax && yMin < other.yMax;

    public override readonly int GetHashCode() =>
        x.GetHashCode() ^ (width.GetHashCode() << 2) ^ (y.GetHashCode() >> 2) ^ (height.GetHashCode() >> 1);

    public override readonly string ToString() => $"(x:{x}, y:{y}, width:{width}, height:{height})";
}
