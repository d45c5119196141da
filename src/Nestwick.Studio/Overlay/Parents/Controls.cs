using VantoLocalization;
using VantoStore;
using VantoUI;
using static Nestwick.Studio.OverlayParts;
using static Nestwick.Studio.ShellParts;

namespace Nestwick.Studio;

/// <summary>The words, buttons and groups on the parents' cards. Each can be <see cref="Placed"/>, or put into a row or a column.</summary>
/// <remarks>They make no sound: the game is silent under these views.</remarks>
internal static class Controls
{
    /// <summary>For the main button, links and bold runs.</summary>
    public static readonly Rgba Deep = Rgba.Parse("#0E7C7B");

    /// <summary>For what is wrong.</summary>
    public static readonly Rgba Fault = Rgba.Parse("#C83F31");

    /// <summary>The sky, and a lit dot.</summary>
    public static readonly Rgba Evening = Rgba.Parse("#6469B8"), Honey = Rgba.Parse("#FDB930");

    private const float ButtonHeight = 64f, LinkHeight = 44f;

    private static readonly Rgba s_Mint = Rgba.Parse("#DCEBDF");

    /// <summary>Puts the middle of a thing some pixels below the top of the design, and some to the right of its middle.</summary>
    public static Sketch Placed(this Sketch sketch, float y, float x = 0f) =>
        sketch.Then(item => item.GetOrAdd<CanvasRect>().AnchoredPosition = new(x, 360f - y));

    /// <summary>Has a text filled from the string tables at each repaint, with its bold runs in colour.</summary>
    public static void Says(this CanvasText text, string key, string english, Rgba? bold = null) =>
        text.Object.Author<LocalizedTextComponent>(label =>
        {
            label.m_LocalizedStringDefinition = new() { m_Key = key, m_DefaultValue = english };
            (label.m_UseHighlightColor, label.m_HighlightColor) = (true, bold ?? Deep);
        });

    /// <summary>A clear sheet as large as the design, for things that are shown and hidden together.</summary>
    public static Sketch Panel(string name) => Thing(name).Pinned(0f, 0f, 1280f, 720f);

    /// <summary>A drawing of the interface.</summary>
    public static Sketch Picture(string drawing, float width, float height) => Box(drawing, width, height).Picturing(drawing);

    /// <summary>The drawing in the top of an arch.</summary>
    public static Sketch Emblem(string name) => Picture($"Emblem{name}", 96f, 96f);

    /// <summary>A title, which shrinks to one line.</summary>
    public static Sketch Heading(out CanvasText text, int size) =>
        Words(out text, size, 600f, size * 1.5f, bold: true).Then(item => item.GetOrAdd<CanvasText>().Wraps = false);

    /// <summary>The line under a title.</summary>
    public static Sketch QuietLine(out CanvasText text) => Words(out text, 24, 680f, 40f, QuietInk);

    /// <summary>Words in a box. They wrap, and shrink somewhat where a language needs more room.</summary>
    public static Sketch Words(
        out CanvasText text, int size, float width, float height, Rgba? color = null, bool bold = false, bool left = false) =>
        Box("Words", width, height).With(out text, text =>
        {
            Style(text, size, color ?? Ink, bold);
            (text.MinFontSize, text.MaxFontSize) = (size * 3 / 5, size);
            (text.BestFit, text.Alignment) = (true, left ? CanvasAlignment.MiddleLeft : CanvasAlignment.MiddleCenter);
        });

    /// <summary>Words on one line that take the room they need: for a <see cref="Row"/>, beside a link.</summary>
    public static Sketch Label(out CanvasText text, int size = 22, Rgba? color = null, bool bold = false) => Thing("Label")
        .With(out text, text =>
        {
            Style(text, size, color ?? QuietInk, bold);
            text.Wraps = false;
        })
        .With<ContentFitter>();

    /// <summary>Underlined words that take taps.</summary>
    public static Sketch Link(out CanvasButton button, out CanvasText text, int size = 22) => Label(out text, size, Deep, bold: true)
        .With<LayoutHint>(hint => hint.Height = LayoutWish.Exactly(LinkHeight))
        .With<TextUnderline>(line => (line.m_LineHeight, line.m_Padding) = (2f, size * 0.62f - LinkHeight / 2f))
        .With(out button, button => button.Face?.IsTouchTarget = true);

    /// <summary>The button that a view is about.</summary>
    public static Sketch MainButton(out CanvasButton button, out CanvasText label) => Capsule(Deep, Paper, out button, out label);

