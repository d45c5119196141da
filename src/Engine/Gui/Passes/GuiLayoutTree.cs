namespace Engine;

/// <summary>The boxes that a layout pass builds and places, and that the pass after it reads back in the same order.</summary>
internal sealed class GuiLayoutTree
{
    private readonly List<GuiBox> m_Pool = [];
    private readonly List<GuiBox> m_Areas = [];
    private readonly Stack<GuiBox> m_Outer = [];
    private readonly GuiBox m_Screen = new();

    /// <summary>Stands in for a box that the layout pass did not make: it has no room and no children.</summary>
    private readonly GuiBox m_Missing = new();

    private GuiBox m_Group;
    private bool m_Measures;
    private int m_Used;
    private int m_AreasRead;

    public GuiLayoutTree() => m_Group = m_Screen;

    public Rect LastRect { get; private set; }

    public void BeginPass(bool measures)
    {
        m_Measures = measures;
        m_Group = m_Screen;
        m_AreasRead = 0;
        m_Outer.Clear();
        if (!measures) return;

        m_Used = 0;
        m_Areas.Clear();
        m_Screen.Reset(GuiBox.Form.Column, "", null, default);
    }

    /// <summary>Places all that was measured; what was in no area fills the screen.</summary>
    public void EndPass(Vector2 screen)
    {
        if (!m_Measures || m_Used == 0) return;
        m_Screen.Arrange(screen, grows: false);
        foreach (var area in m_Areas) area.Arrange(area.AreaSize, area.Grows);
    }

    public Rect Add(GuiBox.Form form, string text, GuiStyle? style, GuiSize size) => LastRect = Next(form, text, style, size).Rect;

    public GuiBox Begin(GuiBox.Form form, GuiStyle? style, GuiSize size) => Open(Next(form, "", style, size));

    public GuiBox BeginArea(Vector2 size, GuiStyle? style, bool grows)
    {
        if (!m_Measures) return Open(m_AreasRead < m_Areas.Count ? m_Areas[m_AreasRead++] : m_Missing);

        var area = Make(GuiBox.Form.Column, "", style, default);
        (area.AreaSize, area.Grows) = (size, grows);
        m_Areas.Add(area);
        return Open(area);
    }

    public GuiBox End()
    {
        var ended = m_Group;
        m_Group = m_Outer.Pop();
        LastRect = ended.Rect;
        return ended;
    }

    private GuiBox Open(GuiBox group)
    {
        m_Outer.Push(m_Group);
        return m_Group = group;
    }

    private GuiBox Next(GuiBox.Form form, string text, GuiStyle? style, GuiSize size)
    {
        if (!m_Measures) return m_Group.ReadChild(form) ?? m_Missing;
        var box = Make(form, text, style, size);
        m_Group.AddChild(box);
        return box;
    }

    private GuiBox Make(GuiBox.Form form, string text, GuiStyle? style, GuiSize size)
    {
        if (m_Used == m_Pool.Count) m_Pool.Add(new());
        var box = m_Pool[m_Used++];
        box.Reset(form, text, style, size);
        return box;
    }
}
