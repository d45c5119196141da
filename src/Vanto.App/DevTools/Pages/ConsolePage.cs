/*
 * Draws the console's buttons above a scrolling list of the overlay's messages. Draw first looks
 * for a scroll by the user, then draws the export and view options, and last the messages, whose
 * lower end it follows while AutoScroll is on. The line styles it changes belong to OverlayStyles,
 * so wrapping and font size also affect toasts and the strip.
 */
using System.IO;

namespace VantoDebug;

/// <summary>The page "Console": the log, and the ways to get it off the device.</summary>
internal sealed class ConsolePage(DevUI overlay)
{
    public const string Name = "Console";

    private const string FileName = "exportedConsole.txt";
    private const int SmallestFont = 6, LargestFont = 30;

    private static readonly GuiSize s_Wide = new(Width: 130f);
    private static readonly GuiSize s_Narrow = new(MinWidth: 50f);

    private Vector2 m_Scroller;

    /// <summary>Whether the newest message is kept in view.</summary>
    public bool AutoScroll { get; set; } = true;

    public void Draw(DevUI.DevUIPage page)
    {
        // Asked before the scroll view can use up the event. The pointer is converted to the
        // overlay's GUI units, in which page.LastRect is kept.
        if (Gui.Event is GuiEventType.Drag or GuiEventType.Wheel && page.LastRect.Contains(Gui.ToScreen(Gui.PointerPosition) / Gui.Scale))
            AutoScroll = false;

        using (GuiLayout.Row())
        {
            GuiLayout.FlexibleSpace();
            DrawExports();
            DrawViewOptions();
        }

        using var box = GuiLayout.Column(Gui.Skin.Box);
        using var view = GuiLayout.ScrollView(ref m_Scroller);
        DrawMessages();
        // After the messages, LastRect is the last one drawn; its lower edge becomes the scroll
        // position for the next pass.
        if (Gui.Event == GuiEventType.Repaint && AutoScroll) m_Scroller = new(0f, GuiLayout.LastRect.YMax);
    }

    private void DrawExports()
    {
        if (GuiLayout.Button("System Info", size: s_Wide)) Log.Info(Json.SystemInfo.Default.GetFields());

        var reporter = BugReporter.Instance;
        // Both the export and the file button are off during an upload, and the caption below
        // reads the same flag.
        Gui.Enabled = !reporter.IsSendingBugReport;
        if (GuiLayout.Button(Gui.Enabled ? "Export" : "Exporting...", size: s_Wide)) reporter.SendBugReport();
        if (GuiLayout.Button("Write to file", size: s_Wide)) WriteToFile();
        Gui.Enabled = true;
    }

    private void DrawViewOptions()
    {
        // The error style speaks for all, since the loop below gives every style the same
        // wrapping. Font sizes move from their own values within 6 to 30, so differences are lost
        // at the limits: 28 and 30 are both 30 after two taps on "F+", and stay equal from then
        // on.
        var wraps = GuiLayout.Toggle(overlay.Styles.LineOf(LogType.Error).Wraps, "Wrap", size: s_Narrow);
        GuiLayout.Space(10f);
        var growth = GuiLayout.Button("f-", size: s_Narrow) ? -1 : 0;
        if (GuiLayout.Button("F+", size: s_Narrow)) growth++;
        foreach (var style in overlay.Styles.ConsoleLines)
            (style.Wraps, style.FontSize) = (wraps, Math.Clamp(style.FontSize + growth, SmallestFont, LargestFont));

        GuiLayout.Space(10f);
        AutoScroll = GuiLayout.Toggle(AutoScroll, "ˇ", size: s_Narrow);
        GuiLayout.Space(30f);
        if (GuiLayout.Button("Clear", size: s_Wide)) overlay.ClearConsole();
    }

    private void DrawMessages()
    {
        var target = overlay.DebugCameraTarget;
        foreach (var message in overlay.ConsoleMessages)
        {
            // Without the null check, messages that have no transform would match an empty target
            // and all look followed.
            var isFollowed = target is not null && DevUI.GetObjectTransform(message.Context) == target;
            if (GuiLayout.Toggle(isFollowed, message.Message, overlay.Styles.LineOf(message.LogType)) != isFollowed)
                overlay.DebugCameraTarget = isFollowed ? null : DevUI.GetObjectTransform(message.Context);
        }
    }

    private void WriteToFile()
    {
        var path = Path.Combine(AppFolders.Data, FileName);
        try
        {
            // Appends, so a second press writes the messages again below the first set. A file
            // error is logged and does not interrupt the drawing.
            File.AppendAllText(path, string.Concat(overlay.ConsoleMessages.Select(message => $"{message.Message}\n")));
            Log.Info($"Wrote console log to file {path}");
        }
        catch (Exception exception) when (exception is ArgumentException || exception.IsFileError())
        {
            Log.Error($"Could not write the console log to file {path}: {exception.Message}");
        }
    }
}
