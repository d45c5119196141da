/*
 * Draws the settings and holds the popups whose selections are the scale, the docking side and the
 * toast level of each message group. AddToastPopup has to run for a group before Draw meets it.
 * Draw makes the first drawing of each popup inside the scroll view, and DrawOpenLists the second,
 * once the view is closed.
 */
using static VantoDebug.DevUI;

namespace VantoDebug;

/// <summary>The page "Settings": the overlay's scale and side, the console's length, and which messages are toasts.</summary>
internal sealed class SettingsPage(DevUI overlay)
{
    /// <summary>The first stands for the screen's own scale.</summary>
    private static readonly float[] s_ScalePresets = [1f, 0.5f, 0.75f, 1f, 1.5f, 2f, 3f, 4f];

    private static readonly GuiSize s_Caption = new(Width: 200f);

    private Popup? m_ScalePopup;

    /// <summary>Made on first use: the overlay is part of every start, and few of them open it.</summary>
    public Popup ScalePopup =>
        m_ScalePopup ??= overlay.Styles.MakePopup(["Default", .. s_ScalePresets.Skip(1).Select(scale => Log.Format("{0:F1}x", scale))]);

    public Popup DockPopup { get; } = overlay.Styles.MakePopup(Enum.GetNames<WindowLocation>());

    /// <summary>In the order in which the groups were registered.</summary>
    public OrderedDictionary<ConsoleMessageGroup, Popup> ToastGroupPopups { get; } = [];

    /// <summary>
    /// Reads the field, not the property, so that asking for the scale does not make the popup.
    /// Entry 0, or no popup yet, gives the screen's scale; entry 5 gives 2.
    /// </summary>
    public float Scale => m_ScalePopup is { SelectedIndex: > 0 and var preset } ? s_ScalePresets[preset] : GetScreenScale();

    public void AddToastPopup(ConsoleMessageGroup group)
    {
        var popup = ToastGroupPopups[group] = overlay.Styles.MakePopup(Enum.GetNames<ConsoleMessageLevel>());
        // Set before the handler is attached, so the starting level is not reported as a change.
        // Index and level are cast into each other, which needs enum values that run from 0
        // without gaps.
        popup.SelectedIndex = (int)group.m_ToastLevel;
        popup.OnSelectionDidChange += (_, level) => overlay.SetToastLevel(group, (ConsoleMessageLevel)level);
    }

    public void Draw(DevUIPage page)
    {
        DrawChoice(page, "GUI Scale:", ScalePopup);
        using (GuiLayout.Row())
        {
            GuiLayout.Label($"Max Console Messages ({overlay.MaxConsoleMessages}):", size: s_Caption);
            // The slider works in fractions, so its value is rounded to a whole count between 10
            // and 5000.
            overlay.MaxConsoleMessages = Maths.RoundToInt(GuiLayout.Slider(overlay.MaxConsoleMessages, 10f, 5000f));
        }

        DrawChoice(page, "Window Docking:", DockPopup);

        using var box = GuiLayout.Column(Gui.Skin.Box);
        GuiLayout.Label("Show Toast Message Groups:");
        using var row = GuiLayout.Row();
        GuiLayout.Space(50f);
        using (GuiLayout.Column())
        {
            // The lookup throws for a group without a popup.
            foreach (var group in overlay.ConsoleMessageGroups) DrawChoice(page, group.m_Name ?? "", ToastGroupPopups[group]);
        }

        if (GuiLayout.Button("Erase\nSaved\nSettings", size: new(Width: 100f))) overlay.EraseConsoleMessageGroups();
    }

    /// <summary>
    /// Needs the same rectangle and scroll position as the first drawing, or the lists would open
    /// away from their buttons.
    /// </summary>
    public void DrawOpenLists(DevUIPage page)
    {
        ScalePopup.DrawOutsideContainer(page.LastRect, page.Scroller);
        DockPopup.DrawOutsideContainer(page.LastRect, page.Scroller);
        foreach (var popup in ToastGroupPopups.Values) popup.DrawOutsideContainer(page.LastRect, page.Scroller);
    }

    private static void DrawChoice(DevUIPage page, string caption, Popup popup)
    {
        using var row = GuiLayout.Row();
        GuiLayout.Label(caption, size: s_Caption);
        popup.DrawInLayout(page.LastRect, page.Scroller);
        GuiLayout.FlexibleSpace();
    }
}
