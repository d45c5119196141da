namespace Engine;

/// <summary>
/// A text in the system's fonts, sharp at any size, which overflows its rectangle rather than lose a line. It may hold the tags
/// <c>&lt;b&gt;</c>, <c>&lt;color=#RRGGBB&gt;</c> (or RRGGBBAA) and <c>&lt;size=n&gt;</c>.
/// </summary>
public sealed class CanvasText : CanvasGraphic, ILayoutSource
{
    /// <summary>An invisible character. At the end of a text it makes an empty last line count, as it must for a caret.</summary>
    public const string LineKeeper = "\u200B";

    [Authored] private string? m_Text;
    [Authored] private TextFont? m_Font;
    [Authored] private int m_FontSize = 24;
    [Authored] private TextWeight m_Weight;
    [Authored] private CanvasAlignment m_Alignment = CanvasAlignment.MiddleCenter;
    [Authored] private float m_LineSpacing = 1f;
    [Authored] private bool m_IsRich = true;
    [Authored] private bool m_Wraps = true;
    [Authored] private bool m_BestFit;
    [Authored] private int m_MinFontSize = 10;
    [Authored] private int m_MaxFontSize = 40;

    // Each setting is kept with what it was made for and is made only when somebody asks, so an unchanged text costs a comparison.
    private (TextRequest Request, float Width, TextSetting? Setting) m_Unbroken, m_Broken;
    private (TextRequest Request, Vector2 Box, bool Wraps, int Min, TextSetting? Setting) m_Fitted;
    private TextPicture? m_Picture;

    /// <summary>Raised inside each change of the words or of how they are set, and at the rebuild after a new size or colour.</summary>
    public event Action? Changed;

    /// <summary>What is shown; never null.</summary>
    public string Text { get => m_Text ?? ""; set => StoreForLayout(ref m_Text, value); }

    /// <summary>The font; without one, a round and friendly family if the system has one.</summary>
    public TextFont? Font { get => m_Font.OrNull(); set => StoreForLayout(ref m_Font, value); }

    /// <summary>The size of the letters in canvas units, unless <see cref="BestFit"/> chooses it.</summary>
    public int FontSize { get => m_FontSize; set => StoreForLayout(ref m_FontSize, value); }

    /// <summary>How heavy the letters are.</summary>
    public TextWeight Weight { get => m_Weight; set => StoreForLayout(ref m_Weight, value); }

    /// <summary>Where in the rectangle the lines gather.</summary>
    public CanvasAlignment Alignment { get => m_Alignment; set => m_Alignment = value; }

    /// <summary>The height of a line as a multiple of what the font asks for.</summary>
    public float LineSpacing { get => m_LineSpacing; set => StoreForLayout(ref m_LineSpacing, value); }

    /// <summary>Whether tags are obeyed rather than shown.</summary>
    public bool IsRich { get => m_IsRich; set => StoreForLayout(ref m_IsRich, value); }

    /// <summary>Whether long lines break at the width of the rectangle rather than overflow it.</summary>
    public bool Wraps { get => m_Wraps; set => StoreForLayout(ref m_Wraps, value); }

    /// <summary>Whether the text takes the largest size between the two limits at which it fits its rectangle.</summary>
    public bool BestFit { get => m_BestFit; set => StoreForLayout(ref m_BestFit, value); }

    /// <summary>The lower limit of <see cref="BestFit"/>.</summary>
    public int MinFontSize { get => m_MinFontSize; set => StoreForLayout(ref m_MinFontSize, value); }

    /// <summary>The upper limit of <see cref="BestFit"/>, and the size for which such a text asks a layout for room.</summary>
    public int MaxFontSize { get => m_MaxFontSize; set => StoreForLayout(ref m_MaxFontSize, value); }

    /// <summary>The width at which no line has to wrap.</summary>
    public float PreferredWidth => Unbroken.Size.X;

    /// <summary>The height of all lines at the present width.</summary>
    public float PreferredHeight => Broken.Size.Y;

    /// <summary>The size that the letters really have, which differs from <see cref="FontSize"/> under <see cref="BestFit"/>.</summary>
    public int UsedFontSize => (int)Shown.FontSize;

    /// <summary>The lines as they are shown; none for an empty text.</summary>
    public ReadOnlySpan<TextLine> Lines => Shown.Lines;

