namespace VantoVectorGraphics;

/// <summary>How outlines are stroked: the line (null for none), its two ends and its corners.</summary>
public record struct PathProperties(Stroke? Stroke, PathEnding Head, PathEnding Tail, PathCorner Corners);

/// <summary>The outer side of a stroke's corner.</summary>
public enum PathCorner
{
    /// <summary>Both edges run on until they meet.</summary>
    Tipped,

    /// <summary>An arc around the corner.</summary>
    Round,

    /// <summary>Cut straight across.</summary>
    Beveled,
}

/// <summary>The end of a stroke or dash.</summary>
public enum PathEnding
{
    /// <summary>Cut at the end point.</summary>
    Chop,

    /// <summary>Cut half a thickness beyond the end point.</summary>
    Square,

    /// <summary>A half circle around the end point.</summary>
    Round,
}
