/*
 * Checks what makes a toy with a character on it react. The constructor puts a puppet on a toy,
 * lets both settle for 30 frames and only then adds the trigger, so the tests can count frames
 * from the trigger's start. A reaction shows either as the puppet's state "react" or, for the
 * body, as a count in m_Hops. The tests tap the toy, give it a piece, send it attach messages or
 * stack it.
 */
using VantoPlayset.Pieces;
using VantoPlayset.Rigs.Behaviours;
using VantoPlayset.Spots;

namespace Tests.Characters;

public sealed class ReactionTests : ToyBoxTest
{
    private readonly Piece m_Toy;
    private readonly Puppet m_Puppet;
    private readonly TriggerRigReaction m_Trigger;
    private int m_Hops;

    public ReactionTests()
    {
        m_Toy = Box.Toy(0f);
        m_Puppet = new(m_Toy.Transform);
        // Signals only when activated, so m_Hops counts how often the body reaction was started.
        var hop = m_Puppet.Mind.Author<SignalingRigBehaviour>(it => it.IsActivateEnabled = true);
        hop.Signal += () => m_Hops++;
        m_Puppet.Mind.Add<BodyReactionActivator>().BodyReaction = hop;
        Host.Step(30);
        m_Trigger = m_Toy.Object.Author<TriggerRigReaction>(it => it.Face = m_Puppet.Face);
    }

    [Fact]
    public void A_tap_gets_a_face_a_hasty_second_nothing_and_a_later_one_the_body()
    {
        // The first tap gets the face. The second, five frames later, changes nothing, and the
        // third, after 25, starts the body. The state stays "react" because nothing here times it
        // out.
        foreach (var (pause, hops) in new[] { (5, 0), (5, 0), (25, 1) })
        {
            Host.Step(pause);
            LetGo(Press(m_Toy));
            Assert.Equal(("react", hops), (m_Puppet.State, m_Hops));
        }
    }

    /// <summary>
    /// Chances of 1 and 0 leave nothing to luck. With no frame between adding the trigger and
    /// giving the piece, even a chance of 1 yields no face.
    /// </summary>
    [Theory]
    [InlineData(1f, 2, "react")]
    [InlineData(1f, 0, "idle")]
    [InlineData(0f, 2, "idle")]
    public void Being_given_something_gets_a_face_by_chance_but_never_while_being_set_up(float chance, int frames, string state)
    {
        m_Trigger.m_SocketReactionProbability = chance;
        Host.Step(frames);

        Box.Toy(default, m_Toy.Socket!);

        Assert.Equal(state, m_Puppet.State);
    }

    [Fact]
    public void A_spot_gets_a_face_on_arrival_and_only_from_the_piece_that_has_the_trigger()
    {
        var below = Box.Toy(3f);
        below.Socket!.Attach(m_Toy);
        // The piece below carries the toy that has the trigger, yet the search does not go up the
        // stack to find it.
        Assert.Null(TriggerRigReaction.FindInstance(below));
        var receiver = m_Toy.Object.Author<FaceReactionOnAttach>(it => it.TriggerRigReaction = TriggerRigReaction.FindInstance(m_Toy));

        receiver.ReceiveMessage(new DetachedMessage(null));
        Assert.Equal("idle", m_Puppet.State);
        receiver.ReceiveMessage(new AttachedMessage(null));
        Assert.Equal("react", m_Puppet.State);
    }

    [Fact]
    public void The_bottom_of_a_stack_feels_the_jump_of_what_lands_on_it_after_the_frame_s_drivers()
    {
        var (below, felt) = (Box.Toy(0.5f), new List<Vector2>());
        m_Toy.Object.Add<RecoilOnAttach>();
        below.Moveable!.OnDidAccelerate += (_, push) => felt.Add(push);

        m_Toy.Floorable!.ClearFloor();
        below.Socket!.Attach(m_Toy);
        // The push is not given inside Attach; it arrives during the frames that follow, and only
        // once.
        Assert.Empty(felt);
        Host.Step(2);

        // The toy goes from x 0 to x 0.5 and the push has x -0.1, so it points against the jump.
        Assert.Equal(0f, Vector2.Distance(new(-0.1f, -0.2f), Assert.Single(felt)), 1e-4f);
    }
}
