/*
 * Tests the modules of the single titles and what they share: descriptors, layer names, scene
 * changes, localized artwork and seasonal dress. Some tests go through the loaded types by
 * reflection; others register made-up content under the path where a title looks, then let the
 * title's own class find it. Descriptors and language are global state, so a test sets them before
 * it triggers the code that reads them. Loading takes several frames, which is why many checks
 * wait for a condition.
 */
using Chumlo;
using VantoApp;
using VantoApp.Project;
using VantoCore.Depth;
using VantoLocalization;
using VantoMesh;
using VantoNavigation;
using VantoTitles;

namespace Tests.Titles;

public sealed class TitleModuleTests : TitleTest
{
    [Fact]
    public void Content_can_name_every_titles_descriptor_and_one_controller_for_its_main_scene()
    {
        // The test assembly is left out, so that descriptors declared here do not count as titles.
        var titles = GameTypes.Assemblies.Where(assembly => assembly != GetType().Assembly).SelectMany(assembly => assembly.GetTypes())
            .Where(type => type.IsSubclassOf(typeof(VantoApp.Content.ContentInfo))).Select(type => type.Namespace).ToList();

        // Must be raised or lowered along with the number of titles.
        Assert.Equal(47, titles.Count);
        // Either name will do, but exactly one of the two types must exist and derive directly
        // from the shared controller.
        Assert.All(titles, title => Assert.Single(
            [GameTypes.Find($"{title}.MainSceneController"), GameTypes.Find($"{title}.SkinnyAppSceneController")],
            type => type?.BaseType == typeof(HomeWiringSceneController)));
    }

    [Fact]
    public void A_title_looks_layers_up_in_its_own_descriptor_and_in_no_other()
    {
        TestContent.AddResource("Template/ContentInfo", new Purrcup.ContentInfo { m_TagManager = new() { layers = ["Floor", "Cats"] } });
        // "Cats" has index 1 in the first title and 0 here, so a lookup in the wrong descriptor
        // shows up as a wrong number.
        TestContent.AddResource("crumbit/ContentInfo", new Hamlo.ContentInfo { m_TagManager = new() { layers = ["Cats"] } });
        TestContent.AddResource("Skyvel/ContentInfo", new Hamlo.ContentInfo { m_TagManager = new() });

        Assert.Equal((1, "Floor"), (Purrcup.LayerMask.NameToLayer("Cats"), Purrcup.LayerMask.LayerToName(0)));
        Assert.Equal((0, 0), (crumbit.LayerMask.NameToLayer("Cats"), crumbit.LayerMask.GetMask("Dogs")));
        // A descriptor without layers and a title without any descriptor both throw instead of
        // giving an empty map.
        Assert.Throws<InvalidOperationException>(() => Skyvel.LayerMask.Map);
        Assert.Throws<InvalidOperationException>(() => Turrow.LayerMask.Map);
    }

