namespace Engine;

/// <summary>
/// The immediate-mode GUI, for a component's GUI callback: the state of the pass, and controls at given rectangles.
/// GUI units count from the upper left corner of the innermost area. The first control that is called gets an event and uses it up.
/// </summary>
public static class Gui
{
    private const float ThumbWidth = 14f;
    private const float TrackHeight = 6f;

    /// <summary>What this pass is for.</summary>
    public static GuiEventType Event => Pass.Type;

    /// <summary>Where the pointer or the mouse is.</summary>
    public static Vector2 PointerPosition => Pass.Pointer;

    /// <summary>The styles of the controls that follow. Like the next three, it starts afresh in each pass.</summary>
    public static ref GuiSkin Skin => ref Pass.Skin;

    /// <summary>The tint of the controls that follow.</summary>
    public static ref Rgba Color => ref Pass.Color;

    /// <summary>Whether the controls that follow can be used; otherwise they are faint.</summary>
    public static ref bool Enabled => ref Pass.Enabled;

    /// <summary>The pixels to a GUI unit; set it outside all areas.</summary>
    public static ref float Scale => ref Pass.Scale;

    /// <summary>A component of a greater depth is drawn over the others and hears of events first, from the next frame on.</summary>
    public static ref int Depth => ref Pass.Depth;

    private static GuiPass Pass => GuiPass.Current;

    /// <summary>Keeps this pass's input event from all later controls.</summary>
    public static void UseEvent() => Pass.Use();

    /// <summary>An id for a control of the caller's own making, the same in every pass that makes the same calls.</summary>
    public static int NextControlId() => Pass.NextId(GuiControlKind.Passive);

    /// <summary>The event as a control sees it: every unused one, unless its point is clipped away and the press is not its own.</summary>
    public static GuiEventType EventFor(int controlId) => Pass.EventFor(controlId);

    /// <summary>A GUI point in pixels from the upper left corner of the screen.</summary>
    public static Vector2 ToScreen(Vector2 point) => (point + Pass.Origin) * Scale;

    /// <summary>The GUI point at some pixels from the upper left corner of the screen.</summary>
    public static Vector2 FromScreen(Vector2 pixel) => pixel / Scale - Pass.Origin;

    /// <summary>Shows a text.</summary>
    public static void Label(Rect rect, string text, GuiStyle? style = null) => Pass.Paint(rect, text, style ?? Skin.Label);

    /// <summary>Shows a plate.</summary>
    public static void Box(Rect rect, string text = "", GuiStyle? style = null) => Pass.Paint(rect, text, style ?? Skin.Box);

    /// <summary>A button; true in the pass in which a press on it is released on it.</summary>
    public static bool Button(Rect rect, string text, GuiStyle? style = null) => Tappable(rect, text, style ?? Skin.Button, isOn: false);

    /// <summary>A switch; returns its value after this pass.</summary>
    public static bool Toggle(Rect rect, bool isOn, string text, GuiStyle? style = null) =>
        isOn ^ Tappable(rect, text, style ?? Skin.Toggle, isOn);

    /// <summary>An invisible control; true in every pass while a press that began on it stays on it.</summary>
    public static bool Hold(Rect rect)
    {
        var id = Pass.NextId(GuiControlKind.Hold);
        Pass.Follow(id, rect);
        return Pass.Holder == id && rect.Contains(Pass.Pointer);
    }

    /// <summary>A value between two ends that is dragged sideways; returns it after this pass.</summary>
    public static float Slider(Rect rect, float value, float left, float right)
    {
        var id = Pass.NextId(GuiControlKind.Slider);
        var (start, end) = (rect.X + ThumbWidth / 2f, rect.XMax - ThumbWidth / 2f);
        if (Pass.Follow(id, rect, keepsDrags: true) is GuiEventType.Press or GuiEventType.Drag)
            value = Maths.Lerp(left, right, Maths.InverseLerp(start, end, Pass.Pointer.X));

        var middle = new Vector2(Maths.Lerp(start, end, Maths.InverseLerp(left, right, value)), rect.Center.Y);
        Pass.Paint(Rect.Around(rect.Center, new(rect.Width, TrackHeight)), "", Skin.Field);
        Pass.Paint(Rect.Around(middle, new(ThumbWidth, MathF.Min(rect.Height, 20f))), "", Skin.Thumb, id);
        return value;
    }

