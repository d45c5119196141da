/*
 * Draws the window and writes each control's value straight back to the tool, which owns the
 * settings and the window's place. The tool calls Draw from its OnGui while the window is visible.
 */
using VantoDebug;

namespace VantoStore.Dev;

/// <summary>The small window by which a <see cref="StoreLocalizationViewController"/> is worked without keys.</summary>
internal sealed class ViewGalleryWindow(StoreLocalizationViewController tool)
{
    private static readonly GuiSize s_MinHeight = new(MinHeight: 50f);

    private Vector2 m_Scroller;
    private Action<int>? m_DrawContent;

    public void Draw()
    {
        Gui.Scale = DevUI.Instance.Scale;
        // The missing delegate marks the first draw: only then is the starting place set, so a
        // window that was moved stays put.
        if (m_DrawContent is null) (m_DrawContent, tool.WindowRect) = (DrawContent, new(0f, 0f, 350f, 315f));
        // The tool tests touches against this rectangle, so it has to follow the window.
        tool.WindowRect = Gui.Window(tool.GetHashCode(), tool.WindowRect, m_DrawContent);
    }

    private void DrawContent(int id)
    {
        using (GuiLayout.ScrollView(ref m_Scroller))
        {
            tool.RestartCycleFromBeginning =
                GuiLayout.Toggle(tool.RestartCycleFromBeginning, "Restart Cycle From First Screen", size: s_MinHeight);
            tool.IncludeAllLanguages = GuiLayout.Toggle(tool.IncludeAllLanguages, "Include All languages", size: s_MinHeight);

            // A capturing cycle shows each view for 0.1 seconds and ignores this slider.
            Gui.Enabled = !tool.IsCapturingScreens;
            using (GuiLayout.Row())
            {
                GuiLayout.Label($"Cycle Time: {tool.NonCaptureCycleTime:0.#}s", size: s_MinHeight);
                tool.NonCaptureCycleTime = GuiLayout.Slider(tool.NonCaptureCycleTime, 0.1f, 5f, s_MinHeight);
            }

            Gui.Enabled = true;
            // Starting a cycle also hides this window until the cycle ends.
            if (GuiLayout.Button("Start Cycling Through Screens", size: s_MinHeight)) tool.StartWindowCycle();
            using (GuiLayout.Row())
            {
                if (GuiLayout.Button("<", size: s_MinHeight)) tool.StartRoutine(tool.GoToPreviousView());
                if (GuiLayout.Button(">", size: s_MinHeight)) tool.StartRoutine(tool.GoToNextView());
            }
        }

        Gui.DragWindow();
    }
}
