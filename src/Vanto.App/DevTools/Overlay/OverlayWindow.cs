/*
 * Draws the overlay for the state that DevUI holds, and moves it on to the next one. A long hold
 * on the corner brings the button, a tap on that opens the window, and window and strip lead to
 * each other or close. Draw handles one GUI event per call: it sets the rectangles, then runs the
 * one method for the state. RestartHold belongs to the entry into a state, so that time from an
 * earlier hold does not count on.
 */
using static VantoDebug.DevUI;

namespace VantoDebug;

/// <summary>The overlay in each of its states: the invisible corner, the button in it, the window, and the strip.</summary>
internal sealed class OverlayWindow(DevUI overlay)
{
    /// <summary>Longer than a child rests a finger anywhere. Whoever has waited once is known to mean it.</summary>
    private const float FirstHoldSeconds = 20f;

    private const float LaterHoldSeconds = 0.75f;
    private const float ButtonSeconds = 3f;
    private const float StripLineSeconds = 15f;
    /// <summary>
    /// Room in GUI units kept for what stands beside the message lines or the page popup; a further
    /// button there needs a larger number.
    /// </summary>
    private const float StripButtonsWidth = 180f, WindowButtonsWidth = 220f, PageButtonsWidth = 160f;
    private const float NarrowestPopup = 90f;

    private Rect m_ButtonRect, m_WindowRect, m_WindowRectMinimized;
    private bool m_ButtonDownThisFrame;
    private float m_ButtonDownTime;
    private float m_RequiredButtonDownTime = FirstHoldSeconds;

    private OverlayStyles Styles => overlay.Styles;

    public void RestartHold(DevUIState entered)
    {
        (m_ButtonDownTime, m_ButtonDownThisFrame) = (0f, false);
        // Once the button has been reached, later holds take 0.75 instead of 20 seconds, for as
        // long as this object lives.
        if (entered == DevUIState.Button) m_RequiredButtonDownTime = LaterHoldSeconds;
    }

    /// <summary>
    /// Answers from the rectangles of the latest drawing. An open list counts too, as it may reach
    /// beyond the window; the hidden corner does not, so Draw leaves presses there to others.
    /// </summary>
    public bool Covers(Vector2 point) => overlay.State switch
    {
        DevUIState.Button => m_ButtonRect.Contains(point),
        DevUIState.Visible => m_WindowRect.Contains(point) || Popup.AnyOpenListCovers(point),
        DevUIState.Minimized => m_WindowRectMinimized.Contains(point),
        _ => false,
    };

    public void Draw()
    {
        // An eighth of the screen height in GUI units, within 48 to 200: 1080 pixels at scale 2
        // give 67.5, and 300 pixels at scale 1 give 37.5, raised to 48.
        var side = Maths.Clamp(Display.Height / Gui.Scale * 0.125f, 48f, 200f);
        m_ButtonRect = new(0f, 0f, side, side);
        m_WindowRect = GetBaseWindowRect(overlay.WindowDockLocation, Gui.Scale, overlay.IsFullScreen);
        switch (overlay.State)
        {
            case DevUIState.Hidden: CountHold(); break;
            case DevUIState.Button: DrawButton(); break;
            case DevUIState.Visible: DrawWindow(); break;
            case DevUIState.Minimized: DrawStrip(); break;
        }

        // Other components' windows lie underneath.
        if (Gui.Event is GuiEventType.Press or GuiEventType.Wheel && Covers(Gui.PointerPosition)) Gui.UseEvent();
    }

    private void CountHold()
    {
        // The hold may be reported in any pass of a frame, so the flag collects it until the
        // repaint, which alone adds the frame's time. A frame without a hold sets the time back to
        // zero.
        m_ButtonDownThisFrame |= Gui.Hold(m_ButtonRect);
        if (Gui.Event != GuiEventType.Repaint) return;

        m_ButtonDownTime = m_ButtonDownThisFrame ? m_ButtonDownTime + FrameClock.Delta : 0f;
        m_ButtonDownThisFrame = false;
        if (m_ButtonDownTime > m_RequiredButtonDownTime) overlay.State = DevUIState.Button;
    }

    private void DrawButton()
    {
        if (Gui.Button(m_ButtonRect, ":-)")) overlay.Show();
        if (overlay.StateTime > ButtonSeconds) overlay.Hide();
    }