    /// <summary>How far the lines are drawn from their place, as an input field scrolls them.</summary>
    internal Vector2 Shift { get; set; }

    private TextRequest Request => new(
        Text, SystemFonts.Language, Font, Math.Max(m_BestFit ? m_MaxFontSize : m_FontSize, 1), m_Weight == TextWeight.Bold,
        Color with { A = 1f }, m_Alignment.ToShares().X, m_LineSpacing, m_IsRich);

    private TextSetting Unbroken => Set(ref m_Unbroken, float.PositiveInfinity);

    private TextSetting Broken => m_Wraps && Area.Size.X is var width && width < PreferredWidth ? Set(ref m_Broken, width) : Unbroken;

    private TextSetting Shown
    {
        get
        {
            if (!m_BestFit) return Broken;
            var (request, box) = (Request, Area.Size);
            if (m_Fitted.Setting is { } kept && (request, box, m_Wraps, m_MinFontSize, kept) == m_Fitted) return kept;

            var setting = SetIn(request, box);
            m_Fitted = (request, box, m_Wraps, m_MinFontSize, setting);
            return setting;
        }
    }

    /// <summary>Makes typed or received words safe to put into a rich text: they show as they are and open or close no tag.</summary>
    public static string Escape(string words) => words.Replace("<", $"<{TextMarkup.Shield}", StringComparison.Ordinal);

    /// <summary>The lines that any text would have with this one's settings in a box of some size.</summary>
    public TextLine[] LayOut(string text, Vector2 box) => SetIn(Request with { Text = text }, box).Lines;

    /// <summary>The size that <see cref="BestFit"/> would choose between other limits.</summary>
    public int BestSizeWithin(int min, int max)
    {
        max = Math.Max(max, 1);
        return (int)TextSetting.BestFit(Request with { Size = max }, Maths.Clamp(min, 1, max), max, Area.Size, m_Wraps).FontSize;
    }

    public override void MarkLayoutDirty()
    {
        base.MarkLayoutDirty();
        Guarded.Run(Changed);
    }

    public LayoutWish Measure(LayoutAxis axis)
    {
        try
        {
            return axis == LayoutAxis.Vertical
                ? new(Preferred: PreferredHeight)
                : new(m_BestFit ? 0f : m_Wraps ? Unbroken.WidestWord : PreferredWidth, PreferredWidth);
        }
        catch (Exception exception)
        {
            // A text that cannot be set takes no room, and the rest of its view is still laid out.
            Log.Exception(exception, this);
            return new(0f, 0f);
        }
    }

    /// <summary>The line-high box without width before a character, in the object's space.</summary>
    internal Rect CaretAt(int place)
    {
        var (corner, box) = (CornerOf(Shown), Shown.CaretAt(place));
        return box with { X = corner.X + box.X, Y = corner.Y - box.YMax };
    }

    /// <summary>The place between characters that is nearest to a point of the object's space.</summary>
    internal int PlaceNear(Vector2 point) => Shown.PlaceNear((point - CornerOf(Shown)) * new Vector2(1f, -1f));

    internal override void Draw(in CanvasBranch branch)
    {
        if (Shown is not { Lines: [_, ..] } setting) return;
        (m_Picture ??= new()).Draw(setting, CornerOf(setting), Transform.LocalToScene, TintAt(Color.A * branch.Alpha), branch);
    }

    /// <summary>A text is drawn as a picture, and has no triangles for effects to work on.</summary>
    protected override void Populate(VertexStream output) => Guarded.Run(Changed);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        m_Picture?.Release();
    }

    private Vector2 CornerOf(TextSetting setting) =>
        Area.KnownRect.Min + (Area.KnownRect.Size - setting.Size) * m_Alignment.ToShares() + new Vector2(0f, setting.Size.Y) + Shift;

    private TextSetting SetIn(in TextRequest request, Vector2 box) => m_BestFit
        ? TextSetting.BestFit(request, Maths.Clamp(m_MinFontSize, 1, (int)request.Size), (int)request.Size, box, m_Wraps)
        : new(request, request.Size, m_Wraps ? box.X : float.PositiveInfinity);

    private TextSetting Set(ref (TextRequest Request, float Width, TextSetting? Setting) kept, float width)
    {
        var request = Request;
        if (kept.Setting is { } setting && kept.Width == width && kept.Request == request) return setting;

        setting = new(request, request.Size, width);
        kept = (request, width, setting);
        return setting;
    }
}
