namespace Engine;

/// <summary>The texts that the GUI has used lately. Setting a text costs a hundred times more than finding it here.</summary>
internal sealed class GuiTexts
{
    private const int FramesBetweenSweeps = 120;

    private static readonly PerRun<GuiTexts> s_Current = new(() => new());

    private readonly Dictionary<GuiText.Key, GuiText> m_Texts = [];

    public static GuiTexts Current => s_Current.Value;

    /// <summary>A text in a style, wrapped at a width if the style wraps and the text needs it.</summary>
    public GuiText Of(string text, GuiStyle style, float width = float.MaxValue, GuiText? known = null)
    {
        var centering = style.Alignment.ToShares().X;
        var key = new GuiText.Key(text, style.FontSize, style.IsBold, style.IsRich, style.TextColor, centering, float.PositiveInfinity);
        var whole = Use(known is { IsDropped: false } && known.Identity == key ? known : Find(key));

        // Sums of widths come back a hair short.
        var wrapsAt = MathF.Max(MathF.Floor(width + 0.01f), 1f);
        return style.Wraps && wrapsAt < whole.Size.X ? Use(Find(key with { Width = wrapsAt })) : whole;
    }

    /// <summary>Now and then, forgets what was not used since the last time, and the pictures of what was not seen.</summary>
    public void Sweep()
    {
        if (FrameClock.Frame % FramesBetweenSweeps != 0) return;
        foreach (var (key, text) in m_Texts)
        {
            text.Age();
            if (text.IsDropped) m_Texts.Remove(key);
        }
    }

    private static GuiText Use(GuiText text)
    {
        text.WasUsed = true;
        return text;
    }

    private GuiText Find(in GuiText.Key key) => m_Texts.TryGetValue(key, out var text) ? text : m_Texts[key] = new(key);
}
