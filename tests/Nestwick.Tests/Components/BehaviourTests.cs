using Nestwick.Rigs;
using Nestwick.Rigs.Behaviours;
using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Eating;
using VantoPlayset.Effects.Rain;
using VantoPlayset.Rigs.Behaviours;

namespace Tests;

public sealed class BehaviourTests : GameTest
{
    [Fact]
    public void A_second_hand_ticks_with_the_clock_and_catches_up_one_tick_after_a_jump()
    {
        SetSecond(45);
        var spring = Spring();
        var hand = spring.Object.Author<TickMotion>(it => it.m_RotationSpring = spring);
        Assert.Equal(90f, spring.Rotatable!.Degrees);

        foreach (var (second, degrees) in new[] { (45, 90f), (46, 84f), (59, 84f), (0, 0f), (1, -6f) })
        {
            SetSecond(second);
            hand.UpdateBehaviour();
            Assert.Equal(degrees, spring.RestAngle);
        }

        void SetSecond(int second) => Host.SetClock(new DateTime(2030, 1, 1, 9, 0, second, 500, DateTimeKind.Utc));
    }

    [Fact]
    public void A_bell_swings_about_the_angle_it_hung_at_for_a_second_though_it_was_deactivated_as_it_woke()
    {
        var spring = Spring();
        spring.RestAngle = 5f;
        var bell = spring.Object.Author<RingMotion>(it => it.m_RotationSpring = spring);
        bell.Deactivate();
        bell.Activate();
        List<float> angles = [];

        for (var frame = 0; frame < 70; frame++)
        {
            Host.Step();
            bell.UpdateBehaviour();
            if (angles.LastOrDefault() != spring.RestAngle) angles.Add(spring.RestAngle);
        }

        Assert.Equal([5f, 15f, -5f, 15f], angles[..4]);
        Assert.InRange(angles.Count, 16, 22);
        Assert.Equal(5f, angles[^1]);
    }

    [Theory]
    [InlineData(BehaviourSelector.BehaviourSelectorMode.Cycle)]
    [InlineData(BehaviourSelector.BehaviourSelectorMode.Random)]
    public void A_selector_keeps_its_pick_until_it_is_deactivated_and_never_repeats_it(BehaviourSelector.BehaviourSelectorMode mode)
    {
        var spring = Spring();
        var selector = spring.Object.Author<BehaviourSelector>(it =>
            (it.m_SelectorMode, it.m_Behaviours) = (mode, [Push(1), Push(2), Push(3)]));
        List<int> picks = [];

        for (var turn = 0; turn < 30; turn++)
        {
            spring.Rotatable!.AngularVelocity = 0f;
            selector.Activate();
            selector.Activate();
            selector.Deactivate();
            picks.Add(Maths.RoundToInt(spring.Rotatable.LinearVelocity.X * 5f));
        }

        Assert.Equal([1, 2, 3], picks.Distinct().Order());
        Assert.DoesNotContain(picks.Zip(picks.Skip(1)), pair => pair.First == pair.Second);
        Assert.Equal(mode == BehaviourSelector.BehaviourSelectorMode.Cycle, picks.Select((pick, i) => pick == i % 3 + 1).All(same => same));

        RigBehaviour Push(int tenths) => spring.Object.Author<HandTurnBehaviour>(it =>
            (it.m_RotationSpring, it.m_Force) = (spring, tenths / 10f));
    }

    [Theory]
    [InlineData(18, 0)]
    [InlineData(33, 4)]
    public void Tears_come_after_their_delay_unless_the_crying_has_ended(int frames, int drops)
    {
        var eye = new SceneObject("eye").Add<Layer>();
        var pool = new SceneObject("pool").Add<RaindropPool>();
        new SceneObject("drop", pool.Transform).Add<Raindrop>();
        var splats = eye.Object.Author<FoodSplatDriver>(it => (it.m_Pool, it.m_Density) = (pool, 4));
        var tears = eye.Object.Author<CryingTears>(it => (it.m_FoodSplatDriver, it.m_EyeLayer, it.m_Delay) = (splats, eye, 0.5f));

        tears.Activate();
        Host.Step(frames);
        tears.Deactivate();
        Host.Step(30);

        Assert.Equal(drops, splats.SplatCount);
    }

    [Fact]
    public void Each_activation_plays_the_named_state_from_its_start()
    {
        var arm = new SceneObject("arm").Transform;
        var animator = arm.Object.Author<StateAnimator>(it => it.States = [State("Lower", -60f), State("Raise", 60f)]);
        var trigger = arm.Object.Author<AnimatorTrigger>(it => (it.m_Animator, it.m_StateName) = (animator, "Raise"));

        for (var round = 0; round < 2; round++)
        {
            trigger.Activate();
            Host.Step(20);
            Assert.Equal(20f, arm.LocalAngle, 1f);
        }

        AnimatorState State(string name, float angle) =>
            new() { Name = name, Tracks = [new(arm, PoseChannel.Angle, KeyCurve.Line(0f, 0f, 1f, angle))] };
    }

    private static RotationSpring Spring() => new SceneObject("joint").Author<Rotatable>().Object.Author<RotationSpring>();
}
