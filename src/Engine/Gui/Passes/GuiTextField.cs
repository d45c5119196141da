/*
 * Draws text fields and edits the one that has the focus, with a single editor shared by all of
 * them. A press in Draw focuses a field and places the caret; later passes feed it the typed
 * strokes and return the changed text. A field has the focus only while its id matches and Typing
 * names this object as owner. EndFrame must run after the frame's passes, to drop the focus of a
 * field that was not drawn.
 */
namespace Engine;

/// <summary>Text fields. One at most has the keyboard: from a press on it to a press elsewhere, or until it is not drawn.</summary>
internal sealed class GuiTextField
{
    private readonly TextEditor m_Editor = new();
    private int m_FocusId;
    private bool m_WasDrawn;
    private float m_Shift;

    public string Draw(GuiPass pass, Rect rect, string text, GuiStyle style)
    {
        var id = pass.NextId(GuiControlKind.Field);
        var inner = rect with { X = rect.X + style.Padding.Left, Width = rect.Width - style.Padding.Horizontal };
        if (pass.Follow(id, rect, keepsDrags: true) is (GuiEventType.Press or GuiEventType.Drag) and var happened)
        {
            // Focus comes first, since PlaceAt measures the text that the editor holds.
            if (happened == GuiEventType.Press) Focus(id, text);
            m_Editor.MoveTo(PlaceAt(pass.Pointer.X - inner.X + m_Shift, style), selects: happened == GuiEventType.Drag);
        }

        if (id != m_FocusId || Typing.Owner != this || !pass.Enabled)
        {
            pass.Paint(rect, text, style);
            return text;
        }

        // The caller's text replaces the editor's in each pass, so an edit lasts only if the
        // caller hands back what was returned.
        m_Editor.Text = text;
        while (Typing.TryTake(this, out var stroke))
        {
            if (!m_Editor.Apply(stroke)) Typing.End(this);
        }

        m_WasDrawn = true;
        if (pass.Type == GuiEventType.Repaint) PaintFocused(pass, rect, inner, style);
        return m_Editor.Text;
    }

    public void DropFocus() => Typing.End(this);

    public void EndFrame()
    {
        // Only a focused and enabled field sets the mark, so disabling it ends the typing too.
        if (!m_WasDrawn) DropFocus();
        m_WasDrawn = false;
    }

    private void Focus(int id, string text)
    {
        if (m_FocusId != id) m_Shift = 0f;
        (m_FocusId, m_Editor.Text) = (id, text);
        Typing.Begin(this);
    }

    private void PaintFocused(GuiPass pass, Rect rect, Rect inner, GuiStyle style)
    {
        var caret = WidthUpTo(m_Editor.Caret, style);
        // Scrolls just enough to show the caret: with a width of 100 and a caret at 130, a shift
        // of 0 becomes 30.
        m_Shift = MathF.Max(Maths.Clamp(m_Shift, caret - inner.Width, caret), 0f);
        var line = new Rect(inner.X - m_Shift, rect.Y + style.Padding.Top, inner.Width, rect.Height - style.Padding.Vertical);
        var from = MathF.Max(line.X + WidthUpTo(m_Editor.Selection.Start, style), inner.X);
        var to = MathF.Min(line.X + WidthUpTo(m_Editor.Selection.End, style), inner.XMax);

        pass.Fill(rect, style.Background, pass.Skin.Thumb.ActiveBackground);
        pass.Fill(line with { X = from, Width = to - from }, pass.Skin.Thumb.ActiveBackground);
        pass.PaintText(line, m_Editor.Text, style, new(0f, 0.5f), inner);
        pass.Fill(line with { X = line.X + caret, Width = 1f }, style.TextColor);
    }

    /// <summary>Measured with a letter after it, as blanks at the end of a text have no width.</summary>
    private float WidthUpTo(int place, GuiStyle style) =>
        GuiTexts.Current.Of($"{m_Editor.Text.AsSpan(0, place)}|", style).Size.X - GuiTexts.Current.Of("|", style).Size.X;

    /// <summary>
    /// Halves the range to find the gap nearest to x, relying on widths that grow with the place.
    /// With letters 10 wide, 14 gives place 1 and 16 gives place 2.
    /// </summary>
    private int PlaceAt(float x, GuiStyle style)
    {
        var (low, high) = (0, m_Editor.Text.Length);
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (WidthUpTo(middle, style) + WidthUpTo(middle + 1, style) < 2f * x) low = middle + 1;
            else high = middle;
        }

        return low;
    }
}