    /// <summary>The other choice.</summary>
    public static Sketch SecondButton(out CanvasButton button, out CanvasText label) => Capsule(s_Mint, Ink, out button, out label);

    /// <summary>One of several subjects to choose from, with the drawing of this whole name.</summary>
    public static Sketch Tile(string drawing, out CanvasButton button, out CanvasText label) =>
        Raised(Box("Tile", 334f, 102f), 24f, s_Mint, out button).Holding(
            Picture(drawing, 64f, 64f).Then(item => item.GetOrAdd<CanvasRect>().AnchoredPosition = new(-119f, 0f)),
            Words(out label, 21, 232f, 90f, bold: true, left: true)
                .Then(item => item.GetOrAdd<CanvasRect>().AnchoredPosition = new(41f, 0f)));

    /// <summary>Lines its children up from left to right, around its middle unless told otherwise.</summary>
    public static Sketch Row(string name, float spacing = 10f, float width = 680f, bool left = false) =>
        Thing(name).Pinned(0f, 0f, width, LinkHeight).With<StackLayout>(row =>
            (row.Spacing, row.Alignment) = (spacing, left ? CanvasAlignment.MiddleLeft : CanvasAlignment.MiddleCenter));

    /// <summary>Lines its children up from the top down, and is as high as they are.</summary>
    public static Sketch Column(string name, float spacing = 22f, float width = 680f) => Thing(name).Pinned(0f, 0f, width, 0f)
        .With<StackLayout>(column => (column.Direction, column.Spacing) = (LayoutAxis.Vertical, spacing))
        .With<ContentFitter>(fitter => fitter.FitsWidth = false);

    /// <summary>A window on a <see cref="Column"/>, which scrolls when that is higher.</summary>
    public static Sketch Scrolling(out CanvasScrollView view, float width, float height, Sketch column) => Box("Scrolling", width, height)
        .With<CanvasImage>(image => image.Color = Rgba.Clear).With<CanvasClip>()
        .Holding(column)
        .With(out view, view =>
        {
            var content = view.Content = column.Object.GetOrAdd<CanvasRect>();
            content.Pin(CanvasAlignment.UpperCenter, content.SizeDelta);

            // Rims and lips reach beyond their things.
            content.Get<StackLayout>()?.Padding = new(0f, 8f);
        });

    /// <summary>Fills the rectangle, but for its corners.</summary>
    public static Sketch Rounded(this Sketch sketch, float radius, Rgba color) =>
        sketch.With<RectangleGraphic>(shape => (shape.Radius, shape.Color) = (radius, color));

    /// <summary>An object of one size, also in a row or a column.</summary>
    public static Sketch Box(string name, float width, float height) => Thing(name).Pinned(0f, 0f, width, height)
        .With<LayoutHint>(hint => (hint.Width, hint.Height) = (LayoutWish.Exactly(width), LayoutWish.Exactly(height)));

    /// <summary>Sets how a text looks; taps go through it.</summary>
    public static void Style(CanvasText text, int size, Rgba color, bool bold = false)
    {
        (text.FontSize, text.Color) = (size, color);
        (text.Weight, text.IsTouchTarget) = (bold ? TextWeight.Bold : TextWeight.Normal, false);
    }

    /// <summary>The padding of the outer group belongs to the view, which makes its buttons equally wide with it.</summary>
    private static Sketch Capsule(Rgba color, Rgba ink, out CanvasButton button, out CanvasText label) =>
        Raised(Thing("Button").With<StackLayout>().With<ContentFitter>(), ButtonHeight / 2f, color, out button).Holding(
            Thing("Room").With<StackLayout>(room => room.Padding = new(36f, 0f))
                .With<LayoutHint>(hint => (hint.Width, hint.Height) = (new(Min: 280f), LayoutWish.Exactly(ButtonHeight)))
                .Holding(Label(out label, 26, ink, bold: true)));

    private static Sketch Raised(Sketch sketch, float radius, Rgba color, out CanvasButton button) => sketch
        .Holding(
            Thing("Lip").With<CanvasRect>(area => area.Stretch(new(2f, -2f, 6f, -6f))).Rounded(radius, Ink with { A = 0.2f }).StayingOut(),
            Thing("Face").Stretched().Rounded(radius, color).StayingOut().As(out var face))
        .With(out button, button => (button.Face, button.DisabledTint) = (face.Get<CanvasGraphic>(), Rgba.White with { A = 0.4f }));

    private static Sketch StayingOut(this Sketch sketch) => sketch.With<LayoutHint>(hint => hint.StaysOut = true);
}
