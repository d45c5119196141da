/*
 * Works the developer page for moments through its buttons: who gets to see it, what it says
 * without an adaptor, and a round of saving and deleting. Open prepares the page for the tests
 * that use it.
 */
using System.IO;
using VantoDebug;
using VantoMoments;

namespace Tests.Capture;

public sealed class MomentsPageTests : MomentsTest
{
    [Fact]
    public void Players_have_no_such_page()
    {
        MomentsDevUI.Install();

        Assert.False(DevUI.Instance.HasPage("Moments"));
    }

    [Fact]
    public void Without_an_adaptor_the_page_says_so_saves_nothing_and_keeps_the_log_quiet()
    {
        MomentsAdaptor.CreateMomentsAdaptorImpl = null;
        Open();

        Host.Click("Show Processing Details", "Show Capture Details", "Save a New Moment");

        Assert.Contains(TestGui.Texts, text => text.Contains("Not Logged In"));
        // Elsewhere a missing adaptor causes warnings. The page is drawn again and again, so it
        // has to find out without asking aloud.
        Assert.Equal((DevUI.DevUIState.Visible, 0), (DevUI.Instance.State, TakeWarnings().Count));
    }

    [Fact]
    public void A_developer_saves_the_screen_without_the_overlay_and_has_a_pass_delete_it()
    {
        var page = Open();
        new SceneObject("Camera").Add<Camera>().Background = Rgba.White;

        Host.Click("Save a New Moment");
        Host.StepUntil(() => !page.IsCapturing);
        var picture = PictureFiles.Decode(File.ReadAllBytes(Directory.GetFiles(Path.Combine(AccountFolder, Cached[0]), "*.png")[0]))!;
        // The camera sees only white, so -1, no pixel of another colour, proves that the open page
        // is not in the picture.
        Assert.Equal((Display.Width, -1), (picture.Width, picture.Pixels.IndexOfAnyExcept(Rgba32.White)));
        Assert.Equal("1 moments cached for family", page.DevParams.CacheCheckResult);

        Adaptor.IsConnectionOkForUpload = true;
        Host.Step(2);
        // No service is set up here, so the count can fall to 0 only because the pass deletes.
        Host.Click("Full", "Show Processing Details", "Set Handling To: Delete", "Start Processing");
        Host.StepUntil(() => page.DevParams.CacheCheckResult == "0 moments cached for family");
        Host.Click("Enable real uploads");
        Assert.False(MomentsCache.Instance!.DeleteMomentsWithoutUploading);
    }

    private MomentsDevUI Open()
    {
        Host.Resize(1280, 1000);
        // Has to come before Install, which adds no page for players.
        AppFacts.IsForDeveloper = true;
        MomentsDevUI.Install();
        DevUI.Instance.IsFullScreen = true;
        DevUI.Instance.ShowPage("Moments");
        Host.Step(2);
        return World.FindFirst<MomentsDevUI>()!;
    }
}
