namespace Engine;

/// <summary>A control, gap or group in a layout. Widths are settled first, as the height of a wrapped text follows from them.</summary>
internal sealed class GuiBox
{
    /// <summary>So much more than a control's share that a flexible space leaves it next to nothing.</summary>
    private const float FlexibleStretch = 1e5f;

    private const float NarrowestWrap = 60f;
    private const float SmallestScrollView = 32f;

    private readonly List<GuiBox> m_Children = [];

    private Form m_Form;
    private string m_Text = "";
    private GuiText? m_Unwrapped;
    private GuiStyle? m_Style;
    private GuiSize m_Asked;
    private int m_ChildrenRead;
    private Vector2 m_Corner, m_Size, m_ContentSize;

    // On the axis that is being settled, without the margins.
    private float m_Min, m_Wanted, m_Max, m_Stretch, m_ContentMin, m_ContentWanted;

    public enum Form { Control, Space, FlexibleSpace, Row, Column, Scroll }

    /// <summary>From the origin of the innermost area or scroll view.</summary>
    public Rect Rect => new(m_Corner, m_Size);

    public bool IsPlaced { get; private set; }

    /// <summary>The room that an area is given.</summary>
    public Vector2 AreaSize { get; set; }

    /// <summary>Whether an area takes more than that if its content needs it.</summary>
    public bool Grows { get; set; }

    /// <summary>A scroll view's size without its bars.</summary>
    public Vector2 ViewSize { get; private set; }

    /// <summary>How far a scroll view can scroll.</summary>
    public Vector2 Overflow => Vector2.Max(m_ContentSize - ViewSize, default);

    private int Along => m_Form == Form.Row ? 0 : 1;

    public void Reset(Form form, string text, GuiStyle? style, GuiSize asked)
    {
        // A long console asks for the same texts in the same order in every pass, and is spared the look-up.
        if (form == Form.Control && style is not null) m_Unwrapped = GuiTexts.Current.Of(text, style, known: m_Unwrapped);
        m_Form = form;
        m_Text = text;
        m_Style = style;
        m_Asked = asked;
        m_ChildrenRead = 0;
        m_Corner = m_Size = m_ContentSize = ViewSize = default;
        IsPlaced = false;
        m_Children.Clear();
    }

    public void AddChild(GuiBox child) => m_Children.Add(child);

    public GuiBox? ReadChild(Form form) =>
        m_ChildrenRead < m_Children.Count && m_Children[m_ChildrenRead].m_Form == form ? m_Children[m_ChildrenRead++] : null;

    public void Arrange(Vector2 size, bool grows)
    {
        for (var axis = 0; axis < 2; axis++)
        {
            Measure(axis, isAlongParent: false);
            Place(axis, 0f, grows ? MathF.Max(size[axis], m_Min) : size[axis]);
        }
    }

    private static float Before(Insets? insets, int axis) => (axis == 0 ? insets?.Left : insets?.Top) ?? 0f;

    private static float Both(Insets? insets, int axis) => (axis == 0 ? insets?.Horizontal : insets?.Vertical) ?? 0f;

    private void Measure(int axis, bool isAlongParent)
    {
        m_Min = m_Wanted = m_Stretch = 0f;
        m_Max = float.MaxValue;
        switch (m_Form)
        {
            case Form.Space or Form.FlexibleSpace when !isAlongParent: return;
            case Form.Space: break;
            case Form.FlexibleSpace: m_Stretch = FlexibleStretch; break;
            case Form.Control: MeasureText(axis); break;
            default: MeasureChildren(axis); break;
        }

        var (exact, least, most, styled) = axis == 0
            ? (m_Asked.Width, m_Asked.MinWidth, m_Asked.MaxWidth, m_Style?.FixedWidth ?? 0f)
            : (m_Asked.Height, m_Asked.MinHeight, m_Asked.MaxHeight, m_Style?.FixedHeight ?? 0f);
        if (exact <= 0f) exact = styled;
        if (exact > 0f) (least, most) = (exact, exact);
        if (most > 0f) m_Max = most;
        if (exact > 0f) m_Stretch = 0f;
        m_Min = MathF.Min(MathF.Max(m_Min, least), m_Max);
        m_Wanted = Maths.Clamp(m_Wanted, m_Min, m_Max);
    }

