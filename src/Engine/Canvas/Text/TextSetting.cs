using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using System.Threading;
using SkiaSharp;
using Topten.RichTextKit;

namespace Engine;

/// <summary>A text that is shaped and broken into lines, in canvas units, and can be painted at any density.</summary>
/// <remarks>The only class that knows the typesetting library.</remarks>
internal sealed class TextSetting
{
    /// <summary>Keeps a text from wrapping in a rectangle that was sized from its own width and then rounded.</summary>
    private const float Slack = 0.05f;

    /// <summary>From here on lie the scripts that may break between any two letters.</summary>
    private const int FirstIdeograph = 0x2E80;

    /// <summary>What is longer is an address or a code, and is better cut than left to overflow.</summary>
    private const int LongestWord = 24;

    private static readonly TextPaintOptions s_Painting = new() { Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };

    private readonly TextBlock m_Block = new() { FontMapper = new ChosenFaces(), EllipsisEnabled = false };
    private readonly float m_Left;

    /// <param name="request">The text and its look.</param>
    /// <param name="size">The font size; sizes in tags keep their ratio to the one in the request.</param>
    /// <param name="width">Where lines wrap; infinite for nowhere.</param>
    public TextSetting(in TextRequest request, float size, float width)
    {
        FontSize = size;
        m_Block.MaxWidth = float.IsFinite(width) ? MathF.Max(width, 0f) + Slack : null;
        m_Block.Alignment = request.Centering switch { 0f => TextAlignment.Left, 1f => TextAlignment.Right, _ => TextAlignment.Center };
        lock (Gate)
        {
            var text = request.Text.ReplaceLineEndings("\n");
            foreach (var run in request.IsRich ? TextMarkup.Parse(text) : [new(text)]) Add(run, request);
            Lines = [.. m_Block.Lines.Select(line => new TextLine(m_Block.CodePointToCharacterIndex(line.Start), line.Width, line.Height))];
            Size = Lines.Length == 0 ? default : new(m_Block.MeasuredWidth, m_Block.MeasuredHeight);
            BreaksAWord = m_Block.Lines.Skip(1).Any(line => IsInWord(line.Start - 1) && IsInWord(line.Start));
            WidestWord = m_Block.Lines.Select(WidestWordOf).DefaultIfEmpty().Max();
        }

        m_Left = ((m_Block.MaxWidth ?? Size.X) - Size.X) * request.Centering;
    }

    /// <summary>The library shares its shapers between all texts, and the warm-up runs beside the game.</summary>
    public static Lock Gate { get; } = new();

    public float FontSize { get; }

    /// <summary>The largest font size of any run: nothing sticks out of <see cref="Size"/> by more than a part of it.</summary>
    public float LargestFontSize { get; private set; }

    public TextLine[] Lines { get; }

    /// <summary>The widest line by the height of all lines.</summary>
    public Vector2 Size { get; }

    /// <summary>The least width at which no word has to be cut.</summary>
    public float WidestWord { get; }

    private bool BreaksAWord { get; }

    /// <summary>The setting at the largest whole size in a range that fits a box without cutting a word, else at the smallest.</summary>
    public static TextSetting BestFit(in TextRequest request, int min, int max, Vector2 box, bool wraps)
    {
        var width = wraps ? box.X : float.PositiveInfinity;
        TextSetting? best = null;
        for (int low = min + 1, high = max, size = max; low <= high; size = (low + high) / 2)
        {
            var tried = new TextSetting(request, size, width);
            if (!tried.BreaksAWord && Vector2.LessThanOrEqualAll(tried.Size, box + new Vector2(Slack))) (best, low) = (tried, size + 1);
            else high = size - 1;
        }

        return best ?? new(request, min, width);
    }

    /// <summary>Sets and paints a little of everything, which loads the libraries and fonts and compiles the code.</summary>
    public static void Rehearse(string language, string letters)
    {
        var request = new TextRequest($"{letters} 1 <b><color=#102030>{letters} 2</color></b>", language, Centering: 0.5f);
        BestFit(request, 10, 12, new(30f, 60f), wraps: true).Paint(new(32, 32), default, 1f);
    }

    /// <summary>Whether any installed font has a character.</summary>
    public static bool CanWrite(char character)
    {
        if (!Rune.TryCreate(character, out var rune)) return false;
        lock (Gate) return FontChain.Of([], SystemFonts.Language, isBold: false).FaceOf(rune) is not null;
    }

