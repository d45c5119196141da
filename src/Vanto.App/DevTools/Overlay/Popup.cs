namespace VantoDebug;

/// <summary>
/// A drop-down list for the immediate-mode GUI. In a clipped area it is drawn twice in each pass: inside, where it takes its room and
/// its input, and afterwards outside, where its list shows over everything.
/// </summary>
public sealed class Popup
{
    private static readonly PerRun<Shared> s_Shared = new(() => new());

    private Popup() { }

    /// <summary>Tells of a new selection.</summary>
    public delegate void SelectionChange(int oldIndex, int newIndex);

    /// <summary>Raised after every change of <see cref="SelectedIndex"/>.</summary>
    public event SelectionChange? OnSelectionDidChange;

    /// <summary>Where it is drawn unless it is told another place; its size in a layout.</summary>
    public Rect DrawRect { get; set; }

    /// <summary>What the button shows: the selected entry, once there is a list.</summary>
    public string ButtonContent { get; set; } = "";

    /// <summary>The look of the button; without one, the skin's.</summary>
    public GuiStyle? ButtonStyle { get; set; }

    /// <summary>The look of the plate under the list; without one, the skin's box.</summary>
    public GuiStyle? BoxStyle { get; set; }

    /// <summary>The look of the entries; without one, the skin's box.</summary>
    public GuiStyle? ListStyle { get; set; }

    /// <summary>Whether the list shows.</summary>
    public bool IsOpen { get; set; }

    /// <summary>The button as it was last drawn, higher by the list if that was drawn too.</summary>
    public Rect LastRect { get; private set; }

    /// <summary>The entries; the selection moves into a list that is too short for it.</summary>
    public string[]? ListContent
    {
        get;
        set
        {
            field = value;
            SelectedIndex = Math.Clamp(SelectedIndex, 0, Math.Max((value?.Length ?? 0) - 1, 0));
            ButtonContent = SelectedEntry;
        }
    }

    /// <summary>The chosen entry.</summary>
    public int SelectedIndex
    {
        get;
        set
        {
            if (field == value) return;
            (var old, field) = (field, value);
            ButtonContent = SelectedEntry;
            OnSelectionDidChange?.Invoke(old, value);
        }
    }

    private string SelectedEntry => ListContent?.ElementAtOrDefault(SelectedIndex) ?? "";

    /// <summary>Makes a popup over some entries.</summary>
    public static Popup Create(Rect rect, string buttonContent, string[]? entries,
        GuiStyle? buttonStyle = null, GuiStyle? boxStyle = null, GuiStyle? listStyle = null) => new()
        {
            DrawRect = rect,
            ButtonContent = buttonContent,
            ListContent = entries,
            ButtonStyle = buttonStyle,
            BoxStyle = boxStyle,
            ListStyle = listStyle,
        };

    /// <summary>Makes a popup over the names of an enumeration, in the order of their declaration.</summary>
    public static Popup Create<TEnum>(Rect rect, string buttonContent,
        GuiStyle? buttonStyle = null, GuiStyle? boxStyle = null, GuiStyle? listStyle = null)
    {
        if (!typeof(TEnum).IsEnum) throw new ArgumentException("EnumType must be an enumerated type");
        var names = typeof(TEnum).GetFields().Where(value => value.IsLiteral).Select(value => value.Name);
        return Create(rect, buttonContent, [.. names], buttonStyle, boxStyle, listStyle);
    }

    /// <summary>Draws it at <see cref="DrawRect"/> and returns the selection.</summary>
    public int Draw() => Draw(DrawRect);

    /// <summary>Draws it at a rectangle and returns the selection; what is invisible still takes input.</summary>
    public int Draw(Rect rect, bool invisibleButton = false, bool invisibleList = false)
    {
        ButtonStyle ??= Gui.Skin.Button;
        BoxStyle ??= Gui.Skin.Box;
        ListStyle ??= Gui.Skin.Box;

        // The popup that asked is spared: the next one to draw may be its own second drawing.
        var shared = s_Shared.Value;
        if (shared.ForceClose && shared.OpenedLast != this) (shared.ForceClose, IsOpen) = (false, false);
        var closesAfter = Gui.EventFor(Gui.NextControlId()) == GuiEventType.Release && IsOpen;

        var color = Gui.Color;
        if (invisibleButton) Gui.Color = Rgba.Clear;
        if (Gui.Button(rect, ButtonContent, ButtonStyle))
        {
            shared.ForceClose |= shared.OpenedLast is not null && shared.OpenedLast != this;
            (shared.OpenedLast, IsOpen) = (this, true);
        }

        LastRect = rect;
        Gui.Color = invisibleList ? Rgba.Clear : color;
        if (IsOpen && ListContent is [_, ..] entries) DrawList(rect, entries, ListStyle, isShown: !invisibleList);
        Gui.Color = color;
        if (closesAfter) IsOpen = false;
        return SelectedIndex;
    }

