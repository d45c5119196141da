using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>A system font as single pictures, for code that sets its own letters. Each is painted on first use and never moves.</summary>
/// <param name="family">The font; what it lacks comes from the fallbacks.</param>
/// <param name="size">The size of the letters in pixels.</param>
public sealed class GlyphFont(string family, int size)
{
    private readonly Dictionary<char, Glyph?> m_Glyphs = [];

    private float? m_LineHeight;

    /// <summary>The pixels from one baseline to the next.</summary>
    public float LineHeight => m_LineHeight ??= WithFontFor(' ', static font => (float?)font.Spacing) ?? size;

    /// <summary>The glyph of a character; none if no installed font has one.</summary>
    public Glyph? GlyphOf(char character) => m_Glyphs.TryGetValue(character, out var glyph) ? glyph : Add(character);

    private static unsafe Glyph Paint(SKFont font, string letter)
    {
        var advance = font.MeasureText(letter, out var ink);
        var box = SKRectI.Ceiling(SKRect.Inflate(ink, 1f, 1f), outwards: true);
        var picture = new Texture(box.Width, box.Height) { IsPremultiplied = true };
        var format = new SKImageInfo(box.Width, box.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        fixed (Rgba32* pixels = picture.EditPixels())
        {
            using var surface = SKSurface.Create(format, (nint)pixels, format.RowBytes);
            using var white = new SKPaint { Color = SKColors.White };

            // Textures have their bottom row first.
            surface.Canvas.Scale(1f, -1f);
            surface.Canvas.DrawText(letter, -box.Left, -box.Bottom, SKTextAlign.Left, font, white);
        }

        return new(picture, new(box.Left, -box.Bottom, box.Width, box.Height), advance);
    }

    private Glyph? Add(char character) => m_Glyphs[character] = WithFontFor(character, font => Paint(font, $"{character}"));

    private T? WithFontFor<T>(char character, Func<SKFont, T> use)
    {
        if (char.IsSurrogate(character) || char.IsControl(character)) return default;
        lock (TextSetting.Gate)
        {
            if (FontChain.Of([family], SystemFonts.Language, isBold: false).FaceOf(new Rune(character)) is not { } face) return default;
            using var font = new SKFont(face, size);
            return use(font);
        }
    }
}
