/*
 * Checks how a puppet finds something to look at, how long it keeps looking and what its head and
 * face do meanwhile. Targets enter a LookTargetMap on the root of the toy box, and a focuser or a
 * message sent by hand moves the puppet from its idle state to its look state. Members joined to
 * that look state then tilt the head, choose a face or give the target up again.
 */
using VantoPlayset.Looking;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs.Behaviours;

namespace Tests.Characters;

public sealed class LookTests : ToyBoxTest
{
    private readonly LookTargetMap m_Map;
    private readonly Puppet m_Puppet;

    public LookTests()
    {
        m_Map = Box.Root.Add<LookTargetMap>();
        m_Puppet = new(Box.Fixtures);
    }

    [Fact]
    public void Targets_are_found_where_they_are_now_and_leave_when_they_are_switched_off()
    {
        var targets = Enumerable.Range(0, 5).Select(x => TargetAt(x, 0f)).ToList();
        // Targets at x 1 and 3 lie on the border of the area and are included.
        Assert.Equal(targets[1..4], m_Map.GetTargets(new(1f, 0f), new(3f, 0f)));

        targets[0].Transform.XY = new(9f, 0f);
        targets[4].Transform.XY = new(-9f, 0f);
        targets[2].Enabled = false;

        // The result is ordered by position and not by creation: the target moved to -9 comes
        // first. The one at 9 is outside and the third is disabled.
        Assert.Equal([targets[4], targets[1], targets[3]], m_Map.GetTargets(new(-10f, 0f), new(5f, 0f)));
    }

    [Fact]
    public void The_closest_held_thing_is_looked_at_until_it_has_been_let_go_for_the_attention_span()
    {
        // The puppet's own target sits at its face and would be the nearest, so the focuser has to
        // be told to exclude it.
        var (toy, own) = (Box.Toy(6f), TargetAt(0f, 0f));
        var held = toy.Object.Author<GrabbedLookTarget>(it => it.m_Grabbable = toy.Grabbable);
        Puppet.Join<LookTargetFocuser>(m_Puppet.Idle, it =>
        {
            (it.Face, it.ExcludeTarget) = (m_Puppet.Face, own);
            (it.Interval, it.ViewExtent) = (0.1f, 3f);
        });
        Puppet.Join<LookTargetDefocuser>(m_Puppet.Look, it =>
        {
            (it.Face, it.AttentionSpan) = (m_Puppet.Face, 1f);
            (it.Interval, it.ViewExtent) = (0.5f, 3f);
        });
        // At 3.2 the held toy is just beyond the view extent of 3, so the puppet stays idle.
        var finger = Carry(toy, 3.2f, 0f);
        Assert.Equal("idle", m_Puppet.State);

        // Holding for 200 frames is over three times the attention span, which shows that the span
        // does not run while the toy is held.
        finger.DragTo(Box.Pixel(2.5f, 0f), 5).Hold(200);
        Assert.Equal(("look", held), (m_Puppet.State, m_Puppet.Look.Target));

        finger.Release();
        // The span is 60 frames and the check is made at intervals of 30, so the end is given as a
        // range and not as one frame.
        Assert.InRange(Host.StepUntil(() => m_Puppet.State == "idle"), 90, 126);
    }

    /// <summary>
    /// The tilt grows with the distance up to 1, so a target half a unit away gives 5 of the 10
    /// degrees. Straight up gives none, and two hats leave a quarter.
    /// </summary>
    [Theory]
    [InlineData(4f, 4f, 0, 10f)]
    [InlineData(-4f, 4f, 0, -10f)]
    [InlineData(0f, 4f, 0, 0f)]
    [InlineData(0.3536f, 0.3536f, 0, 5f)]
    [InlineData(4f, 4f, 2, 2.5f)]
    public void A_head_tilts_towards_the_diagonals_and_less_under_a_load(float x, float y, int hats, float tilt)
    {
        var crown = Make.Socket("crown");
        for (var i = 0; i < hats; i++) crown.Attach(Make.Piece("hat"));
        Puppet.Join<HeadTiltingLookBehaviour>(m_Puppet.Look, it => (it.Face, it.m_HeadSpring) = (m_Puppet.Face, m_Puppet.Head))
            .Object.Author<OccupiedSocketHeadTiltingModifier>(it => it.m_Socket = crown);

        m_Puppet.Driver.DispatchMessage(new LookTargetFocusMessage(TargetAt(x, y)));
        Host.Step(2);
        // A spring that covers a fifth of the remaining way each frame has covered 1 - 0.8 * 0.8 =
        // 0.36 after two.
        Assert.Equal(0.36f * tilt, m_Puppet.Head.Rotatable!.Degrees, 0.01f);

        m_Puppet.Driver.DispatchMessage(new LookTargetDefocusMessage());
        // Only the rest angle is back at zero at once; the head itself still has to follow.
        Assert.Equal(0f, m_Puppet.Head.RestAngle);
    }

    [Theory]
    [InlineData(true, "hungry")]
    [InlineData(false, "looking")]
    public void A_conditional_look_runs_the_face_that_is_offered_for_its_target(bool isFood, string expression)
    {
        var look = Puppet.Join<ConditionalLookBehaviour>(m_Puppet.Look);
        foreach (var name in new[] { "hungry", "looking" })
        {
            var face = look.Object.Author<FaceBehaviour>(it => (it.Face, it.m_Expressions) = (m_Puppet.Face, [Puppet.Expression(name)]));
            look.Object.Author<EdibleLookBehaviourProvider>(it => (it.m_IsTargetEdible, it.m_FaceBehaviour) = (name == "hungry", face));
        }

        var target = TargetAt(1f, 0f);
        // The piece must be on the target's object before the message goes out, because the face
        // is chosen for the target in it.
        target.Object.Add<Piece>().IsEdible = isFood;
        m_Puppet.Driver.DispatchMessage(new LookTargetFocusMessage(target));
        // Seventy frames are longer than the one-second transition of the puppet's face.
        Host.Step(70);

        Assert.Equal(expression, m_Puppet.Face.Expression!.Name);
    }

    private GrabbedLookTarget TargetAt(float x, float y)
    {
        var target = Make.Place("target", new(x, y), Box.Fixtures).Add<GrabbedLookTarget>();
        // This target is given no grabbable, so it is activated by hand.
        target.Activate();
        return target;
    }
}
