namespace Engine;

/// <summary>The controls of <see cref="Gui"/>, placed by rows and columns. Groups last for a <c>using</c> block.</summary>
/// <remarks>Each pass has to make the calls of the layout pass before it; a control that was not laid out gets no room.</remarks>
public static class GuiLayout
{
    private static readonly GuiSize s_SliderSize = new(MinWidth: 60f, MinHeight: 22f);
    private static readonly GuiSize s_FieldSize = new(MinWidth: 160f);

    /// <summary>The rectangle of the control or group that was finished last; empty in the layout pass.</summary>
    public static Rect LastRect => Tree.LastRect;

    private static GuiLayoutTree Tree => GuiPass.Current.Layout;

    /// <summary>A column that fills a rectangle, clips to it, and is the origin of what it holds.</summary>
    public static GuiScope Area(Rect rect, GuiStyle? style = null)
    {
        Tree.BeginArea(rect.Size, style, grows: false);
        if (style is not null) Gui.Box(rect, "", style);
        return GuiScope.Enter(rect, rect.Min, rect.GetHashCode());
    }

    /// <summary>Controls side by side, on a plate if there is a style.</summary>
    public static GuiScope Row(GuiStyle? style = null, GuiSize size = default) => Group(GuiBox.Form.Row, style, size);

    /// <summary>Controls one below the other, on a plate if there is a style.</summary>
    public static GuiScope Column(GuiStyle? style = null, GuiSize size = default) => Group(GuiBox.Form.Column, style, size);

    /// <summary>A column that takes the room there is and scrolls by drag, wheel and bars; the caller keeps the position.</summary>
    public static GuiScope ScrollView(ref Vector2 position, GuiSize size = default) =>
        GuiScrolling.Begin(Tree.Begin(GuiBox.Form.Scroll, null, size), ref position);

    /// <summary>A gap along the group.</summary>
    public static void Space(float length) => Tree.Add(GuiBox.Form.Space, "", null, new(Width: length, Height: length));

    /// <summary>A gap that takes what room the group has left.</summary>
    public static void FlexibleSpace() => Tree.Add(GuiBox.Form.FlexibleSpace, "", null, default);

    /// <summary>Room for a text in a style, for a control that the caller draws; empty in the layout pass.</summary>
    public static Rect Reserve(string text, GuiStyle style, GuiSize size = default) => Tree.Add(GuiBox.Form.Control, text, style, size);

    /// <inheritdoc cref="Gui.Label"/>
    public static void Label(string text, GuiStyle? style = null, GuiSize size = default) =>
        Gui.Label(Reserve(text, style ??= Gui.Skin.Label, size), text, style);

    /// <inheritdoc cref="Gui.Button"/>
    public static bool Button(string text, GuiStyle? style = null, GuiSize size = default) =>
        Gui.Button(Reserve(text, style ??= Gui.Skin.Button, size), text, style);

    /// <inheritdoc cref="Gui.Toggle"/>
    public static bool Toggle(bool isOn, string text, GuiStyle? style = null, GuiSize size = default) =>
        Gui.Toggle(Reserve(text, style ??= Gui.Skin.Toggle, size), isOn, text, style);

    /// <inheritdoc cref="Gui.Slider"/>
    public static float Slider(float value, float left, float right, GuiSize? size = null) =>
        Gui.Slider(Reserve("", Gui.Skin.Label, size ?? s_SliderSize), value, left, right);

    /// <inheritdoc cref="Gui.TextField"/>
    public static string TextField(string text, GuiStyle? style = null, GuiSize? size = null) =>
        Gui.TextField(Reserve("", style ??= Gui.Skin.Field, size ?? s_FieldSize), text, style);

    private static GuiScope Group(GuiBox.Form form, GuiStyle? style, GuiSize size)
    {
        var box = Tree.Begin(form, style, size);
        if (style is not null) Gui.Box(box.Rect, "", style);
        return default;
    }
}