    private void MeasureText(int axis)
    {
        var (style, text) = (m_Style!, m_Unwrapped!);
        var room = m_Size.X - style.Padding.Horizontal;
        if (axis == 1 && style.Wraps && room < text.Size.X) text = GuiTexts.Current.Of(m_Text, style, room);
        m_Wanted = text.Size[axis] + Both(style.Padding, axis);
        m_Min = axis == 0 && style.Wraps ? MathF.Min(m_Wanted, NarrowestWrap) : m_Wanted;
        m_Stretch = axis == 0 ? 1f : 0f;
    }

    private void MeasureChildren(int axis)
    {
        foreach (var child in m_Children)
        {
            child.Measure(axis, axis == Along);
            var margins = Both(child.m_Style?.Margin, axis);
            m_Min = axis == Along ? m_Min + child.m_Min + margins : MathF.Max(m_Min, child.m_Min + margins);
            m_Wanted = axis == Along ? m_Wanted + child.m_Wanted + margins : MathF.Max(m_Wanted, child.m_Wanted + margins);
            if (child.m_Stretch > 0f) m_Stretch = 1f;
        }

        (m_ContentMin, m_ContentWanted) = (m_Min, m_Wanted);
        m_Min += Both(m_Style?.Padding, axis);
        m_Wanted += Both(m_Style?.Padding, axis);
        if (m_Form == Form.Scroll) (m_Min, m_Stretch) = (SmallestScrollView, 1f);
    }

    private void Place(int axis, float start, float length)
    {
        m_Corner[axis] = start;
        m_Size[axis] = length;
        IsPlaced = true;
        if (m_Form == Form.Scroll) (start, length) = (0f, PlaceView(axis, length));
        if (m_Children.Count == 0) return;

        start += Before(m_Style?.Padding, axis);
        length -= Both(m_Style?.Padding, axis);
        if (axis == Along) PlaceInTurn(axis, start, length);
        else PlaceAbreast(axis, start, length);
    }

    /// <summary>The upright bar always has its room, since widths are settled before anybody knows if it is needed.</summary>
    /// <returns>The length of the content.</returns>
    private float PlaceView(int axis, float length)
    {
        var view = ViewSize;
        view[axis] = MathF.Max(axis == 0 || Overflow.X > 0f ? length - GuiScrolling.BarWidth : length, 0f);
        ViewSize = view;
        return m_ContentSize[axis] = MathF.Max(view[axis], m_ContentMin);
    }

    /// <summary>In a column what stretches is as wide as the column; in a row what does not is centred.</summary>
    private void PlaceAbreast(int axis, float start, float length)
    {
        foreach (var child in m_Children)
        {
            var room = length - Both(child.m_Style?.Margin, axis);
            var taken = Maths.Clamp(room, child.m_Min, child.m_Stretch > 0f ? child.m_Max : child.m_Wanted);
            var lead = axis == 1 && child.m_Form == Form.Control ? MathF.Max(room - taken, 0f) / 2f : 0f;
            child.Place(axis, start + lead + Before(child.m_Style?.Margin, axis), taken);
        }
    }

    /// <summary>All get their least, then what they want by equal shares, and those that stretch divide the rest.</summary>
    private void PlaceInTurn(int axis, float start, float length)
    {
        var granted = m_ContentWanted > m_ContentMin ? Maths.InverseLerp(m_ContentMin, m_ContentWanted, length) : 1f;
        var (spare, stretches) = (MathF.Max(length - m_ContentWanted, 0f), 0f);
        foreach (var child in m_Children) stretches += child.m_Stretch;
        foreach (var child in m_Children)
        {
            var taken = Maths.Lerp(child.m_Min, child.m_Wanted, granted);
            if (child.m_Stretch > 0f) taken = MathF.Min(taken + spare * child.m_Stretch / stretches, child.m_Max);
            child.Place(axis, start + Before(child.m_Style?.Margin, axis), taken);
            start += taken + Both(child.m_Style?.Margin, axis);
        }
    }
}
