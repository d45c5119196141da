using VantoApp;
using VantoLayout;
using VantoTouch;
using VantoUtils;
using static Nestwick.Studio.ShellParts;

namespace Nestwick.Studio;

/// <summary>The home button, for any content's scene. It starts hidden, until its owner gives it an action and shows it.</summary>
internal static class HomeButtonSketch
{
    /// <summary>The side of the corner that takes the taps, which is more than the house covers.</summary>
    private const float Size = 1.6f;

    /// <summary>Above the rank of any toy, below the developer overlay.</summary>
    private const int TouchPriority = 9000;

    /// <summary>Makes the button. It stands far above the scene, where no camera but its own looks.</summary>
    public static Sketch Make() => Thing("HomeButton").At(0f, 100f).With<HomeButton>(button => button.StartHidden = true).Holding(
        Board(HomeButtonLayer, cameraOrder: 40, out var camera).Holding(
            Thing("Meshes").Aligned(AlignMode.TopLeft, Size)
                .With<TouchArea>(area =>
                {
                    area.Camera = camera;
                    area.Priority = TouchPriority;
                    area.UseRendererBounds = false;
                    area.Extents = new(Size / 2f);
                })
                .With<TouchAreaObserver>()
                .Holding(
                    Face("Home", "ButtonHome"),
                    Face("Confirm", "ButtonConfirm").Inactive().With<SoundSource>(sound =>
                        (sound.Clip, sound.PlayOnEnable) = (SoundDesk.Clip("HomeArm"), true)))));

    private static Sketch Face(string name, string drawing) => Thing(name).OnLayer(HomeButtonLayer).Scaled(0.5f)
        .Showing(Ui(drawing).Centered())
        .With<BounceScaleBehaviour>(bounce => (bounce.AmplitudeInPercent, bounce.Enabled) = (20f, false));
}
