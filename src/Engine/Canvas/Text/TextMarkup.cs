using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>Splits a rich text at its tags for bold, colour and size. What is not one of these stays text.</summary>
internal static class TextMarkup
{
    /// <summary>An invisible character that keeps the "&lt;" before it from opening a tag.</summary>
    public const char Shield = '\u2060';

    private const int LongestTag = 20;
    private const float LargestSize = 1000f;

    public static List<Run> Parse(string text)
    {
        var (runs, pending, open) = (new List<Run>(), new StringBuilder(), new OpenTags());
        var look = open.Look;
        for (var i = 0; i < text.Length; i++)
        {
            var ahead = text.AsSpan(i, Math.Min(LongestTag, text.Length - i));
            if (ahead[0] == '<' && ahead.IndexOf('>') is > 0 and var end && open.TryApply(ahead[1..end]))
            {
                Flush();
                (look, i) = (open.Look, i + end);
                continue;
            }

            pending.Append(ahead[0]);
            if (ahead is ['<', Shield, ..]) i++;
        }

        Flush();
        return runs;

        void Flush()
        {
            if (pending.Length > 0) runs.Add(look with { Text = pending.ToString() });
            pending.Clear();
        }
    }

    /// <summary>A stretch of one look; what no tag has set is none.</summary>
    internal readonly record struct Run(string Text, bool IsBold = false, Rgba? Color = null, float? Size = null);

    /// <summary>Each sort of tag nests by itself, so that a translation whose tags cross or dangle still reads well.</summary>
    private sealed class OpenTags
    {
        private const StringComparison AnyCase = StringComparison.OrdinalIgnoreCase;

        private readonly Stack<Rgba> m_Colors = [];
        private readonly Stack<float> m_Sizes = [];
        private int m_Bolds;

        public Run Look => new("", m_Bolds > 0, m_Colors.Count > 0 ? m_Colors.Peek() : null, m_Sizes.Count > 0 ? m_Sizes.Peek() : null);

        public bool TryApply(ReadOnlySpan<char> tag)
        {
            if (tag.Equals("b", AnyCase)) m_Bolds++;
            else if (tag.Equals("/b", AnyCase)) m_Bolds = Math.Max(m_Bolds - 1, 0);
            else if (tag.StartsWith("color=", AnyCase) && Rgba.TryParse(tag[6..], out var color)) m_Colors.Push(color);
            else if (tag.Equals("/color", AnyCase)) m_Colors.TryPop(out _);
            else if (tag.StartsWith("size=", AnyCase) && TryParseSize(tag[5..], out var size)) m_Sizes.Push(size);
            else if (tag.Equals("/size", AnyCase)) m_Sizes.TryPop(out _);
            else return false;
            return true;
        }

        private static bool TryParseSize(ReadOnlySpan<char> text, out float size) =>
            float.TryParse(text, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out size) && size is > 0f and <= LargestSize;
    }
}
