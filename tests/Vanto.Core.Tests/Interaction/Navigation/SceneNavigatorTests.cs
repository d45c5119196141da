/*
 * Drives the scene navigator through preloading, full navigations, refusals, failures and
 * unloading, and compares what it reports with what is left in the world. Each test starts with
 * scene A current and its two arrival events already in Told. A typical test requests a
 * navigation, which runs over several host steps, then calls Arrive to wait until the navigator is
 * ready again. Scenes are given special behaviour through the set-up callback of AddScene, and the
 * nested Transition records its own calls in the same list as the controllers.
 */
using VantoCore.Scenes;
using VantoImmersiveMode;
using VantoNavigation;

namespace Tests.Navigation;

public sealed class SceneNavigatorTests : NavigationTest
{
    [Fact]
    public void The_first_scene_is_current_at_once_and_a_preloaded_one_sleeps()
    {
        Navigator.LoadScene(B);
        Host.StepUntil(() => Navigator.SceneIsLoaded(B));

        Assert.Equal(["A will in", "A did in"], Told);
        Assert.Equal(A, Navigator.CurrentScene);
        // Both scenes are loaded by now, but the search passes over B because its content is not
        // active.
        Assert.Equal(["A"], World.FindAll<Controller>().Select(controller => controller.Object.Name));
    }

    [Fact]
    public void A_navigation_tells_everyone_in_mirrored_order()
    {
        // Drops the two entries from A's arrival, so that the list below holds this navigation
        // alone.
        Told.Clear();
        Navigator.OnSceneWillTransitionOut += (_, _) => Told.Add("event will out");
        Navigator.OnSceneDidTransitionOut += (_, _) => Told.Add("event did out");
        Navigator.OnSceneWillTransitionIn += (_, _) => Told.Add($"event will in {Navigator.State}");
        Navigator.OnSceneDidTransitionIn += (_, _) => Told.Add($"event did in {Navigator.State}");
        Navigator.OnWillNavigateToScene += next => Told.Add($"will navigate, active: {next.Content.ActiveSelf}");
        Navigator.OnDidNavigateToScene += _ => Told.Add("did navigate");
        ImmersiveModeUtil.Plugin = () => Told.Add("bars hidden");
        ImmersiveModeUtil.RegisterWithSceneNavigator();

        Navigator.NavigateToScene(B, MakeTransition(), MakeTransition(), null, true, true);
        Arrive();

        // On the way out, "will" goes from the transitions to the controller to the navigator's
        // event, and "did" comes back in the opposite order; the way in repeats this with the
        // incoming transition as the outer one. A is destroyed before B is announced, and B is
        // still inactive at that moment. The state turns from Busy to Ready before the "did in"
        // calls, so an observer of those already sees a navigator that is ready.
        Assert.Equal(
        [
            "TOut will out", "TIn will out", "A will out", "event will out", "TOut runs",
            "event did out", "A did out", "TIn did out", "TOut did out",
            "A goes", "will navigate, active: False", "bars hidden",
            "TIn will in", "TOut will in", "B will in", "event will in Busy", "TIn runs",
            "event did in Ready", "B did in", "TOut did in", "TIn did in", "did navigate",
        ], Told);
        Assert.Equal((A, B), (Navigator.PreviousScene, Navigator.CurrentScene));
        Assert.Equal([World.ActiveScene], World.Scenes);
        // Transitions are children of the navigator while in use, so a count of 0 shows that both
        // were removed.
        Assert.Equal(0, Navigator.Transform.ChildCount);
    }

    [Fact]
    public void A_refused_navigation_destroys_what_it_was_given_unless_it_was_only_a_try()
    {
        var (tried, given) = (MakeTransition(), MakeTransition());

        // A is already current, so both requests are refused. The try leaves its transition to the
        // caller and logs nothing; NavigateToScene takes ownership, destroys its transition and
        // logs the single warning.
        Assert.False(Navigator.TryNavigateToScene(A, tried, null, null, true, true));
        Navigator.NavigateToScene(A, given, null, null, true, true);
        Host.Step();

        Assert.True(tried.IsAlive() && !given.IsAlive());
        Assert.StartsWith("SceneNavigator : NavigateToScene \"A\" aborted", Assert.Single(TakeWarnings()));
    }

