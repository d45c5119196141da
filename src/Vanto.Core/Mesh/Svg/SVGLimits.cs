namespace VantoVectorGraphics;

/// <summary>What a document may ask for. No drawing comes near these; a few lines of hostile text would otherwise ask for years.</summary>
internal static class SVGLimits
{
    /// <summary>Levels of elements within elements, and of patterns within patterns.</summary>
    public const int Depth = 128;

    /// <summary>Nodes that references, clips and patterns may add to those written out.</summary>
    public const int RepeatedNodes = 30_000;

    /// <summary>Curves that references, clips and patterns may add to those written out.</summary>
    public const int RepeatedCurves = 200_000;

    /// <summary>Tiles of one pattern over one shape.</summary>
    public const int PatternTiles = 5000;

    /// <summary>Dashes of all strokes together.</summary>
    public const int Dashes = 10_000;

    /// <summary>Characters of a style value or a class list, which are read again for every shape that inherits them.</summary>
    public const int StyleLength = 500;

    /// <summary>Selectors times declarations of one style rule.</summary>
    public const int RuleSize = 10_000;

    /// <summary>Pixels of all images of a document together.</summary>
    public const int ImagePixels = 24 << 20;

    /// <summary>Size of one downloaded image.</summary>
    public const int DownloadBytes = 8 << 20;

    /// <summary>Time for all downloads of a document together, since they block the reading thread.</summary>
    public static TimeSpan DownloadTime => TimeSpan.FromSeconds(0.8);
}
