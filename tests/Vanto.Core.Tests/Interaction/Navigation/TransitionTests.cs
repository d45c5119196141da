/*
 * Checks the fade and circle wipe transitions by their pictures, allocations, timing and sound.
 * Template builds a sleeping transition of either kind, and the tests hand clones of it to the
 * navigator, which consumes what it is given. The picture test paints the old scene red and the
 * new one blue under a white cover, so the colour channels tell what is visible at any moment.
 */
using VantoAudio;
using VantoNavigation;

namespace Tests.Navigation;

public sealed class TransitionTests : NavigationTest
{
    private static readonly Rgba32 s_Old = Rgba.Parse("#ff0000"), s_New = Rgba.Parse("#0000ff");

    [Theory]
    [InlineData(nameof(FadeTransition))]
    [InlineData(nameof(CircleWipeTransition))]
    public void Between_the_scenes_the_cover_is_whole_and_nothing_else_is_ever_seen(string kind)
    {
        // A small window keeps the pictures cheap, as each one is compared pixel by pixel.
        Host.Resize(80, 32);
        AddBackdrop(Navigator.CurrentSceneController!, s_Old);
        var next = AddScene("Next", controller => AddBackdrop(controller, s_New));
        var template = Template(kind, seconds: 0.2f);
        var pictures = new List<Rgba32[]>();

        Navigator.NavigateToScene(next, template.Clone(), template.Clone(), null, true, true);
        while (Navigator.IsBusy)
        {
            Host.Step();
            var picture = Host.TakePicture();
            // Index i runs through the rows: i % 80 is the column and i / 80 the row, so 85 is
            // column 5 of row 1.
            pictures.Add([.. Enumerable.Range(0, 80 * 32).Select(i => picture[i % 80, i / 80])]);
        }

        // The cover is white, so green tells how far a pixel is covered, and red or blue stays full all along.
        var cover = pictures.ConvertAll(pixels => pixels.Average(pixel => pixel.G));
        var peak = cover.IndexOf(cover.Max());
        // The cover starts almost invisible, becomes whole at the peak and is gone at the end.
        // Comparing each half with its sorted copy shows that it only grows before the peak and
        // only shrinks after it.
        Assert.True(cover[0] < 20 && cover[peak] >= 254 && cover[^1] == 0);
        Assert.Equal(cover[..peak].Order(), cover[..peak]);
        Assert.Equal(cover[peak..].OrderDescending(), cover[peak..]);
        // Red and white both have full red, so a lower value before the peak would mean that the
        // new scene or an empty background shows through. Blue does the same from the peak on.
        Assert.All(pictures[..peak], pixels => Assert.DoesNotContain(pixels, pixel => pixel.R < 254));
        Assert.All(pictures[peak..], pixels => Assert.DoesNotContain(pixels, pixel => pixel.B < 254));
    }

    [Theory]
    [InlineData(nameof(FadeTransition))]
    [InlineData(nameof(CircleWipeTransition))]
    public void A_running_transition_allocates_nothing(string kind)
    {
        var template = Template(kind, seconds: 2f);
        Navigator.NavigateToScene(B, template.Clone(), template.Clone(), null, true, true);
        // Gets the start of the transition over with. The 60 measured steps then end at step 70,
        // within the 120 that two seconds take.
        Host.Step(10);

        Assert.Equal(0, AllocatedBy(() => Host.Step(60)));
    }

    [Theory]
    [InlineData(nameof(FadeTransition))]
    [InlineData(nameof(CircleWipeTransition))]
    public void A_transition_without_duration_ends(string kind)
    {
        // A duration of 0 must not stall the progress or leave the navigator busy; arriving takes
        // a few steps all the same.
        var template = Template(kind, seconds: 0f);
        Navigator.NavigateToScene(B, template.Clone(), template.Clone(), null, true, true);

        Assert.InRange(Arrive(), 2, 8);
    }

    [Fact]
    public void A_wipe_sounds_after_its_delay_and_as_long_as_it_lasts()
    {
        var wipe = (CircleWipeTransition)Template(nameof(CircleWipeTransition), seconds: 0.5f);
        (wipe.Delay, wipe.AudioClipIn, wipe.ScalePitchWithDuration) = (0.5f, TestSounds.Level(frames: 60), true);

        Navigator.NavigateToScene(B, wipe.Clone(), null, null, true, true);

        // The delay of 0.5 seconds is 30 steps, and no player exists before it is over.
        Assert.InRange(Host.StepUntil(() => World.FindFirst<AudioPlayer>() is not null), 30, 32);
        // The pitch is doubled so that the sound ends with the half-second wipe.
        Assert.Equal(2f, World.FindFirst<AudioPlayer>()!.Source.Pitch, 3);
    }

    [Fact]
    public void The_standard_fade_is_found_by_its_guid_and_its_absence_is_an_error()
    {
        TestContent.AddResource("Fade", Template(nameof(FadeTransition), seconds: 3f), FadeTransition.TemplateGuid);

        // Only the fade has a template registered under its guid, so the wipe cannot be created
        // and throws.
        Assert.Equal(3f, FadeTransition.Create().Duration);
        Assert.Throws<ArgumentException>(CircleWipeTransition.Create);
        TakeErrors();
    }

    private static void AddBackdrop(SceneController controller, Rgba32 color) =>
        new SceneObject("Camera", controller.Transform).Author<Camera>(camera => (camera.Background, camera.LayerMask) = (color, 1));

    private static SceneTransition Template(string kind, float seconds)
    {
        var top = SceneObject.Asleep(kind);
        if (kind == nameof(FadeTransition)) return top.Author<FadeTransition>(fade => fade.Duration = seconds);

        // The wipe's camera comes after the scene's and keeps the picture already drawn. Its mask
        // of 2 selects layer 1, where the fill lies, while the backdrop cameras with mask 1 see
        // only layer 0.
        var camera = new SceneObject("Camera", top.Transform).Author<Camera>(camera =>
            (camera.Order, camera.Clear, camera.LayerMask) = (100f, CameraClear.Keep, 2));
        var fill = MeshRenderer.AddTo(new("Fill", top.Transform) { RenderLayer = 1 }, null);
        // The focus is off centre, so the circle has to reach the farthest corner to cover the
        // whole picture.
        return top.Author<CircleWipeTransition>(wipe => (wipe.Duration, wipe.Focus, wipe.m_CameraTransform, wipe.m_FillTransform) =
            (seconds, new(0.3f, 0.6f), camera.Transform, fill.Transform));
    }
}
