namespace Engine;

/// <summary>A rectangle of whole pixels, counted from the lower left corner.</summary>
public readonly record struct PixelArea(int X, int Y, int Width, int Height)
{
    // Far beyond any target, and small enough that sums of two cannot overflow.
    private const float Reach = 1 << 24;

    /// <summary>Whether it holds no pixel.</summary>
    public bool IsEmpty => Width <= 0 || Height <= 0;

    /// <summary>The pixels whose middles lie in a rectangle.</summary>
    public static PixelArea Of(Rect rect)
    {
        var (x, y) = (Round(rect.X), Round(rect.Y));
        return new(x, y, Math.Max(Round(rect.XMax) - x, 0), Math.Max(Round(rect.YMax) - y, 0));

        static int Round(float edge) => Maths.RoundToInt(Maths.Clamp(edge, -Reach, Reach));
    }

    /// <summary>All pixels of a texture.</summary>
    public static PixelArea Of(Texture texture) => new(0, 0, texture.Width, texture.Height);

    /// <summary>The pixels that lie in both areas.</summary>
    public PixelArea Within(PixelArea other)
    {
        var (x, y) = (Math.Max(X, other.X), Math.Max(Y, other.Y));
        var (right, top) = (Math.Min(X + Width, other.X + other.Width), Math.Min(Y + Height, other.Y + other.Height));
        return new(x, y, Math.Max(right - x, 0), Math.Max(top - y, 0));
    }

    /// <summary>The same area as a rectangle.</summary>
    public Rect ToRect() => new(X, Y, Width, Height);
}