    [Fact]
    public void The_two_descriptors_with_hooks_undo_what_they_did_when_their_content_is_left()
    {
        var (upright, layered) = (new Bonnick.ContentInfo(), new Menajo.ContentInfo());
        TestContent.AddResource(ProjectInfo.ResourcePath, new ProjectInfo { m_ContentInfo = [upright, layered] });
        // Read before activation, as it is the value that must come back afterwards.
        var before = Display.Orientation;

        upright.OnProjectNavigatorWillActivateContent();
        layered.OnProjectNavigatorWillActivateContent();
        Assert.Equal((ScreenOrientation.Portrait, true), (Display.Orientation, Layer.IsLayerRegistrationDisabled));

        upright.OnProjectNavigatorDidDeactivateContent();
        layered.OnProjectNavigatorDidDeactivateContent();
        // Orientation returns to what it was rather than to a fixed value, and layers can be
        // registered again.
        Assert.Equal((before, false), (Display.Orientation, Layer.IsLayerRegistrationDisabled));
        Assert.Equal((null, 60), (upright.PortraitHelper, FrameClock.TargetFrameRate));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_main_scene_points_an_active_home_button_at_the_project(bool isActive)
    {
        var scene = SceneObject.Asleep("Main").Add<Skyvel.MainSceneController>();
        var button = new SceneObject("Home", scene.Transform).Add<HomeButton>();
        button.Object.SetActive(isActive);

        scene.OnSceneDidTransitionIn(scene, null);
        // The second call shows that the action is assigned and not added: a delegate holding two
        // calls would not equal the single one below.
        scene.OnSceneDidTransitionIn(scene, null);

        Assert.Equal(isActive ? scene.OnHomeButtonClick : null, button.Action);
        // No project has been navigated to in this test, so the click itself has to fail with a
        // clear message.
        Assert.StartsWith("Cannot navigate to project.", Assert.Throws<InvalidOperationException>(scene.OnHomeButtonClick).Message);
    }

    /// <summary>
    /// Both intros get a next scene, but the second also has a title scene of its own, which must
    /// win.
    /// </summary>
    [Theory]
    [InlineData("Bonnick", "Next")]
    [InlineData("Chumlo", "Title")]
    public void An_intro_moves_on_untouched_to_the_scene_that_its_title_wants(string title, string expected)
    {
        var (next, own) = (Add("Next"), Add("Title"));
        // The function runs only when the scene is loaded, so the animator is created inside it,
        // along with its root.
        TestContent.AddScene("Assets/Intro.scn", () =>
        {
            var root = SceneObject.Asleep("Intro");
            VantoApp.IntroSceneController intro = title == "Bonnick"
                ? root.Add<Bonnick.IntroSceneController>()
                : root.Author<Chumlo.IntroSceneController>(it => (it.m_TitleScene, it.IntroAnimator) = (own, Animator(root)));
            intro.NextScene = next;
            return [root];
        });

        SceneLoader.LoadFirst("Intro");

        // No input is given while waiting; the intro must move on by itself.
        Host.StepUntil(() => SceneNavigator.Instance?.CurrentScene.ScenePath == expected);

        static VantoCore.Scenes.SceneReference Add(string name) =>
            TestContent.AddScene($"Assets/{name}.scn", () => [SceneObject.Asleep(name).Add<DelayableSceneController>().Object]);
    }

    [Fact]
    public void A_logo_goes_to_the_sleeping_animator_that_is_there_and_follows_the_language()
    {
        var (english, german, material) = (Book(2), Book(3), new Material());
        var root = SceneObject.Asleep("Logo");
        var animator = Animator(new("Animator", root.Transform));
        // The inactive animator must still be found and used; a second one would break the check
        // for a single animator.
        animator.Object.SetActive(false);
        var loader = root.Add<Bonnick.TitleLoader>();
        loader.m_LocalizedMeshAnimation = InEnglishAndGerman(new Bonnick.LocalizedMeshAnimation(), english, german);
        loader.m_Material = material;
        World.Add("", root);

        Host.StepUntil(() => loader.IsComplete);
        Assert.Same(english, Assert.Single(root.GetAllInChildren<MeshAnimator>()).Animation);
        Assert.All(root.GetAllInChildren<MeshRenderer>(), renderer => Assert.NotNull(renderer.SharedMaterial));

        Locale.Current = new("de");
        Host.StepUntil(() => loader.IsComplete);
        // The same animator shows the new book, so a change of language replaces its content and
        // not the object.
        Assert.Same(german, animator.Animation);
    }

    /// <summary>
    /// With a fixed step of 0.02, a fade of one second takes 1 / 0.02 = 50 frames. One more is
    /// allowed for the frame that ends it, and a fade of zero seconds ends at once.
    /// </summary>
    [Theory]
    [InlineData(0f, 0)]
    [InlineData(1f, 50)]
    public void Artwork_in_a_new_language_replaces_the_old_and_fades_in_by_fixed_steps(float seconds, int frames)
    {
        FrameClock.FixedStep = 0.02f;
        var text = SceneObject.Asleep("Title").Add<Urbix.LocalizedTitleText>();
        text.m_LocalizedTitleMap = InEnglishAndGerman(new LocalizedTemplateReference(), Artwork("City"), Artwork("Stadt"));
        text.m_Material = new();
        text.m_ColorProperty = "_Color";
        (text.m_EndColor, text.m_FadeDuration) = (Rgba.White, seconds);
        World.Add("", text.Object);
        // Gives the English artwork time to appear, so that the change has something to replace.
        Host.Step(10);

        Locale.Current = new("de");
        Host.StepUntil(() => text.CurrentText is not null);

        Assert.InRange(Host.StepUntil(() => text.FadingProcess is null), frames, frames + 1);
        // A single renderer proves that the old artwork is gone.
        var renderer = Assert.Single(text.Object.GetAllInChildren<MeshRenderer>());
        Assert.Equal("Stadt", renderer.Object.Name);
        Assert.True(BlockOf(renderer).GetColor(ShaderProperty.Color).IsNear(Rgba.White));

        static SceneObject Artwork(string name) => MeshRenderer.AddTo(SceneObject.Asleep(name), null).Object;
    }

    /// <summary>
    /// The festive descriptor reports two seasons at once, and Chinese New Year has to win over
    /// Easter. Without a descriptor of its own the test relies on the default one, which gives the
    /// normal season.
    /// </summary>
    [Theory]
    [InlineData(null, Seasons.Normal)]
    [InlineData(typeof(Festive), Seasons.ChineseNewYear)]
    public void A_scene_shows_what_belongs_to_the_season_also_if_it_belongs_to_another_too(Type? descriptor, Seasons season)
    {
        if (descriptor is not null) ContentInfoProxy.ContentInfoType = descriptor;
        else Assert.Equal(typeof(Chumlo.ContentInfo), ContentInfoProxy.ContentInfoType);
        var always = new SceneObject("Always");
        var dress = new SceneObject("Dress").Add<ChooseSeasonalBackground>();
        // Each season lists an object of its own and the shared one. Hiding the other seasons'
        // objects must therefore not hide what the current season also needs.
        dress.SeasonObjectPairs =
            [.. Enum.GetValues<Seasons>().Select(one => new SeasonObjectPair { Season = one, SeasonObjects = [new($"{one}"), always] })];

        Host.Step();

        Assert.Equal(season, Assert.Single(dress.SeasonObjectPairs, pair => pair.SeasonObjects[0]!.ActiveSelf).Season);
        Assert.True(always.ActiveSelf);
    }

    /// <summary>
    /// The old value is matched with regard to case: "easter" becomes the descriptor's "eggs",
    /// while "Easter" is unknown and is not carried over. The old key is removed either way.
    /// </summary>
    [Theory]
    [InlineData("easter", "eggs")]
    [InlineData("Easter", "")]
    public void An_old_theme_moves_to_the_new_key_only_if_it_is_known(string old, string moved)
    {
        ContentInfoProxy.ContentInfoType = typeof(Festive);
        Preferences.SetText("appTheme", old);

        ChooseSeasonalBackground.UpdateAppPrefs();

        Assert.Equal((false, moved), (Preferences.Has("appTheme"), Preferences.GetText("theme")));
    }

    /// <summary>
    /// A static class cannot be instantiated, so the proxy gets only its type and has to find the
    /// members by name. Renaming one here would break that lookup.
    /// </summary>
    private static class Festive
    {
        public const string AppPref_Key_AppTheme = "theme", AppTheme_Default = "auto", AppTheme_Original = "plain";
        public const string AppTheme_ChineseNewYear = "lanterns", AppTheme_Easter = "eggs";

        public static bool IsChineseNewYear => true;

        public static bool IsEaster => true;
    }
}
