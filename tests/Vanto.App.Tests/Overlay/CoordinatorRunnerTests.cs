/*
 * Checks how the coordinator runner takes tasks one at a time and how it opens, replaces and
 * closes views. Started and stopped events, loader actions, view listeners and runner hooks write
 * short notes into the shared Calls list, and the tests compare that list as a whole, so both the
 * order and the absence of a call matter. RunNext and CloseIfNotBusy leave work to later frames,
 * which is why the tests settle or step the host before they look.
 */
using VantoStore;

namespace Tests.Overlay;

public sealed class CoordinatorRunnerTests : OverlayTest
{
    public CoordinatorRunnerTests()
    {
        Runner.OnStartedRunning += Note("started");
        Runner.OnStoppedRunning += Note("stopped");
    }

    [Fact]
    public void One_task_runs_one_waits_and_a_third_is_refused()
    {
        // An enumerator does nothing until it is advanced, so "begins" is noted when the runner
        // starts the task and not here. The first runs, the second waits, and the third finds the
        // waiting place taken.
        foreach (var name in new[] { "a", "b", "c" }) Runner.RunNext(Work(name));
        Assert.True(Runner.IsBusy);
        Settle();

        Assert.Equal(["started", "a begins", "a ends", "b begins", "b ends", "stopped"], Calls);
        Assert.Equal(["[CoordinatorRunner] Cannot run coordinator/coroutine. A task is already pending."], TakeErrors());
    }

    [Fact]
    public void A_task_that_the_close_callback_queues_runs_in_the_same_frame_without_a_stop_between()
    {
        Runner.CloseIfNotBusy(() =>
        {
            // The runner is no longer busy when it calls back, so the callback may queue a task.
            Calls.Add($"callback, busy {Runner.IsBusy}");
            Runner.RunNext(Work("next"));
        }, animateLastView: false);

        // Stops after the first frame with more than "started" in the list. Were the task to begin
        // a frame later, the list would end with the callback.
        Host.StepUntil(() => Calls.Count > 1);

        Assert.Equal(["started", "callback, busy False", "next begins"], Calls);
    }

    [Fact]
    public void The_runner_outlives_a_task_and_a_callback_that_throw()
    {
        // Select is lazy, so the exception is thrown when the runner advances the task and not
        // while this line builds it.
        Runner.RunNext(Enumerable.Range(0, 1).Select<int, object>(_ => throw new InvalidOperationException("task")).GetEnumerator());
        Runner.CloseIfNotBusy(() => throw new InvalidOperationException("callback"), animateLastView: false);
        Settle();

        Assert.Equal(2, TakeErrors().Count);
        // Opening a view afterwards proves that the runner still works.
        Assert.False(Open(Loader("Later")).IsBusy);
    }

    [Fact]
    public void Opening_replacing_and_closing_tell_flow_view_and_hooks_in_one_order()
    {
        Runner.OnViewWillAppearAction += view => Calls.Add($"hook will appear, busy {view.IsBusy}");
        Runner.OnViewDidAppearAction += view => Calls.Add($"hook did appear, alpha {view.Group?.Alpha}");
        Runner.OnViewWillDisappearAction += view => Calls.Add($"hook will disappear, alpha {view.Group?.Alpha}");
        Runner.OnViewDidDisappearAction += view => Calls.Add($"hook did disappear, alpha {view.Group?.Alpha}, open {Runner.IsOpen}");

        var first = Open(Watched("A"));
        // Opening B without keeping A closes A completely first, so A's closing notes come before
        // B's opening ones.
        var second = Open(Watched("B"));
        Runner.CloseIfNotBusy(Note("callback"), animateLastView: true);
        Settle();

        Assert.Equal(
            ["started", .. Opening("A"), .. Closing("A", true), .. Opening("B"), .. Closing("B", false), "callback", "stopped"], Calls);
        Assert.False(first.IsAlive() || second.IsAlive());

        static string[] Opening(string name) =>
        [
            $"{name} loaded, active False", $"{name} flow will appear", $"{name} view will appear", $"{name} repaint",
            "hook will appear, busy True", $"{name} flow did appear", $"{name} view did appear", "hook did appear, alpha 1",
        ];

        // The stage is the backdrop: it still stands when A goes, because B follows, and is gone
        // when B, the last view, reports its disappearance.
        static string[] Closing(string name, bool stage) =>
        [
            $"{name} flow will disappear", $"{name} view will disappear", "hook will disappear, alpha 1",
            $"{name} flow did disappear, stage {stage}", $"{name} view did disappear", "hook did disappear, alpha 0, open False",
        ];
    }

