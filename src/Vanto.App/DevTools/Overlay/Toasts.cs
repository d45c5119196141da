namespace VantoDebug;

/// <summary>Draws the console messages that ask for attention, whether the overlay shows or not.</summary>
internal static class Toasts
{
    /// <summary>How long a toast stays.</summary>
    public const float Seconds = 10f;

    private const float FadeSeconds = 1.5f;
    private const int MostShown = 10;

    /// <returns>The plate under them, in GUI units; empty in a layout pass and without toasts.</returns>
    public static Rect Draw(DevUI overlay)
    {
        var toasts = overlay.ToastMessages;
        if (toasts.Count == 0) return default;

        var screen = Display.Size / Gui.Scale;
        var rect = Rect.Around(screen * new Vector2(0.5f, 0.75f), screen * new Vector2(0.5f, 0.25f));

        // With large letters ten lines are more than the area holds, and it is the newest that must not be cut off.
        var line = overlay.Styles.LineOf(LogType.Error);
        var room = rect.Height - Gui.Skin.Box.Padding.Vertical - Gui.Skin.Box.Margin.Vertical;
        var shown = Math.Clamp((int)(room / (line.SizeOf("X").Y + line.Margin.Vertical)), 1, MostShown);

        using var area = GuiLayout.Area(rect);
        using (GuiLayout.Column(Gui.Skin.Box))
        {
            for (var i = Math.Max(toasts.Count - shown, 0); i < toasts.Count; i++)
            {
                using var row = GuiLayout.Row();
                GuiLayout.FlexibleSpace();
                DrawLine(overlay, toasts[i], rect.Width - 20f, Seconds);
                GuiLayout.FlexibleSpace();
            }
        }

        return new(rect.Min + GuiLayout.LastRect.Min, GuiLayout.LastRect.Size);
    }

    /// <summary>The start of a message as one line that fades at the end of its time; a tap on it opens the console.</summary>
    public static void DrawLine(DevUI overlay, in DevUI.ConsoleMessage message, float maxWidth, float seconds)
    {
        var style = overlay.Styles.LineOf(message.LogType) with { Wraps = false };
        var color = Gui.Color;
        Gui.Color = color with { A = 1f - Maths.InverseLerp(seconds - FadeSeconds, seconds, message.Age) };
        var isTapped = GuiLayout.Button(Shortened(message.Message, style, maxWidth), style, new(MaxWidth: maxWidth));
        Gui.Color = color;
        if (!isTapped) return;

        overlay.ShowPage(ConsolePage.Name);
        overlay.Console.AutoScroll = true;
    }

    private static string Shortened(string message, GuiStyle style, float maxWidth)
    {
        var lineBreak = message.AsSpan().IndexOfAny('\r', '\n');
        var text = lineBreak < 0 ? message : message[..lineBreak];
        var width = style.SizeOf(text).X;
        if (width > maxWidth && Math.Max(4, Maths.RoundToInt(maxWidth / (width / text.Length))) is var fitting && fitting < text.Length)
            return $"{text.AsSpan(0, fitting - 3)}...";
        return lineBreak < 0 ? text : $"{text}...";
    }
}