    /// <summary>A line of text that is typed into after a press on it; returns the text after this pass.</summary>
    public static string TextField(Rect rect, string text, GuiStyle? style = null) =>
        Pass.TextField.Draw(Pass, rect, text, style ?? Skin.Field);

    /// <summary>A column of entries of which one is chosen; returns the choice after this pass.</summary>
    public static int SelectionList(Rect rect, int selected, IReadOnlyList<string> entries, GuiStyle? style = null)
    {
        var isTapped = Pass.Follow(Pass.NextId(GuiControlKind.List), rect) == GuiEventType.Release;
        var height = rect.Height / entries.Count;
        for (var i = 0; i < entries.Count; i++)
        {
            var row = rect with { Y = rect.Y + i * height, Height = height };
            if (isTapped && row.Contains(Pass.Pointer)) selected = i;
            Pass.Paint(row, entries[i], style ?? Skin.Button, isOn: i == selected);
        }

        return selected;
    }

    /// <summary>A window over the component's other controls, which grows to hold what is laid out in it.</summary>
    /// <returns>Its rectangle after this pass, for the caller to keep.</returns>
    public static Rect Window(int id, Rect rect, Action<int> drawContent, string title = "", GuiStyle? style = null)
    {
        style ??= Skin.Window;
        var box = Pass.Layout.BeginArea(rect.Size, style, grows: true);
        if (Event != GuiEventType.Layout) rect = new(rect.Min, Vector2.Max(rect.Size, box.Rect.Size));
        var firstStroke = Pass.Picture.Count;
        Pass.Paint(rect, "", style);
        Pass.PaintText(rect with { Height = MathF.Max(style.Padding.Top, 18f) }, title, style, new(0.5f));

        Pass.WindowMove = default;
        using (GuiScope.Enter(rect, rect.Min, id))
        {
            drawContent(id);
            if (EventFor(0) is GuiEventType.Press or GuiEventType.Wheel) UseEvent();
        }

        Pass.Picture.Raise(firstStroke);
        return new(rect.Min + Pass.WindowMove, rect.Size);
    }

    /// <summary>Lets the window that is being drawn be dragged by all that no control covers; true if that used the event.</summary>
    public static bool DragWindow()
    {
        var happened = Pass.Follow(Pass.NextId(GuiControlKind.Slider), Pass.Clip, keepsDrags: true);
        if (happened == GuiEventType.Drag) Pass.WindowMove = Pass.Pointer - Pass.Grip;
        return happened is not null;
    }

    /// <summary>Draws a line, one GUI unit wide, during the repaint, between pixels from the lower left corner of the screen.</summary>
    public static void PaintLine(Vector2 from, Vector2 to, Rgba color)
    {
        if (Event == GuiEventType.Repaint) Pass.Picture.AddLine(from, to, MathF.Max(Scale, 1f), color);
    }

    /// <summary>Fills a rectangle during the repaint, in pixels from the lower left corner of the screen.</summary>
    public static void PaintRect(Rect pixels, Rgba color)
    {
        if (Event == GuiEventType.Repaint) Pass.Picture.AddRect(pixels, color);
    }

    private static bool Tappable(Rect rect, string text, GuiStyle style, bool isOn)
    {
        var pass = Pass;
        var id = pass.NextId(GuiControlKind.Button);
        pass.Paint(rect, text, style, id, isOn);
        return pass.Follow(id, rect) == GuiEventType.Release && rect.Contains(pass.Pointer);
    }
}
