using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>One call of a component's GUI callback: its event, its nested clips, and who holds the press, which outlasts it.</summary>
internal sealed class GuiPass
{
    private const float TickBoxSide = 14f;

    private static readonly PerRun<GuiPass> s_Current = new(() => new());
    private static readonly Rect s_Everywhere = new(-1e6f, -1e6f, 2e6f, 2e6f);

    public GuiSkin Skin;
    public Rgba Color = Rgba.White;
    public bool Enabled = true;
    public float Scale = 1f;
    public int Depth;

    private readonly GuiSkin m_DefaultSkin = new();
    private readonly Stack<Frame> m_Outer = [];
    private Frame m_Frame;

    private GuiPass() => Skin = m_DefaultSkin;

    public static GuiPass Current => s_Current.Value;

    public GuiEventType Type { get; private set; }

    public GuiLayoutTree Layout { get; } = new();

    public GuiPicture Picture { get; } = new();

    public GuiTextField TextField { get; } = new();

    /// <summary>The pointer, in pixels from the upper left corner of the screen.</summary>
    public Vector2 Pixel { get; set; }

    public Vector2 Pointer => Pixel / Scale - Origin;

    /// <summary>Where the present origin lies on the screen, in GUI units.</summary>
    public Vector2 Origin => m_Frame.Origin;

    /// <summary>What can be seen, from the present origin.</summary>
    public Rect Clip => new(m_Frame.Clip.Min - Origin, m_Frame.Clip.Size);

    /// <summary>The id of the control that holds the press, or 0.</summary>
    public int Holder { get; set; }

    /// <summary>Whether the holder needs drags itself, so that no scroll view may take the press from it.</summary>
    public bool HolderKeepsDrags { get; private set; }

    /// <summary>Where the holder was pressed, from the origin that it had then.</summary>
    public Vector2 Grip { get; private set; }

    /// <summary>How far the window that is being drawn was dragged in this pass.</summary>
    public Vector2 WindowMove { get; set; }

    public void Run(Component component, GuiEventType type, int depth)
    {
        Type = type;
        Skin = m_DefaultSkin;
        Color = Rgba.White;
        Enabled = true;
        Scale = 1f;
        Depth = depth;
        m_Outer.Clear();
        m_Frame = new() { Clip = s_Everywhere, Key = component.Id };
        Layout.BeginPass(measures: type == GuiEventType.Layout);
        component.Raise(Callbacks.Gui);
        Layout.EndPass(Display.Size / Scale);
    }

    public void BeginPress()
    {
        HolderKeepsDrags = false;
        GuiScrolling.ForgetPress();
        TextField.DropFocus();
    }

    public void Use()
    {
        if (Type is not (GuiEventType.Layout or GuiEventType.Repaint)) Type = GuiEventType.Used;
    }

    public int NextId(GuiControlKind kind) => HashCode.Combine(m_Frame.Key, kind, m_Frame.Counts[(int)kind]++) | 1;

    public GuiEventType EventFor(int id)
    {
        if (Type is GuiEventType.Layout or GuiEventType.Repaint) return Type;
        return Enabled && (Clip.Contains(Pointer) || (id != 0 && id == Holder)) ? Type : GuiEventType.Used;
    }

    /// <summary>Takes a press on a rectangle for a control, and then its drags and its release; returns what it took.</summary>
    public GuiEventType? Follow(int id, Rect rect, bool keepsDrags = false)
    {
        var type = EventFor(id);
        if (type == GuiEventType.Press && rect.Contains(Pointer))
        {
            Holder = id;
            HolderKeepsDrags = keepsDrags;
            Grip = Pointer;
        }
        else if (type is not (GuiEventType.Drag or GuiEventType.Release) || Holder != id) return null;

        Use();
        return type;
    }

    public void Enter(Rect clip, Vector2 origin, int key)
    {
        m_Outer.Push(m_Frame);
        m_Frame = new()
        {
            Origin = Origin + origin,
            Clip = Shared(new(clip.Min + Origin, clip.Size), m_Frame.Clip),
            Key = HashCode.Combine(m_Frame.Key, key),
        };
    }

