namespace Engine;

/// <summary>An upright rectangle, given by its lowest corner and its size.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    /// <summary>Makes a rectangle from its lowest corner and its size.</summary>
    public Rect(Vector2 min, Vector2 size) : this(min.X, min.Y, size.X, size.Y) { }

    /// <summary>The right edge.</summary>
    public float XMax => X + Width;

    /// <summary>The edge opposite <see cref="Y"/>.</summary>
    public float YMax => Y + Height;

    /// <summary>The corner with the lowest coordinates.</summary>
    public Vector2 Min => new(X, Y);

    /// <summary>The corner with the highest coordinates.</summary>
    public Vector2 Max => new(XMax, YMax);

    /// <summary>Width and height.</summary>
    public Vector2 Size => new(Width, Height);

    /// <summary>The middle.</summary>
    public Vector2 Center => Min + Size * 0.5f;

    /// <summary>Makes a rectangle from two opposite corners.</summary>
    public static Rect FromMinMax(Vector2 min, Vector2 max) => new(min, max - min);

    /// <summary>Makes a rectangle around a middle.</summary>
    public static Rect Around(Vector2 center, Vector2 size) => new(center - size * 0.5f, size);

    /// <summary>Whether a point lies inside; the two high edges belong to the neighbours.</summary>
    public bool Contains(Vector2 point) => point.X >= X && point.X < XMax && point.Y >= Y && point.Y < YMax;

    /// <summary>Whether two rectangles share some area.</summary>
    public bool Overlaps(Rect other) => other.XMax > X && other.X < XMax && other.YMax > Y && other.Y < YMax;

    /// <summary>The smallest rectangle around this one and another.</summary>
    public Rect Including(Rect other) => FromMinMax(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));
}
