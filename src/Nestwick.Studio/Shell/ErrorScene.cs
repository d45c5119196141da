using VantoApp.Project;
using VantoLocalization;
using VantoUtils;
using static Nestwick.Studio.ShellParts;

namespace Nestwick.Studio;

/// <summary>Pumbo has pulled the plug. The text is for a parent; a child needs only the two buttons.</summary>
internal static class ErrorScene
{
    public static Sketch Make(LocalizedStringReference texts) => Thing("Error")
        .Holding(
            SceneCamera(Rgba.Parse("#DCEBDF"), out var camera),
            Thing("Floor").At(0f, 0f, 1f)
                .Now(item => MeshRenderer.AddTo(item, TriangleMesh.Quad(new(-20f, 0f, 40f, 3.9f), Rgba.Parse("#F5E1CA")))),
            Thing("Picture").At(-0.4f, 3.3f).Showing(Ui("ErrorPicture")),
            CanvasFor(camera).With<CanvasHitTester>().Holding(
                // One line high: a long text shrinks a little, rather than leave its last word alone on a second line.
                Thing("Text").Pinned(0f, 295f, 1160f, 64f).Writing(out var text, 42, Ink),
                Button("ButtonHome", -130f, out var close),
                Button("ButtonRetry", 130f, out var retry)
                    .With<PulseScaleBehaviour>(pulse => (pulse.AmplitudeInPercent, pulse.PeriodInFrames) = (5, 80))))
        .With<NavigateToErrorSceneController>(error =>
        {
            error.m_ErrorText = text;
            error.m_TextHighlightColor = Tomato;
            error.m_LocalizedStringReference = texts;
            (error.m_CloseButton, error.m_RetryButton) = (close, retry);
        });

    private static Sketch Button(string drawing, float x, out CanvasButton button) =>
        Thing(drawing).Pinned(x, -245f, 190f, 165f).Picturing(drawing).Clicking(out button, "Select", volume: 1f);
}
