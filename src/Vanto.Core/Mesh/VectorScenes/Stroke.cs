namespace VantoVectorGraphics;

/// <summary>The line drawn along an outline.</summary>
public sealed class Stroke
{
    /// <summary>The line's paint.</summary>
    public IFill? Fill { get; set; }

    /// <summary>The colour of a solid paint, clear for any other; setting it replaces the paint.</summary>
    public Rgba Color
    {
        get => Fill is SolidFill solid ? solid.Color : Rgba.Clear;
        set => Fill = new SolidFill { Color = value };
    }

    /// <summary>Maps the shape's space to that of a gradient or texture.</summary>
    public Matrix2D FillTransform { get; set; } = Matrix2D.identity;

    /// <summary>Half the line's width.</summary>
    public float HalfThickness { get; set; }

    /// <summary>Lengths of dashes and gaps in turn, a dash first; null or empty for a solid line.</summary>
    public float[]? Pattern { get; set; }

    /// <summary>How far into the pattern the path starts.</summary>
    public float PatternOffset { get; set; }

    /// <summary>The longest tip of a corner, in half thicknesses, before it is bevelled; below 1 there is no limit.</summary>
    public float TippedCornerLimit { get; set; }
}
