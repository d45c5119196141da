namespace VantoVectorGraphics;

/// <summary>The paint of an area or a line.</summary>
public interface IFill
{
    /// <summary>What counts as inside where outlines cross or nest.</summary>
    FillMode Mode { get; set; }

    /// <summary>How much the paint covers, from 0 to 1.</summary>
    float Opacity { get; set; }
}

/// <summary>What counts as inside where outlines cross or nest.</summary>
public enum FillMode
{
    /// <summary>Whatever the outlines wind around, opposite directions cancelling.</summary>
    NonZero,

    /// <summary>Whatever lies within an odd number of outlines.</summary>
    OddEven,
}

/// <summary>What a gradient or texture shows beyond its ends.</summary>
public enum AddressMode
{
    /// <summary>It starts over.</summary>
    Wrap,

    /// <summary>Its edge goes on.</summary>
    Clamp,

    /// <summary>It runs back and forth.</summary>
    Mirror,
}
