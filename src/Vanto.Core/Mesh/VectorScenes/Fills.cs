namespace VantoVectorGraphics;

/// <summary>What all kinds of paint share.</summary>
public abstract class FillBase : IFill
{
    public FillMode Mode { get; set; }

    public float Opacity { get; set; } = 1f;
}

/// <summary>One flat colour.</summary>
public sealed class SolidFill : FillBase
{
    /// <summary>The colour.</summary>
    public Rgba Color { get; set; }
}

/// <summary>Colours that blend into each other.</summary>
public sealed class GradientFill : FillBase
{
    /// <summary>Whether the colours run along a line or outwards.</summary>
    public GradientFillType Type { get; set; }

    /// <summary>The colours, in the order of their positions.</summary>
    public GradientStop[] Stops { get; set; } = [];

    /// <summary>What shows beyond the first and the last stop.</summary>
    public AddressMode Addressing { get; set; }

    /// <summary>Where a radial gradient starts.</summary>
    public Vector2 RadialFocus { get; set; }
}

/// <summary>A picture as paint.</summary>
public sealed class TextureFill : FillBase
{
    /// <summary>The picture.</summary>
    public Texture? Texture { get; set; }

    /// <summary>What shows beyond the picture's edges.</summary>
    public AddressMode Addressing { get; set; }
}

/// <summary>A tile of vector art, repeated.</summary>
public sealed class PatternFill : FillBase
{
    /// <summary>What the tile shows.</summary>
    public SceneNode? Pattern { get; set; }

    /// <summary>The tile.</summary>
    public Rect Rect { get; set; }
}

/// <summary>A colour and its position along a gradient, from 0 to 1.</summary>
public record struct GradientStop(Rgba Color, float StopPercentage);

/// <summary>How the colours of a gradient are laid out.</summary>
public enum GradientFillType
{
    /// <summary>Along a line.</summary>
    Linear,

    /// <summary>Outwards from a focus.</summary>
    Radial,
}