    [Fact]
    public void The_backdrop_goes_in_the_same_frame_as_a_last_view_that_does_not_fade()
    {
        var view = Open(Loader("View"));

        Runner.CloseIfNotBusy();
        // Stops at the very frame in which the view is gone or fully transparent. A backdrop that
        // lasted one frame longer would still be found below.
        Host.StepUntil(() => !view.IsAlive() || view.Group?.Alpha == 0f);

        Assert.Null(World.FindFirst<BackgroundView>());
    }

    [Fact]
    public void The_back_key_reaches_only_the_top_view_and_only_while_nothing_runs()
    {
        Open(Loader("Lower")).BackAction = Note("lower");
        Open(Loader("Upper"), keepPrevious: true).BackAction = Note("upper");
        // Drops the notes made while opening, so that the back actions are all that is compared.
        Calls.Clear();

        Escape();
        Runner.CloseIfNotBusy();
        while (Runner.IsBusy) Escape();
        Escape();

        Assert.Equal(["upper", "lower"], Calls);
        // The lower view's back action merely notes the call, so that view stays open.
        Assert.True(Runner.IsOpen);

        void Escape()
        {
            Host.Press(KeyboardKey.Escape);
            Host.Step();
        }
    }

    [Theory]
    [InlineData("no template", null)]
    [InlineData("another asset", "Failed to load View prefab")]
    [InlineData("another view", "Failed to find View type TitleView in prefab")]
    public void A_view_that_cannot_be_made_is_reported_and_closed_like_any_other(string content, string? error)
    {
        var template = content switch
        {
            "another asset" => TestContent.AddResource("Font", new TextFont()),
            "another view" => Template<View>("Plain"),
            _ => null,
        };
        Runner.OpenView(Facade.StoreFactory.CreateViewLoader<TitleView>(template), animated: true, keepPrevious: false);
        Settle();

        var errors = TakeErrors();
        // The report about the missing view comes last, and the reason, where there is one, just
        // before it. A null template gives no reason of its own.
        Assert.StartsWith("View is null for", errors[^1]);
        if (error is not null) Assert.StartsWith(error, errors[^2]);
        Assert.False(Facade.IsReady);

        // The failed view still counts as open, so the facade is not ready until it has been
        // closed. After that the backdrop is the one view left, inactive ones included, so the
        // wrongly typed view has been removed as well.
        Close();
        Assert.True(Facade.IsReady);
        Assert.IsType<BackgroundView>(Assert.Single(World.FindAll<View>(includeInactive: true)));
    }

    [Fact]
    public void An_invalidated_loader_replaces_its_view_and_a_valid_one_has_nothing_to_load()
    {
        var loader = Loader("View");
        var old = Open(loader);
        // The view is there and valid, so there is no loading task to return.
        Assert.Null(loader.LoadView());

        loader.InvalidateView();
        // After invalidating, LoadView returns the work as an enumerator, and nothing is replaced
        // until the runner has carried it out.
        Runner.RunNext(Assert.IsAssignableFrom<IEnumerator>(loader.LoadView()));
        Settle();

        Assert.False(old.IsAlive());
        Assert.NotNull(loader.View);
    }

    private IEnumerator Work(string name)
    {
        Calls.Add($"{name} begins");
        yield return null;
        Calls.Add($"{name} ends");
    }

    private ViewLoader<AnimatedView> Watched(string name)
    {
        var loader = Loader(name);
        loader.OnViewWillAppearAction = _ => Calls.Add($"{name} flow will appear");
        loader.OnViewDidAppearAction = _ => Calls.Add($"{name} flow did appear");
        loader.OnViewWillDisappearAction = _ => Calls.Add($"{name} flow will disappear");
        // Looks for the backdrop at the moment of the call, since a moment later the answer may
        // differ.
        loader.OnViewDidDisappearAction = _ =>
            Calls.Add($"{name} flow did disappear, stage {World.FindFirst<BackgroundView>() is not null}");
        loader.OnViewDidLoadAction = view =>
        {
            Calls.Add($"{name} loaded, active {view.Object.ActiveSelf}");
            // The listener is added as soon as the view is loaded, while it is still inactive, so
            // it is in place before the first appearance call.
            var listener = view.Child<ViewListener>();
            listener.ViewWillAppearImpl = (_, _) => Calls.Add($"{name} view will appear");
            listener.ViewRepaintImpl = _ => Calls.Add($"{name} repaint");
            listener.ViewDidAppearImpl = (_, _) => Calls.Add($"{name} view did appear");
            listener.ViewWillDisappearImpl = (_, _) => Calls.Add($"{name} view will disappear");
            listener.ViewDidDisappearImpl = (_, _) => Calls.Add($"{name} view did disappear");
        };
        return loader;
    }
}
