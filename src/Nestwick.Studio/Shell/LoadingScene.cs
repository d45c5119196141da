/*
 * Makes the loading scenes and the spinner, which are separate sketches. ShellChapter calls Make
 * once for the way to the content and once for the way to the project, so only the controller
 * differs. The spinner is built once, and both ways share it.
 */
using VantoApp;
using VantoLayout;
using VantoNavigation;
using static Nestwick.Studio.ShellParts;

namespace Nestwick.Studio;

/// <summary>What shows between two wipes: a pinwheel in a patch of sky. Around it is the wipe's colour, so nothing flashes.</summary>
internal static class LoadingScene
{
    public static Sketch Make<TController>() where TController : SceneController => Thing("Loading").With<TController>().Holding(
        SceneCamera(Transitions.WipeColor, out _),
        Thing("Window").At(0f, 2.6f).Showing(Ui("LoadingWindow")));

    /// <summary>
    /// The spinner brings its own board and camera, with order 60 against the home button's 40.
    /// </summary>
    public static Sketch Spinner() => Thing("LoadingSpinner").With<LoadingSpinner>().Holding(
        Board(SpinnerLayer, cameraOrder: 60, out var camera).Holding(
            Thing("Middle").Aligned(AlignMode.MiddleCenter, 1f).Holding(
                Thing("Pinwheel").At(0f, -1.6f).Playing(FlipBook.Of("ui/Spinner-", framesPerSecond: 20), loops: true)),
            CanvasFor(camera).Holding(
                Thing("Percent").Pinned(0f, -215f, 300f, 60f).With<CanvasText>(text =>
                {
                    text.Text = "0%";
                    text.FontSize = 36;
                    text.Weight = TextWeight.Bold;
                    text.Color = Ink;
                }))));
}
