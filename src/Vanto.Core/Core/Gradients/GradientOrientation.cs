namespace VantoUtils;

/// <summary>The way a <see cref="Gradient"/> runs: from left to right, or from top to bottom.</summary>
public enum GradientOrientation
{
    Horizontal,
    Vertical,
}