    /// <summary>The first of the two drawings; the list closes when the button is scrolled out of the container.</summary>
    public int DrawInsideContainer(Rect rect, Rect container, Vector2 scroll = default)
    {
        Draw(rect, invisibleList: true);
        if (Gui.Event == GuiEventType.Repaint && !new Rect(default, container.Size).Contains(rect.Center - scroll)) IsOpen = false;
        return SelectedIndex;
    }

    /// <summary>The first of the two drawings, at the next place of the layout.</summary>
    public int DrawInLayout(Rect container, Vector2 scroll = default) => DrawInsideContainer(
        GuiLayout.Reserve(ButtonContent, ButtonStyle ?? Gui.Skin.Button, new(DrawRect.Width, DrawRect.Height)), container, scroll);

    /// <summary>The second of the two drawings, after the container is closed off.</summary>
    public int DrawOutsideContainer(Rect container, Vector2 scroll = default)
    {
        var inside = LastRect;
        Draw(new(inside.Min + container.Min - scroll, new(inside.Width, DrawRect.Height)), invisibleButton: true);
        LastRect = inside;
        return SelectedIndex;
    }

    /// <summary>Whether a list that showed in the last picture lies over a point, in GUI units from the corner of the screen.</summary>
    internal static bool AnyOpenListCovers(Vector2 point)
    {
        foreach (var (frame, rect, _) in s_Shared.Value.ShownLists)
        {
            if (frame >= FrameClock.Frame - 1 && rect.Contains(point)) return true;
        }

        return false;
    }

    /// <summary>Comes before all other controls: a list that opens upwards lies over some that would hear of its press first.</summary>
    internal static void LetOpenListsChoose()
    {
        if (Gui.Event is GuiEventType.Layout or GuiEventType.Repaint) return;
        foreach (var (frame, rect, popup) in s_Shared.Value.ShownLists)
        {
            if (frame < FrameClock.Frame - 1 || popup is not { IsOpen: true, ListContent: [_, ..] entries }) continue;
            var isRelease = Gui.Event == GuiEventType.Release;
            popup.SelectedIndex = Gui.SelectionList(rect, popup.SelectedIndex, entries);
            if (isRelease && Gui.Event == GuiEventType.Used) popup.IsOpen = false;
        }
    }

    /// <summary>Below the button if the screen has room there; else on the roomier side, with lower rows if it must.</summary>
    private static Rect PlaceList(Rect button, float height)
    {
        var above = button.Y - Gui.FromScreen(default).Y;
        var below = Gui.FromScreen(Display.Size).Y - button.YMax;
        if (height <= below || above <= below) return button with { Y = button.YMax, Height = MathF.Min(height, below) };
        height = MathF.Min(height, above);
        return button with { Y = button.Y - height, Height = height };
    }

    private void DrawList(Rect button, string[] entries, GuiStyle style, bool isShown)
    {
        var rowHeight = (style.Wraps ? style with { Wraps = false } : style).HeightOf(entries[0], 1f);
        var list = PlaceList(button, rowHeight * entries.Length);
        Gui.Box(list, "", BoxStyle);
        SelectedIndex = Gui.SelectionList(list, SelectedIndex, entries, style);
        LastRect = button with { Height = button.Height + list.Height };
        if (!isShown || Gui.Event != GuiEventType.Repaint) return;
        var shown = s_Shared.Value.ShownLists;
        shown.RemoveAll(static other => other.Frame != FrameClock.Frame);
        shown.Add((FrameClock.Frame, new(Gui.ToScreen(list.Min) / Gui.Scale, list.Size), this));
    }

    private sealed class Shared
    {
        public Popup? OpenedLast { get; set; }

        /// <summary>Whether the next other popup that is drawn has to close.</summary>
        public bool ForceClose { get; set; }

        public List<(int Frame, Rect Rect, Popup Popup)> ShownLists { get; } = [];
    }
}
