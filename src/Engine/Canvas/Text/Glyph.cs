namespace Engine;

/// <summary>One character of a <see cref="GlyphFont"/>, in pixels from the pen on the baseline, y up.</summary>
/// <param name="Picture">The character in white, to be tinted.</param>
/// <param name="Box">What the whole picture covers.</param>
/// <param name="Advance">How far the pen moves on.</param>
public sealed record Glyph(Texture Picture, Rect Box, float Advance);
