/*
 * Checks the scenes and services around the start of the app: title, intro, splash and error
 * scene, the exit event, content settings and the frame rate. The scene tests enter a scene
 * through GoTo or EnterFarm, act on it by a tap or a view's method, and then read where the
 * navigator came to rest. Warnings and errors that a test provokes are taken out and checked by
 * that test.
 */
using Standalone.Project;
using VantoApp;
using VantoApp.Analytics;
using VantoApp.ContentSettings;
using VantoApp.Project;
using VantoAudio;
using VantoLocalization;
using VantoNavigation;
using VantoTouch;

namespace Tests.Shell;

public sealed class StartUpSceneTests : ShellTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_start_button_fades_the_music_out_and_enters_the_content_even_if_another_fade_cuts_in(bool cutsIn)
    {
        var title = GoToTitle(title => (title.Music, title.ContentInfo) = (TestSounds.Level(10), Farm));
        Host.Step(70);
        Assert.True(title.MusicPlayer is { IsPlaying: true });

        Host.Tap(default);
        Host.Step(15);
        Assert.InRange(SoundListener.Volume, 0.2f, 0.8f);
        Assert.False(title.StartButton!.Get<TouchArea>()!.Enabled);
        // Fifteen steps leave the volume between 0.2 and 0.8, so the fade is under way when the
        // other one cuts in. Left alone, the title must start to navigate within 16 more steps; a
        // fade that cuts in may delay this to 40 but must not prevent it.
        if (cutsIn) AudioManager.Instance!.FadeIn(0.1f);
        Host.StepUntil(() => Navigator.IsBusy, limit: cutsIn ? 40 : 16);

        // The tuple is evaluated from left to right, so the volume is read after the arrival, when
        // it must be back at 1.
        Assert.Equal(("Farm/Main", 1f), (Arrive(), SoundListener.Volume));
    }

    [Fact]
    public void A_title_whose_next_scene_fails_has_a_working_button_again()
    {
        var title = GoToTitle(title => title.NextScene = new("lost"));
        Host.Tap(default);
        Host.Step(40);
        Assert.Single(TakeErrors());

        title.NextScene = Project.MainScene;
        Host.Tap(default);
        Host.Step(40);

        Assert.Equal("Home", Arrive());
    }

    [Fact]
    public void A_controller_is_offered_touches_only_while_it_wants_them()
    {
        var intro = GoTo<IntroSceneController>("Intro", intro => intro.NextScene = Project.MainScene);

        intro.ReceiveTouches = false;
        Host.Tap(default);
        Assert.Equal("Intro", Arrive());
        intro.ReceiveTouches = true;
        Host.Tap(default);
        Assert.Equal("Home", Arrive());
    }

    [Fact]
    public void Any_button_of_the_splash_fades_on_once()
    {
        TestContent.AddResource("Fade", SceneObject.Asleep("Fade").Author<FadeTransition>(), FadeTransition.TemplateGuid);
        var splash = GoTo<SplashSceneController>("Splash", splash =>
            splash.m_SplashView = new SceneObject("View", splash.Transform).Add<SplashView>());
        Assert.Contains("[Standalone] Could not find next scene", TakeWarnings());
        splash.NextScene = Project.MainScene;

        var view = World.FindFirst<SplashView>()!;
        // Both calls come in the same frame, and the second must not start another fade. The
        // search below includes inactive objects, so a fade that was only switched off would be
        // found too.
        view.Cancel();
        view.Continue();

        Assert.Equal("Home", Arrive());
        Assert.Empty(World.FindAll<FadeTransition>(includeInactive: true));
    }

    [Theory]
    [InlineData(ProjectNavigatorError.NoWifi, "Please turn on WiFi to continue downloading!")]
    [InlineData(ProjectNavigatorError.NoInternet, "Oops. No internet connection!")]
    [InlineData(ProjectNavigatorError.RunOutOfDiskSpace, "No space left. Try clearing some unused apps!")]
    [InlineData(ProjectNavigatorError.UnknownError, "Something went wrong. Please try again!")]
    public void The_error_scene_names_the_kind_of_failure_that_a_handler_has_settled_on(ProjectNavigatorError kind, string expected)
    {
        Project.m_NavigateToErrorScene = AddScene<NavigateToErrorSceneController>("Sorry", error =>
            (error.m_ErrorText, error.m_LocalizedStringReference) = (error.Object.Add<CanvasText>(), new LocalizedStringReference()));
        // Without its bundle the content cannot load, and the handler then replaces the error by
        // the kind under test before the error scene reads it.
        MemoryContent.RemoveBundle("farm-resources");
        Navigator.NavigateToContentDidLoadAssetBundles += (_, _) => Navigator.Error = kind;

        EnterFarm();

        Assert.Equal(expected, World.FindFirst<CanvasText>()!.Text);
        Assert.NotEmpty(TakeErrors());
    }

    [Fact]
    public void Only_the_exit_event_is_told_the_scene()
    {
        EnterFarm();
        var decorator = new AppExitEventInfoDecorator();

        // The content's main scene has the path "Farm/Main", of which the event gets the last
        // part.
        Assert.Equal("Main", decorator.DecorateEventInfo("App Exit", [])["Scene"]);
        Assert.Empty(decorator.DecorateEventInfo("App Start", []));
    }

    [Fact]
    public void Of_two_settings_of_a_class_the_first_counts_until_the_next_list_replaces_it()
    {
        Assert.Null(ContentSettingsUtil.GetContentSettings<ThemeContentSettings>());
        ContentSettingsUtil.SetContentSettings([new ThemeContentSettings { m_Theme = 1 }, new ThemeContentSettings { m_Theme = 2 }]);
        Assert.Equal(1, ContentSettingsUtil.GetContentSettings<ThemeContentSettings>()?.Theme);
        ContentSettingsUtil.SetContentSettings([]);
        Assert.Null(ContentSettingsUtil.GetContentSettings<ThemeContentSettings>());

        // One warning for each step in turn: the question before any list was set, the second
        // setting of the same class, and the question after the empty list.
        Assert.Collection(TakeWarnings(),
            warning => Assert.Contains("never set", warning),
            warning => Assert.Contains("(ThemeContentSettings) already exists", warning),
            warning => Assert.Contains("Could not find type", warning));
    }

    [Theory]
    [InlineData(null, 60)]
    [InlineData(24, 24)]
    public void The_frame_rate_is_halved_in_the_background_and_restored_unless_it_was_changed(int? meanwhile, int expected)
    {
        FrameRateCrashFix.TryGettingInstance();
        FrameClock.TargetFrameRate = 60;

        Host.Minimise();
        Assert.Equal(30, FrameClock.TargetFrameRate);
        // Null writes back the halved 30, which counts as unchanged, so 60 returns; 24 differs
        // from 30 and is kept.
        FrameClock.TargetFrameRate = meanwhile ?? 30;
        Host.Restore();

        Assert.Equal(expected, FrameClock.TargetFrameRate);
    }

    private TitleSceneController GoToTitle(Action<TitleSceneController> setUp) => GoTo<TitleSceneController>("Title", title =>
    {
        // The button is complete before setUp runs. It takes touches anywhere, so a tap at the
        // default position hits it.
        var button = new SceneObject("Start", title.Transform);
        button.Add<TouchArea>().TouchAnywhere = true;
        button.Add<TitleSceneTouchAreaObserver>();
        setUp(title);
    });
}
