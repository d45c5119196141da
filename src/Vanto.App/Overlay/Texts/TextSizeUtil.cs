namespace VantoStore;

/// <summary>Measures texts as a text element would lay them out, in its units.</summary>
public static class TextSizeUtil
{
    /// <summary>The height of all lines that some words take within bounds.</summary>
    public static float GetTextHeight(string rawText, CanvasText text, Vector2 textMaxBounds) =>
        text.LayOut(rawText, textMaxBounds).Sum(line => line.Height);

    /// <summary>The width of the last line that some words take within bounds.</summary>
    public static float GetTextWidth(string rawText, CanvasText text, Vector2 textMaxBounds) =>
        text.LayOut(rawText, textMaxBounds) is [.., var last] ? last.Width : 0f;

    /// <summary>The width of the last line of the element's own words within bounds.</summary>
    public static float GetTextWidth(CanvasText text, Vector2 textMaxBounds) => GetTextWidth(text.Text, text, textMaxBounds);

    /// <summary>The width of the element's last line if it had another width.</summary>
    public static float GetTextWidth(CanvasText text, float maxWidth) => GetTextWidth(text, text.Area.Size with { X = maxWidth });

    /// <summary>The width of the element's last line.</summary>
    public static float GetTextWidth(CanvasText text) => GetTextWidth(text, text.Area.Size);
}