    public void Leave() => m_Frame = m_Outer.Pop();

    /// <summary>Records a control's plate and text, if this is the repaint and any of it is in view.</summary>
    public void Paint(Rect rect, string text, GuiStyle style, int id = 0, bool isOn = false)
    {
        if (Type != GuiEventType.Repaint || Color.A <= 0f || !rect.Overlaps(Clip)) return;

        var isUnder = Enabled && rect.Contains(Pointer) && Clip.Contains(Pointer);
        var isActive = isOn || (id != 0 && Holder == id && (isUnder || HolderKeepsDrags));
        var plate = isActive && style.ActiveBackground.A > 0f ? style.ActiveBackground
            : isUnder && style.HoverBackground.A > 0f ? style.HoverBackground
            : style.Background;
        Fill(rect, plate, style.Border);

        if (style.HasTickBox)
        {
            var middle = new Vector2(rect.X + style.Padding.Left / 2f, rect.Center.Y);
            Fill(Rect.Around(middle, new(TickBoxSide)), Skin.Field.Background, Skin.Field.Border);
            if (isOn) Fill(Rect.Around(middle, new(TickBoxSide - 6f)), style.TextColor);
        }

        var (padding, shares) = (style.Padding, style.Alignment.ToShares());
        var inner = new Rect(rect.X + padding.Left, rect.Y + padding.Top, rect.Width - padding.Horizontal, rect.Height - padding.Vertical);
        PaintText(inner, text, style, new(shares.X, 1f - shares.Y), rect);
    }

    /// <summary>Records a text whose free room in a rectangle lies before it by some shares.</summary>
    public void PaintText(Rect rect, string text, GuiStyle style, Vector2 shares, Rect? clip = null)
    {
        if (Type != GuiEventType.Repaint || text.Length == 0) return;
        var set = GuiTexts.Current.Of(text, style, rect.Width);
        var corner = rect.Min + (rect.Size - set.Size) * shares;
        Picture.AddText(set, ToPixels(new(corner, set.Size)), Scale, Tint, ToPixels(Shared(clip ?? rect, Clip)));
    }

    /// <summary>Records a plain rectangle, with a thin border if that has a colour.</summary>
    public void Fill(Rect rect, Rgba color, Rgba border = default)
    {
        if (Type != GuiEventType.Repaint) return;
        var (area, clip) = (ToPixels(rect), ToPixels(Clip));
        Picture.AddRect(Shared(area, clip), color * Tint);
        if (border.A <= 0f) return;

        var width = MathF.Max(MathF.Floor(Scale), 1f);
        var side = new Rect(area.X, area.Y + width, width, area.Height - 2f * width);
        ReadOnlySpan<Rect> edges =
            [area with { Height = width }, area with { Y = area.YMax - width, Height = width }, side, side with { X = area.XMax - width }];
        foreach (var edge in edges) Picture.AddRect(Shared(edge, clip), border * Tint);
    }

    private Rgba Tint => Enabled ? Color : Color with { A = Color.A * 0.45f };

    private static Rect Shared(Rect a, Rect b)
    {
        var min = Vector2.Max(a.Min, b.Min);
        return Rect.FromMinMax(min, Vector2.Max(Vector2.Min(a.Max, b.Max), min));
    }

    /// <summary>Whole pixels from the lower left corner of the screen.</summary>
    private Rect ToPixels(Rect rect)
    {
        var (min, max) = (Vector2.Round((rect.Min + Origin) * Scale), Vector2.Round((rect.Max + Origin) * Scale));
        return new(min.X, Display.Height - max.Y, max.X - min.X, max.Y - min.Y);
    }

    /// <summary>An area, window or scroll view, in GUI units from the corner of the screen.</summary>
    private struct Frame
    {
        public Vector2 Origin;
        public Rect Clip;
        public int Key;
        public CountsByKind Counts;
    }

    [InlineArray((int)GuiControlKind.Field + 1)]
    private struct CountsByKind
    {
        private int m_First;
    }
}
