/*
 * Checks small components that pass motion and signals on: a dispatcher that turns position
 * changes into felt acceleration, a routing that scales a force, and a chain that compares and
 * copies transforms. Each test wires the parts by hand, triggers the first one and reads what
 * arrives at the last.
 */
using VantoPlayset.Core;
using VantoSignalFlow;

namespace Tests;

public sealed class MotionGlueTests : GameTest
{
    [Fact]
    public void Motion_by_hand_is_felt_as_the_change_of_its_steps_and_a_jump_is_not()
    {
        var body = Make.Body("body");
        var dispatcher = body.Object.Author<KinematicAccelerationDispatcher>(d => (d.m_Moveable, d.m_OutputScale) = (body, 2f));
        var felt = new List<float>();
        body.OnDidAccelerate += (_, change) => felt.Add(change.X);

        // The steps are 1, 3 and 3. The change from 0 to 1, doubled, is 2, the change from 1 to 3
        // gives 4, and an equal step raises nothing.
        foreach (var x in (float[])[1f, 4f, 7f]) dispatcher.Position = new(x, 0f);
        // The jump leaves the remembered speed at 3, so the following step of 3 is no change
        // either.
        dispatcher.SetPosition(new(50f, 0f), updateVelocity: false);
        dispatcher.Position = new(53f, 0f);

        Assert.Equal([2f, 4f], felt);
        Assert.Equal(default, body.Velocity);
    }

    [Fact]
    public void A_routed_push_is_scaled_and_goes_nowhere_once_its_target_is_gone()
    {
        var target = Make.Place("target").Author<Stretchable>();
        var routing = Make.Place("routing").Author<ForceRouting>(r => (r.Target, r.ForceScale) = (target, 0.5f));

        routing.ApplyForce(new(0f, 2f));
        target.Object.Destroy();
        // Lets the destruction take effect before the second push, which must neither throw nor
        // add to the 2 * 0.5 = 1 already given.
        Host.Step();
        routing.ApplyForce(new(0f, 2f));

        Assert.Equal(1f, target.ScaleVelocity);
    }

    /// <summary>
    /// The reference is 2 high and the comparison is strict, so 3 matches but an equal 2 does not.
    /// </summary>
    [Theory]
    [InlineData(3f, true)]
    [InlineData(2f, false)]
    [InlineData(1f, false)]
    public void A_chain_of_signals_matches_an_object_to_its_reference_only_while_it_is_above_that(float height, bool matches)
    {
        var (item, reference) = (Make.Place("item", new(-9f, height)), Make.Place("reference", new(5f, 2f)));
        (item.Transform.LocalZ, reference.Transform.LocalScale) = (7f, new(2f));
        var (first, second) = (Provide(item), Provide(reference));
        var clock = item.Add<VantoPlayset.Spots.SignalingSpotDriver>();
        var comparer = item.Author<TransformPositionComparer>(c =>
        {
            (c.m_SignalProvider, c.m_TransformProvider, c.m_ReferenceTransformProvider) = (clock, first, second);
            (c.m_Axis, c.m_Comparison) = (TransformPositionComparer.Axes.Y, TransformPositionComparer.Comparisons.GreaterThan);
        });
        item.Author<TransformStateMatcher>(m =>
            (m.m_SignalProvider, m.m_TransformProvider, m.m_ReferenceTransformProvider) = (comparer, first, second));

        // One update runs the whole chain: the clock signals the comparer, and the comparer
        // signals the matcher only if its comparison holds.
        clock.UpdateDriver();

        // A match copies x, y and scale from the reference, but the item keeps its own depth of 7.
        Assert.Equal(matches ? new(5f, 2f, 7f) : new(-9f, height, 7f), item.Transform.Position);
        Assert.Equal(matches ? 2f : 1f, item.Transform.LocalScale.X);

        static TransformProvider Provide(SceneObject place) => place.Author<TransformProvider>(p => p.Transform = place.Transform);
    }
}