    [Fact]
    public void The_target_overtakes_preloads_and_the_old_scene_can_be_kept()
    {
        var (first, second) = (AddScene("First"), AddScene("Second"));
        Navigator.LoadScene(first);
        Navigator.LoadScene(second);
        Navigator.LoadScene(B);

        // B was queued last but is loaded ahead of First, as the order of World.Scenes shows
        // below. Second is cancelled while it still waits, so its progress is 0.
        Navigator.NavigateToScene(B, null, null, null, unloadCurrentScene: false, false);
        Navigator.CancelSceneLoad(second);
        Arrive();
        // First was held back by the navigation and needs these steps to finish loading.
        Host.Step(5);

        Assert.Equal(["Assets/A.scn", "Assets/B.scn", "Assets/First.scn"], World.Scenes.Select(scene => scene.AssetPath));
        Assert.Equal((1f, 0f), (Navigator.SceneLoadProgress(A), Navigator.SceneLoadProgress(second)));
        // A is still loaded but no longer active, so B's controller is the only one found.
        Assert.Equal("B", Assert.Single(World.FindAll<Controller>()).Object.Name);
    }

    [Fact]
    public void A_scene_stays_covered_until_all_its_checks_pass_and_then_forgets_them()
    {
        var (isReady, asked) = (false, 0);
        var slow = AddScene("Slow", controller =>
        {
            // This check holds the scene back for the first 30 steps, while the second would pass
            // at once.
            controller.IsReadyCheck += () => isReady;
            controller.IsReadyCheck += () => ++asked > 0;
        });

        Navigator.NavigateToScene(slow, null, null, null, true, true);
        Host.Step(30);
        Assert.DoesNotContain("Slow will in", Told);
        isReady = true;
        Arrive();

        // Reading IsReady again does not run the checks again: the second has been asked just once
        // over the whole navigation.
        Assert.True(Navigator.CurrentSceneController!.IsReady);
        Assert.Equal(1, asked);
    }

    [Theory]
    [InlineData("empty", null)]
    [InlineData("unknown", "could not be loaded")]
    [InlineData("damaged", "could not be loaded. Damaged.")]
    [InlineData("no controller", "SceneNavigator : Scene \"Bad\" was loaded but did not register with SceneNavigator.")]
    public void After_a_target_that_fails_the_old_scene_comes_back_and_the_next_navigation_works(string fault, string? error)
    {
        // The four faults strike at different points: no reference at all, a guid that matches
        // nothing, content that throws while it is built, and a scene that loads but holds no
        // controller. The first logs no error of its own to look for.
        var target = fault switch
        {
            "empty" => default,
            "unknown" => new SceneReference("nobody's guid"),
            "damaged" => TestContent.AddScene("Assets/Bad.scn", () => throw new ContentException("Damaged.")),
            _ => TestContent.AddScene("Assets/Bad.scn", () => [SceneObject.Asleep("Nothing")]),
        };

        // Each fault is tried without and with transitions on the same navigator, so the second
        // round also shows that the first left it usable.
        foreach (var fade in (FadeTransition?[])[null, SceneObject.Asleep("Fade").Author<FadeTransition>()])
        {
            Navigator.NavigateToScene(target, fade?.Clone(), fade?.Clone(), null, true, true);
            Arrive();

            Assert.Equal("A did in", Told[^1]);
            Assert.True(Navigator.CurrentSceneController is { Content: { Name: "A", ActiveInHierarchy: true } });
            // No transition and no half-loaded scene may stay behind: the navigator has no
            // children and only A is loaded.
            Assert.Equal((0, 1), (Navigator.Transform.ChildCount, World.Scenes.Count));
            if (error is not null) Assert.Contains(error, Assert.Single(TakeErrors()));
        }

        Navigator.NavigateToScene(B, null, null, null, true, true);
        Arrive();
        Assert.Equal(B, Navigator.CurrentScene);
    }

