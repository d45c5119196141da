using VantoLocalization;
using VantoStore;
using VantoUI;
using VantoUtils;
using static Nestwick.Studio.OverlayParts;
using static Nestwick.Studio.ShellParts;
using static VantoStore.AnimatedViewBase;

namespace Nestwick.Studio;

/// <summary>The buttons over the title scene: a big one that breathes in the school's doorway, and two quiet links in the grass.</summary>
internal static class TitleViewSketch
{
    private const float LinkHeight = 40f, LinkEnd = 18f;

    /// <summary>Where the big button stands, in pixels from the middle of the view.</summary>
    public static Vector2 ButtonCenter => new(0f, -14f);

    /// <summary>It has no transitions: the one in would swallow the child's first tap, and the one out would delay the answer.</summary>
    public static Sketch Make() => ViewFrame(nameof(TitleView), TransitionType.None, TransitionType.None)
        .Holding(
            // The whole doorway takes the tap, for fingers that miss.
            Thing("Continue").Pinned(ButtonCenter.X, ButtonCenter.Y, 350f, 350f).With(out CanvasButton play).With<CanvasImage>(Hide)
                .Holding(Thing("Entrance").Stretched().SpringingUp(percent: 95f).Holding(
                    Thing("Face").Pinned(0f, 0f, 250f, 250f).Picturing("ButtonPlay").As(out var face)
                        .With<PulseScaleBehaviour>(pulse => (pulse.AmplitudeInPercent, pulse.PeriodInFrames) = (5, 84))
                        .With<BounceScaleBehaviour>(bounce => (bounce.AmplitudeInPercent, bounce.Enabled) = (15f, false)))),
            Link("ForParents", CanvasAlignment.LowerLeft, new(7f, LinkEnd, 0f, 0f)).Clicking(out var parents, "Tap").Holding(
                Thing("Icon").Picturing("ButtonParents").With<LayoutHint>(hint => hint.Width = hint.Height = LayoutWish.Exactly(30f)),
                Label(out var parentsText)),

            // The view looks for the text on the button, which a clear strip widens to the ends of the pill.
            Link("PrivacyPolicy", CanvasAlignment.LowerRight, new(LinkEnd, 0f)).Holding(
                Label(out _).Clicking(out var privacy, "Tap")
                    .With<LocalizedTextComponent>(text => text.m_LocalizedStringDefinition =
                        new LocalizedStringDefinition { m_Key = "TitleView.PrivacyPolicy.Text", m_DefaultValue = "Privacy Policy" })
                    .Holding(Thing("Ends").With<CanvasRect>(area => area.Stretch(new(-LinkEnd, 0f))).With<CanvasImage>(Hide))))
        .With<TitleView>(view => view.m_IsFullscreen = view.m_PauseBackgroundContent = false)
        .With(out TitleViewAnimation animation, animation =>
            (animation.m_ContinueButtonAudioClip, animation.m_ContineButtonObject) = (SoundDesk.Clip("Select"), face))
        .With<TitleViewBase>(parts =>
        {
            (parts.m_ContinueButton, parts.m_TitleViewAnimation) = (play, animation);
            parts.m_ForParentsButton = parents;
            parts.m_ForParentsButtonText = parentsText;
            parts.m_PrivacyPolicyButton = privacy;
            play.Face = face.Get<MeshGraphic>();
            privacy.Face = privacy.GetInParents<CapsuleGraphic>();
        });

    private static void Hide(CanvasImage image) => image.Color = Rgba.Clear;

    private static Sketch Link(string name, CanvasAlignment corner, Insets padding) => Thing(name)
        .With<CanvasRect>(area => area.Pin(corner, new(LinkHeight), (Vector2.One - 2f * corner.ToShares()) * 16f))
        .With<CapsuleGraphic>(capsule => capsule.Color = Paper)
        .With<StackLayout>(row =>
        {
            row.Direction = LayoutAxis.Horizontal;
            row.Padding = padding;
            row.Spacing = 8f;
        })
        .With<ContentFitter>(fitter => fitter.FitsHeight = false)
        .SpringingUp(percent: 30f);

    private static Sketch Label(out CanvasText text) => Thing("Label")
        .With(out text, text =>
        {
            text.FontSize = 17;
            text.Weight = TextWeight.Bold;
            text.Color = QuietInk;
            text.Wraps = false;
        })
        .With<LayoutHint>(hint => hint.Height = LayoutWish.Exactly(LinkHeight));
}
