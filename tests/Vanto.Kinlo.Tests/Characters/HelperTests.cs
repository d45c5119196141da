/*
 * Checks small helpers apart from any assembled rig: searches bounded by a nested rig, a layer
 * lent to another parent, curve animators and a springy button. The tests build their own objects
 * and, where time matters, step the host frame by frame. Their expected numbers fit 60 frames a
 * second.
 */
using VantoCore.Depth;
using VantoKinlo.Rigs;
using VantoKinlo.UI;
using VantoKinlo.Utils;
using VantoPlayset.Core;

namespace Tests.Characters;

public sealed class HelperTests : GameTest
{
    [Fact]
    public void Searches_neither_enter_nor_leave_a_rig_inside_a_rig()
    {
        var outer = new SceneObject("Outer").Add<KinloCharacter>();
        var own = Below<KinloPart>(outer, "Body");
        var slot = Below<KinloSlot>(own, "Hand");
        // Doll is a rig of its own inside the outer one's slot, so Hat belongs to Doll and the
        // outer search has to leave it out.
        var nested = Below<KinloPart>(Below<KinloCharacter>(slot, "Doll"), "Hat");
        var held = Below<KinloPart>(slot, "Ball");
        held.Object.SetActive(false);

        Assert.Equal([own, held], outer.GetComponentsInChildrenUntilAnother<KinloPart, KinloCharacter>(includeInactive: true));
        Assert.Same(slot, held.GetComponentInParentUntil<KinloSlot, KinloCharacter>());
        // The way up from Hat meets Doll before it meets the slot, and ends there with null.
        Assert.Null(nested.GetComponentInParentUntil<KinloSlot, KinloCharacter>());
        Assert.Null(outer.GetComponentInChildren<KinloPart>(includeInactive: false, part => part == held));
        Assert.Equal("Outer/Body/Hand/Doll/Hat/KinloPart", nested.GetHierarchyPath());
    }

    [Fact]
    public void A_lent_layer_comes_back_as_the_frontmost()
    {
        var (home, away) = (new SceneObject("home").Add<Layer>(), new SceneObject("away").Add<Layer>());
        var (lent, other) = (Below<Layer>(home, "lent"), Below<Layer>(home, "other"));
        var updater = lent.Object.Author<LayerDepthUpdater>(it => it.SetDepthTarget(away));

        updater.AddToTargetLayer();
        Assert.Equal([lent], away.ChildList);
        updater.AddToPreviousLayer();
        // The layer was first among its siblings and returns as the last, behind "other" in the
        // list.
        Assert.Equal([other, lent], home.ChildList);
    }

    /// <summary>
    /// The curve gives twice the place, and the scale is 1 plus that value. After 45 frames the
    /// place is 0.75, so 1 + 1.5 = 2.5, beyond the upper limit of 2. After 91 frames a loop is near
    /// 0.5 again, hence 2; without looping it stops at the lower limit. A duration of zero ends in
    /// the first frame.
    /// </summary>
    [Theory]
    [InlineData(true, 1f, 45, 2.5f)]
    [InlineData(true, 1f, 91, 2f)]
    [InlineData(false, 1f, 91, 1f)]
    [InlineData(false, 0f, 1, 1f)]
    public void An_animator_overshoots_with_its_curve_and_loops_or_goes_back(bool loops, float seconds, int frames, float scale)
    {
        var animator = new SceneObject("icon").Author<UniformScaleAnimator>(it =>
        {
            (it.m_Curve, it.m_ScaleLimits) = (KeyCurve.Line(0f, 0f, 1f, 2f), new(1f, 2f));
            (it.m_IsLooping, it.m_AnimationTime) = (loops, seconds);
        });

        animator.Play();
        Host.Step(frames);

        Assert.Equal(scale, animator.Transform.LocalScale.X, 0.05f);
        Assert.Equal(loops, animator.IsPlaying);
    }

    /// <summary>
    /// Place 0.25 gives 0.5 on the curve, and 10 + 0.5 * 40 = 30 degrees. Place 0.75 gives 1.5,
    /// which would be 70 and is held at 50.
    /// </summary>
    [Theory]
    [InlineData(0.25f, 30f)]
    [InlineData(0.75f, 50f)]
    public void A_turn_that_is_driven_by_hand_ignores_time_and_stays_within_its_limits(float place, float degrees)
    {
        var animator = new SceneObject("icon").Author<RotationAnimator>(it =>
        {
            (it.m_Curve, it.m_RotationLimits) = (KeyCurve.Line(0f, 0f, 1f, 2f), new(10f, 50f));
            (it.m_UseManualUpdate, it.m_AnimationTime) = (true, 1f);
        });

        animator.Play();
        animator.UpdateAnimation(place);
        Host.Step(3);

        Assert.Equal(degrees, animator.Transform.LocalAngle, 0.01f);
    }

    [Fact]
    public void A_button_springs_up_never_turns_inside_out_and_forgets_a_delayed_show_when_hidden()
    {
        var item = new SceneObject("button");
        var body = item.Author<Scaleable>();
        // Weak damping lets the spring shoot past full size, which the check for a scale above 1.1
        // relies on.
        item.Author<ScaleSpring>(it => (it.Stiffness, it.Damping) = (0.15f, 0.2f));
        var button = item.Author<BouncyScalingButton>();

        button.Hide(immediate: true);
        button.ShowAfterDelay(0.5f, null, immediate: false);
        // 25 frames end just before the delay of half a second, so the button must still be
        // hidden.
        Assert.Equal(0f, Scales(25).Max(), 0.01f);
        Assert.InRange(Scales(90).Max(), 1.1f, 2f);

        button.ShowAfterDelay(0.2f, () => Assert.Fail("It showed."), immediate: true);
        button.ShowAfterDelay(0.5f, () => Assert.Fail("It showed."), immediate: true);
        // Hiding has to drop both waiting shows; the 90 frames that follow outlast either delay.
        // The smallest scale must come down to zero without going below it.
        button.Hide(immediate: false);
        Assert.InRange(Scales(90).Min(), 0f, 0.001f);

        // Steps the host once for each sample, so every call also moves time on.
        List<float> Scales(int frames) => [.. Enumerable.Range(0, frames).Select(_ =>
        {
            Host.Step();
            return body.Scale;
        })];
    }

    /// <summary>
    /// Siblings are created in call order, which the searches and layer lists above depend on.
    /// </summary>
    private static T Below<T>(Component parent, string name) where T : Component => new SceneObject(name, parent.Transform).Add<T>();
}