    [Fact]
    public void Observers_and_checks_that_throw_do_not_hold_the_navigation_up()
    {
        var rude = AddScene("Rude", controller =>
        {
            controller.IsReadyCheck += () => throw new InvalidOperationException();
            controller.WillTransitionIn += (_, _) => throw new InvalidOperationException();
        });
        Navigator.OnSceneDidTransitionOut += (_, _) => throw new InvalidOperationException();

        Navigator.NavigateToScene(rude, null, null, null, true, true);
        Arrive();

        Assert.Equal("Rude did in", Told[^1]);
        // One error for each of the three throwing callbacks. The check that throws is not
        // repeated and does not keep the scene covered.
        Assert.Equal(3, TakeErrors().Count);
    }

    [Fact]
    public void Once_the_current_scene_is_unloaded_the_next_that_registers_is_current()
    {
        // Nothing is current after this, so B becomes current through a plain LoadScene, without a
        // navigation.
        Navigator.UnloadScene(A);
        Navigator.LoadScene(B);
        Host.Step(3);

        Assert.Equal(["A goes", "B will in", "B did in"], Told[2..]);
        Assert.Equal(B, Navigator.CurrentScene);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_scene_wakes_after_the_old_one_has_gone_and_what_it_makes_at_the_top_level_lives_as_long_as_it_does(bool release)
    {
        var old = Navigator.CurrentSceneController;
        List<SceneObject> made = [];
        // Starts as true so that the test fails if the check below never runs.
        var wokeBesideTheOld = true;
        var maker = AddScene("Maker", controller =>
        {
            // One object is made while the controller is created and one during the ready check.
            // Neither gets a parent, so their lifetime depends on the scene they were made for.
            controller.Created = () => made.Add(new("When loaded"));
            controller.IsReadyCheck += () =>
            {
                wokeBesideTheOld = old.IsAlive();
                made.Add(new("When waking"));
                return true;
            };
        });

        Navigator.NavigateToScene(maker, null, null, null, true, release);
        Arrive();
        Assert.False(wokeBesideTheOld);
        // Exactly two entries also shows that each callback ran once.
        Assert.Equal([true, true], made.Select(item => item.IsAlive()));

        Navigator.NavigateToScene(B, null, null, null, true, release);
        Arrive();
        Assert.DoesNotContain(made, item => item.IsAlive());
    }

    [Fact]
    public void Objects_are_made_and_found_under_the_current_controller()
    {
        var made = SceneObjectUtil.CreateSceneObject("Lamp", typeof(Camera));
        var copy = SceneObjectUtil.Instantiate(made.Get<Camera>()!, Vector3.One, Quaternion.Identity);

        Assert.Same(made, SceneObjectUtil.Find("Lamp"));
        // The copy was given no parent, yet it ends up below the current controller, just as the
        // created object does.
        Assert.Same(Navigator.CurrentSceneController!.Transform, SceneObjectUtil.GetRootTransform(copy));
        Assert.Equal(Vector3.One, copy.Transform.Position);
        Assert.Null(SceneObjectUtil.Find("Sofa"));
        Assert.StartsWith("[SceneObjectUtil.Find]", Assert.Single(TakeWarnings()));
    }

    private Transition MakeTransition()
    {
        var transition = new SceneObject("T").Add<Transition>();
        // The name is read at the time of each call, not here. This matters because the object is
        // called "T" now, and the navigator turns that into "TOut" or "TIn" depending on its role.
        transition.Tell = phase => Told.Add($"{transition.Object.Name} {phase}");
        return transition;
    }

    private sealed class Transition : SceneTransition
    {
        public Action<string> Tell { get; set; } = _ => { };

        /// <summary>
        /// There is no yield here, so "runs" is recorded as soon as Run is called and not when the
        /// returned enumerator first advances.
        /// </summary>
        public override IEnumerator Run()
        {
            Tell("runs");
            return base.Run();
        }

        public override void OnSceneWillTransitionOut(SceneController? controller, SceneTransition? transition) => Tell("will out");

        public override void OnSceneDidTransitionOut(SceneController? controller, SceneTransition? transition) => Tell("did out");

        public override void OnSceneWillTransitionIn(SceneController? controller, SceneTransition? transition) => Tell("will in");

        public override void OnSceneDidTransitionIn(SceneController? controller, SceneTransition? transition)
        {
            Tell("did in");
            base.OnSceneDidTransitionIn(controller, transition);
        }
    }
}