    /// <summary>
    /// The page is drawn inside the clipped area, but its post-draw step and the popup's second
    /// drawing come after the area is closed, or their lists would be cut off at its edge. Invalid
    /// pages go last, when nothing in this pass needs their index any more.
    /// </summary>
    private void DrawWindow()
    {
        var pages = overlay.PageList;
        DevUIPage page;
        using (GuiLayout.Area(m_WindowRect, Styles.Skin.Box))
        {
            using (GuiLayout.Column(Styles.Skin.Box)) page = DrawHeader(pages);
            if (!page.IsInvalid) DrawInScrollView(page);
        }

        if (!page.IsInvalid) page.OnPostPageDraw?.Invoke(page);
        pages.Popup.DrawOutsideContainer(m_WindowRect);
        if (Gui.Event == GuiEventType.Repaint) pages.RemoveInvalid();
    }

    private DevUIPage DrawHeader(OverlayPages pages)
    {
        // In a narrow window the popup gives way, or "Close" would be out of reach.
        var buttons = overlay.CurrentPageIndex < pages.FirstRemovablePageIndex ? WindowButtonsWidth : WindowButtonsWidth + PageButtonsWidth;
        // With a removable page in a window 400 wide, 400 - 220 - 160 leaves 20, so the popup gets
        // its minimum of 90.
        var width = Maths.Clamp(m_WindowRect.Width - buttons, NarrowestPopup, OverlayPages.PopupWidth);
        pages.Popup.DrawRect = pages.Popup.DrawRect with { Width = width };

        using var row = GuiLayout.Row();
        var index = pages.Popup.DrawInLayout(m_WindowRect);
        // Fetched before "Remove" can change the list, so the caller still gets the page that the
        // index stood for.
        var page = pages.Pages[index];
        if (!page.IsInvalid && index >= pages.FirstRemovablePageIndex)
        {
            if (page.ContextGroup is null) DrawLookAt(GetObjectTransform(page.ContextObject));
            if (Button("Remove")) pages.RemovePage(index);
        }

        GuiLayout.FlexibleSpace();
        overlay.IsFullScreen = GuiLayout.Toggle(overlay.IsFullScreen, "Full", Styles.Button);
        if (Button("Minimize")) overlay.State = DevUIState.Minimized;
        if (Button("Close")) overlay.Hide();
        return page;
    }

    private void DrawLookAt(Transform? owner)
    {
        // Without a transform the button is drawn but takes no tap. Gui.Enabled applies to all
        // later controls, hence the reset.
        Gui.Enabled = owner is not null;
        if (Button("Look At")) overlay.DebugCameraTarget = owner;
        Gui.Enabled = true;
    }

    private void DrawInScrollView(DevUIPage page)
    {
        var scroller = page.Scroller;
        using (GuiLayout.ScrollView(ref scroller))
        {
            // Written back before the page draws, because its popups read page.Scroller to find
            // their place.
            page.Scroller = scroller;
            page.OnPageDraw?.Invoke(page);
        }

        // Shifted from the window's coordinates to the overlay's: a view at (8, 40) in a window at
        // (100, 50) is stored at (108, 90). Popups and the console's scroll check rely on this.
        if (Gui.Event == GuiEventType.Repaint) page.LastRect = new(GuiLayout.LastRect.Min + m_WindowRect.Min, GuiLayout.LastRect.Size);
    }

    private void DrawStrip()
    {
        var (line, box) = (Styles.LineOf(LogType.Error), Styles.Skin.Box);
        var rowHeight = line.HeightOf("X", 100f) + line.Margin.Vertical;
        // The taller of one button and two message lines: a button of 36 with its margin against
        // two rows of 20 gives 40, plus the box's padding.
        var height = MathF.Max(Styles.Button.FixedHeight + Styles.Button.Margin.Vertical, 2f * rowHeight) + box.Padding.Vertical;
        m_WindowRectMinimized = m_WindowRect with { Y = 0f, Height = height };

        using var area = GuiLayout.Area(m_WindowRectMinimized, box);
        using var row = GuiLayout.Row(size: new(MaxHeight: height));
        using (GuiLayout.Column())
        {
            // With fewer than two messages the count to skip is zero or negative, and Skip then
            // leaves nothing out.
            foreach (var message in overlay.ConsoleMessages.Skip(overlay.ConsoleMessages.Count - 2))
            {
                if (message.Age < StripLineSeconds)
                    Toasts.DrawLine(overlay, message, m_WindowRect.Width - StripButtonsWidth, StripLineSeconds);
            }
        }

        GuiLayout.FlexibleSpace();
        using var column = GuiLayout.Column();
        // Equal flexible spaces above and below keep the buttons in the middle of the strip's
        // height.
        GuiLayout.FlexibleSpace();
        using (GuiLayout.Row())
        {
            if (Button("Restore")) overlay.Show();
            if (Button("Close")) overlay.Hide();
        }

        GuiLayout.FlexibleSpace();
    }

    private bool Button(string text) => GuiLayout.Button(text, Styles.Button);
}
