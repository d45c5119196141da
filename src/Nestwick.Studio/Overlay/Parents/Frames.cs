using VantoStore;
using VantoUI;
using static Nestwick.Studio.Controls;
using static Nestwick.Studio.ShellParts;
using static VantoStore.AnimatedViewBase;

namespace Nestwick.Studio;

/// <summary>The frames of all views for parents: a paper arch on a hill in the evening, and a note that slides over it.</summary>
/// <remarks>An emblem is named by the end of its drawing's name, like "Key".</remarks>
internal static class Frames
{
    /// <summary>The large card, for fields.</summary>
    public static FormFrame<T> Form<T>(string emblem) where T : View => new(emblem);

    /// <summary>The large card for a view of the account, which keeps its hill as wide as the window.</summary>
    public static FormFrame<T> AccountForm<T>(string emblem) where T : AbstractAccountFormView =>
        AccountForm<T, AccountFormViewBase>(emblem, out _);

    /// <summary>The same, for a view with more parts than that.</summary>
    public static FormFrame<T> AccountForm<T, TParts>(string emblem, out TParts parts)
        where T : AbstractAccountFormView where TParts : AccountFormViewBase
    {
        var form = Form<T>(emblem);
        form.Root.With(out parts, parts =>
        {
            (parts.m_FormBottomMeshGraphic, parts.m_FooterArea) = (form.Hill, form.Footer);
            parts.m_PrimaryVerticalLayoutGroup = form.Card.Object.Get<CanvasRect>();
        });
        return form;
    }

    /// <summary>The small card with nothing but its emblem, for a view that is no <see cref="ActionView"/>.</summary>
    public static Frame<T> Card<T>(string emblem) where T : View
    {
        var frame = new Frame<T>(TransitionType.Fade).Holding(Picture("MessageCard", 720f, 592f).Placed(356f), Emblem(emblem).Placed(126f));
        frame.Root.Holding(Hill(), frame.Card);
        return frame;
    }

    /// <summary>The small card with a message and up to two buttons. The way back hides itself where it leads nowhere.</summary>
    public static Frame<T> Message<T>(string emblem, bool titled = true, int buttons = 1, bool closes = true) where T : ActionView
    {
        var frame = Card<T>(emblem).WithBack(out var back);
        frame.Root.With(out ActionViewBase parts, parts => (parts.m_BackButton, parts.m_BodyTextHighlightColor) = (back, Deep));
        if (closes) frame.WithClose(out parts.m_CloseButton);
        if (titled) frame.Holding(Heading(out parts.m_TitleText, 40).Placed(236f));

        // The view looks for the first layout group, to make the buttons in it equally wide.
        var column = Column("Buttons", spacing: 20f).Placed(buttons > 1 ? 514f : 510f);
        if (buttons > 0) column.Holding(MainButton(out parts.m_PrimaryButton, out parts.m_PrimaryButtonText));
        if (buttons > 1) column.Holding(SecondButton(out parts.m_SecondaryButton, out parts.m_SecondaryButtonText));
        var body = Words(out parts.m_BodyText, 28, 580f, titled ? 150f : 220f).Placed(titled ? 348f : buttons > 0 ? 310f : 370f);
        return frame.Holding(body, column);
    }

    /// <summary>A strip over the lower edge of a form, which a tap anywhere else closes. It grows upwards to make room for links.</summary>
    public static Frame<T> Note<T>(float roomBelow = 0f) where T : ActionView
    {
        var frame = new Frame<T>(TransitionType.Slide);
        var (height, middle) = (128f + roomBelow, 632f - roomBelow / 2f);

        // It reaches far enough to slide with the strip.
        frame.Root
            .Holding(Thing("Veil").Stretched(-60f).With<CanvasImage>(image => image.Color = Evening with { A = 0.3f })
                .With(out CanvasButton veil, veil => veil.PressedTint = Rgba.White), frame.Card)
            .With(out ActionViewBase parts, parts => (parts.m_OverlayCloseButton, parts.m_BodyTextHighlightColor) = (veil, Fault));
        return frame.Holding(
            Thing("Lip").Pinned(0f, 0f, 880f, height).Rounded(36f, Fault).Placed(middle + 8f),
            Thing("Strip").Pinned(0f, 0f, 880f, height).Rounded(36f, Paper).Placed(middle),
            Picture("EmblemAlert", 80f, 80f).Placed(632f - roomBelow, -368f),
            Picture("ButtonClose", 72f, 72f).With(out parts.m_CloseButton).Placed(632f - roomBelow, 374f),
            Words(out parts.m_BodyText, 28, 630f, roomBelow > 0f ? 76f : 112f, left: true)
                .Placed(roomBelow > 0f ? 614f - roomBelow : 632f, 10f));
    }

    /// <summary>No card: five dots that light up in turn, and what is waited for.</summary>
    public static Frame<T> Waiting<T>() where T : ActivityIndicatorView
    {
        var (frame, dots) = (new Frame<T>(TransitionType.Fade), new EllipseGraphic[5]);
        frame.Root.Holding(Hill(), frame.Card).With(out ActivityIndicatorViewBase parts).With<ActivityIndicator>(indicator =>
        {
            (indicator.m_Dots, indicator.m_InactiveColor) = ([.. dots], Paper);
            indicator.m_ActivateColors = [.. dots.Select(_ => Honey)];
        });
        return frame
            .Holding(dots.Select((_, i) =>
                Thing($"Dot {i}").Pinned((i - 2) * 40f, 20f, 22f, 22f).With(out dots[i], dot => dot.Color = Paper)))
            .Holding(Words(out parts.m_TitleText, 32, 900f, 50f, Paper, bold: true).Placed(410f));
    }

    /// <summary>The room of the link under a button, by whose width a view sizes its hill.</summary>
    public static Sketch Footer() => Thing("Footer").Pinned(0f, -248f, 520f, 44f);

    /// <summary>The ground along the lower edge, some way wider than the view.</summary>
    public static Sketch Hill() => Thing("Hill")
        .With<CanvasRect>(area =>
        {
            area.Pin(CanvasAlignment.LowerCenter, new(380f, 160f));
            (area.AnchorMin, area.AnchorMax) = (Vector2.Zero, Vector2.UnitX);
        })
        .With<MeshGraphic>(hill => (hill.Mesh, hill.ScaleMode) = (Ui("Hill").Mesh, MeshGraphicScaleMode.Fill));
}