    /// <summary>The line-high box without width before a character, from the upper left corner with y down.</summary>
    public Rect CaretAt(int place)
    {
        if (Lines.Length == 0) return new(0f, 0f, 0f, FontSize);
        lock (Gate)
        {
            var caret = m_Block.GetCaretInfo(new(Math.Min(m_Block.CharacterToCodePointIndex(place), m_Block.Length - 1)));
            var line = m_Block.Lines[Math.Max(caret.LineIndex, 0)];
            return new(caret.CaretXCoord - m_Left, line.YCoord, 0f, line.Height);
        }
    }

    /// <summary>The place between characters that is nearest to a point; beyond the end of a line, the last place in that line.</summary>
    public int PlaceNear(Vector2 point)
    {
        if (Lines.Length == 0) return 0;
        lock (Gate)
        {
            var hit = m_Block.HitTest(point.X + m_Left, point.Y);
            var last = m_Block.Lines[Math.Max(hit.ClosestLine, 0)].End - 1;
            return m_Block.CodePointToCharacterIndex(Math.Clamp(hit.ClosestCodePointIndex, 0, last));
        }
    }

    /// <summary>Paints into a clear texture, with the upper left corner of <see cref="Size"/> some pixels in from its own.</summary>
    public unsafe void Paint(Texture texture, Vector2 inset, float pixelsPerUnit)
    {
        var format = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        fixed (Rgba32* pixels = &MemoryMarshal.GetReference(texture.EditPixels()))
        {
            using var surface = SKSurface.Create(format, (nint)pixels, format.RowBytes);

            // Textures have their bottom row first.
            surface.Canvas.Translate(inset.X, texture.Height - inset.Y);
            surface.Canvas.Scale(pixelsPerUnit, -pixelsPerUnit);
            lock (Gate) m_Block.Paint(surface.Canvas, new(-m_Left, 0f), s_Painting);
        }
    }

    private bool IsInWord(int index) =>
        index >= 0 && index < m_Block.Length && m_Block.CodePoints[index] is < FirstIdeograph and var code
        && char.IsLetterOrDigit((char)code);

    private static float WidestWordOf(Topten.RichTextKit.TextLine line)
    {
        var (widest, width, letters) = (0f, 0f, 0);
        foreach (var run in line.Runs)
        {
            for (var i = run.Start; i < run.End; i++)
            {
                var advance = MathF.Abs(run.GetXCoordOfCodePointIndex(i + 1) - run.GetXCoordOfCodePointIndex(i));
                (width, letters) = run.CodePoints[i - run.Start] is > ' ' and < FirstIdeograph ? (width + advance, letters + 1) : (0f, 0);
                if (letters <= LongestWord) widest = MathF.Max(widest, width);
            }
        }

        return widest;
    }

    private void Add(TextMarkup.Run run, in TextRequest request)
    {
        var families = request.Font?.Families ?? SystemFonts.FriendlyFor(request.Language);
        var chain = FontChain.Of(families, request.Language, request.IsBold || run.IsBold);
        Rgba32 bytes = run.Color ?? request.Color;
        var color = new SKColor(bytes.R, bytes.G, bytes.B, bytes.A);
        var size = FontSize * (run.Size / request.Size ?? 1f);
        LargestFontSize = MathF.Max(LargestFontSize, size);

        FaceStyle? style = null;
        var (start, end) = (0, 0);
        foreach (var rune in run.Text.EnumerateRunes())
        {
            // Line breaks, joiners and accents stay with the letter before them; so does what no font has, to show as its empty box.
            var clings = Rune.GetUnicodeCategory(rune)
                is UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.NonSpacingMark;
            var face = (clings ? null : chain.FaceOf(rune)) ?? style?.Face ?? chain.FaceOf(new(' '));
            if (face is null) return;
            if (face != style?.Face)
            {
                if (style is not null) m_Block.AddText(run.Text.AsSpan(start..end), style);
                style = new(face) { FontSize = size, TextColor = color, LineHeight = request.LineSpacing };
                start = end;
            }

            end += rune.Utf16SequenceLength;
        }

        if (style is not null) m_Block.AddText(run.Text.AsSpan(start..end), style);
    }

    private sealed class FaceStyle(SKTypeface face) : Style
    {
        public SKTypeface Face => face;
    }

    private sealed class ChosenFaces : FontMapper
    {
        public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) => ((FaceStyle)style).Face;
    }
}
