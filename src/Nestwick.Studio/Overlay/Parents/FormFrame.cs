using VantoStore;
using static Nestwick.Studio.Controls;
using static VantoStore.AnimatedViewBase;
using static VantoStore.FormInputNavigation;

namespace Nestwick.Studio;

/// <summary>The large card, with a title. Return leads through the form items on it in the order in which they were added.</summary>
internal sealed class FormFrame<T> : Frame<T> where T : View
{
    public FormFrame(string emblem) : base(TransitionType.Fade)
    {
        Root.Holding(
            Frames.Hill().As(out var hill),
            Card.Holding(Picture("FormCard", 800f, 682f).Placed(361f), Emblem(emblem).Placed(86f), Heading(out var title, 44).Placed(184f)),
            Frames.Footer().As(out var footer))
            .With(out FormInputNavigation navigation, navigation =>
            {
                navigation.m_ShiftContentContainer = Card.Object.Get<CanvasRect>();
                navigation.m_FormNavigationItems =
                [
                    .. Root.Object.GetAllInChildren<AbstractFormItem>(includeInactive: true).Select(item =>
                        new FormFocusItem { FormInputItem = item, Alignment = KeyboardOpenAlignment.Center }),
                ];
            });
        Title = title;
        Navigation = navigation;
        Hill = hill.GetOrAdd<CanvasRect>();
        Footer = footer.GetOrAdd<CanvasRect>();
    }

    public CanvasText Title { get; }

    public FormInputNavigation Navigation { get; }

    /// <summary>The shape at the bottom.</summary>
    public CanvasRect Hill { get; }

    /// <summary>The room of the link under the button. A form that sizes its hill by this keeps the hill as it was drawn.</summary>
    public CanvasRect Footer { get; }
}
