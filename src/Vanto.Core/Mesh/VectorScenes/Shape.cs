namespace VantoVectorGraphics;

/// <summary>Outlines with a fill, a stroke or both.</summary>
public sealed class Shape
{
    /// <summary>The outlines.</summary>
    public BezierContour[] Contours { get; set; } = [];

    /// <summary>The paint of the inside; null leaves it empty.</summary>
    public IFill? Fill { get; set; }

    /// <summary>Maps the shape's space to that of a gradient or texture.</summary>
    public Matrix2D FillTransform { get; set; } = Matrix2D.identity;

    /// <summary>How the outlines are stroked.</summary>
    public PathProperties PathProps { get; set; }

    /// <summary>The producer's promise that every contour is convex, so that a fan can fill it.</summary>
    public bool IsConvex { get; set; }
}
