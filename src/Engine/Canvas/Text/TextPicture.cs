namespace Engine;

/// <summary>A text as pixels, painted when it is first really drawn and with one texel for each pixel that it covers.</summary>
internal sealed class TextPicture
{
    private const float LongestSide = 4096f;

    /// <summary>How far accents and tails may stick out of the lines, as a share of the font size.</summary>
    private const float Overhang = 0.3f;

    private static readonly TriangleMesh s_Quad = TriangleMesh.Quad(new(0f, -1f, 1f, 1f), Rgba32.White);

    private readonly Texture m_Texture = new() { IsPremultiplied = true };

    private TextSetting? m_Painted;
    private float m_Density;
    private float m_LastWanted;
    private float m_Margin;

    /// <summary>Draws a setting with its upper left corner at a point of the space that a placement leads from.</summary>
    public void Draw(TextSetting setting, Vector2 corner, in Affine placement, Rgba tint, in CanvasBranch branch)
    {
        var toPixels = Painter.ToPixels;
        var onScreen = toPixels * placement;
        var extent = MathF.Max(setting.Size.X, setting.Size.Y) + 2f * Overhang * setting.LargestFontSize;
        var wanted = MathF.Min(MathF.Max(onScreen.X.XY().Length(), onScreen.Y.XY().Length()), LongestSide / extent);
        if (!(wanted * extent >= 1f)) return;

        // A text that pops or pulses is stretched, within limits, and painted anew once it has come to rest.
        var ratio = wanted / m_Density;
        var hasSettled = wanted == m_LastWanted && MathF.Abs(ratio - 1f) > 1e-4f;
        if (setting != m_Painted || hasSettled || ratio is < 0.6f or > 1.25f) Paint(setting, wanted);
        m_LastWanted = wanted;

        var origin = (corner + new Vector2(-m_Margin, m_Margin) / m_Density).WithZ(0f);
        var quad = placement * Affine.From(origin, Quaternion.Identity, new(m_Texture.Width / m_Density, m_Texture.Height / m_Density, 1f));
        if (branch.SnapsToPixels && MathF.Abs(wanted / m_Density - 1f) <= 1e-4f)
        {
            var pixel = toPixels.Point(quad.Origin).XY();
            quad = quad with { Origin = quad.Origin + toPixels.Inverse.Vector((Vector2.Round(pixel) - pixel).WithZ(0f)) };
        }

        Painter.Draw(s_Quad, quad, texture: m_Texture, tint: tint, clip: branch.Clip);
    }

    public void Release() => m_Texture.Release();

    private void Paint(TextSetting setting, float density)
    {
        m_Painted = setting;
        m_Density = density;
        m_Margin = MathF.Ceiling(Overhang * setting.LargestFontSize * density) + 1f;
        var pixels = setting.Size * density + new Vector2(2f * m_Margin + 1f);
        m_Texture.Resize((int)pixels.X, (int)pixels.Y);
        setting.Paint(m_Texture, new(m_Margin), density);
    }
}
