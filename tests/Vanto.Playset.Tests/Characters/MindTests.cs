/*
 * Checks the state machine of a character. A message sent through the puppet's driver reaches the
 * switcher, which picks one of the five states, and State reads back the name of the active one.
 * Further tests join members to those states to see when they are begun, updated and ended, and
 * whether they can change the state themselves. Members made by Logging write to m_Log, so the
 * order of calls can be compared as a list.
 */
using VantoPlayset.Rigs.Behaviours;
using VantoPlayset.Toggles;
using VantoSignalFlow;

namespace Tests.Characters;

public sealed class MindTests : ToyBoxTest
{
    private readonly Puppet m_Puppet;
    private readonly List<string> m_Log = [];

    public MindTests() => m_Puppet = new(Box.Fixtures);

    /// <summary>
    /// A face reaction starts only from idle or sleep, so it does not disturb a look. Sleep
    /// interrupts a meal, but waking has an effect only on a sleeper. A reaction that began in
    /// sleep times out to idle and not back to sleep.
    /// </summary>
    [Theory]
    [InlineData("focus", "look")]
    [InlineData("focus defocus", "idle")]
    [InlineData("focus face", "look")]
    [InlineData("focus eat", "eat")]
    [InlineData("eat wake", "eat")]
    [InlineData("eat timeout", "idle")]
    [InlineData("face", "react")]
    [InlineData("eat sleep", "sleep")]
    [InlineData("sleep wake", "idle")]
    [InlineData("sleep face timeout", "idle")]
    [InlineData("sleep body", "sleep")]
    public void Messages_lead_from_state_to_state(string messages, string state)
    {
        foreach (var word in messages.Split(' '))
        {
            // The state is read before dispatching, since the message may change it and Success
            // depends on where it arrived.
            var (before, message) = (m_Puppet.State, Message(word));
            m_Puppet.Driver.DispatchMessage(message);
            if (message is TriggerFaceReactionMessage face) Assert.Equal(before is "idle" or "sleep", face.Success);
        }

        Assert.Equal(state, m_Puppet.State);
    }

    [Fact]
    public void A_state_is_begun_anew_by_switching_the_driver_off_and_on_but_not_by_setting_it_again()
    {
        Logging(m_Puppet.Idle, "begin", it => it.IsActivateEnabled = true);
        Logging(m_Puppet.Idle, "end", it => it.IsDeactivateEnabled = true);

        m_Puppet.Driver.Behaviour = m_Puppet.Idle;
        Assert.Empty(m_Log);

        m_Puppet.Driver.Enabled = false;
        m_Puppet.Driver.Enabled = true;
        // Switching off ends the state once, and switching on ends it again before beginning it. A
        // behaviour must therefore bear a Deactivate while it is not active.
        Assert.Equal(["end", "end", "begin"], m_Log);
    }

    [Fact]
    public void A_rig_does_not_command_one_that_it_carries_at_its_first_message()
    {
        // The rider hangs below the carrier's mind before a first message is sent, so a search
        // through the children could reach it.
        var rider = new Puppet(m_Puppet.Mind.Transform);

        m_Puppet.Driver.DispatchMessage(new TriggerSleepMessage(true));

        Assert.Equal(("sleep", "idle"), (m_Puppet.State, rider.State));
    }

    [Fact]
    public void The_members_after_a_timeout_are_not_updated_once_it_has_ended_their_state()
    {
        Puppet.Join<TimeoutBehaviour>(m_Puppet.Switcher.FaceReactionState, it => it.Duration = 0.49f);
        // Joined after the timeout, and members are updated in that order, so this one misses the
        // frame in which the timeout ends the state.
        Logging(m_Puppet.Switcher.FaceReactionState, "update", it => it.IsUpdateEnabled = true);
        m_Puppet.Driver.DispatchMessage(new TriggerFaceReactionMessage());

        var frames = Host.StepUntil(() => m_Puppet.State == "idle");

        // A timeout of 0.49 seconds is 29.4 frames and so falls in the 30th, which leaves 29
        // updates for the later member.
        Assert.Equal((30, 29), (frames, m_Log.Count));
    }

    [Fact]
    public void A_condition_and_a_delay_change_the_state_from_inside()
    {
        var (mind, sleep) = (m_Puppet.Mind, (Component)m_Puppet.Switcher.SleepState!);
        var isTired = mind.Add<SerializedBool>();
        Puppet.Join<ConditionalBehaviourChange>(m_Puppet.Idle, it =>
        {
            it.m_BoolProvider = isTired;
            it.BehaviourProvider = mind.Author<SerializedRigBehaviour>(next => next.m_RigBehaviour = sleep);
            it.TargetProvider = mind.Add<FindBehaviourChangeTargetInParent>();
        }).Activate();
        // Unlike the condition on the running idle state, this member needs no Activate by hand:
        // entering sleep starts it.
        Puppet.Join<SetBehaviourAfterDelay>(m_Puppet.Switcher.SleepState, it =>
        {
            it.m_BehaviourDriver = m_Puppet.Driver;
            (it.m_Behaviour, it.m_Delay) = (m_Puppet.Look, 0.99f);
        });
        Host.Step(5);
        Assert.Equal("idle", m_Puppet.State);

        isTired.BoolValue = true;
        Host.Step();
        Assert.Equal("sleep", m_Puppet.State);
        // A delay of 0.99 seconds is 59.4 frames, so the change comes on the 60th.
        Assert.Equal(60, Host.StepUntil(() => m_Puppet.State == "look"));
    }

    [Fact]
    public void A_body_reaction_is_set_off_beside_the_state()
    {
        var looks = Make.Place("looks", default, m_Puppet.Root.Transform);
        var (first, second) = (new SceneObject("first", looks.Transform), new SceneObject("second", looks.Transform));
        looks.Add<Toggle>();
        m_Puppet.Mind.Add<BodyReactionActivator>().BodyReaction = looks.Add<ToggleOnBehaviour>();
        Host.Step();

        m_Puppet.Driver.DispatchMessage(new TriggerBodyReactionMessage());

        // The toggle has moved on to its second child while the driver is still idle, so a body
        // reaction does not take the place of a state.
        Assert.Equal((false, true, "idle"), (first.ActiveSelf, second.ActiveSelf, m_Puppet.State));
    }

    [Fact]
    public void A_compound_gives_up_its_last_member_of_a_kind_and_a_look_compound_its_first()
    {
        var members = new[] { m_Puppet.Mind.Add<TimeoutBehaviour>(), m_Puppet.Mind.Add<TimeoutBehaviour>() };
        foreach (var member in members)
        {
            m_Puppet.Idle.AddBehaviour(member);
            m_Puppet.Look.AddBehaviour(member);
        }

        // The same two members are in both compounds in the same order, so the results differ only
        // by the end from which each compound searches.
        Assert.Same(members[1], m_Puppet.Idle.RemoveBehaviour<TimeoutBehaviour>());
        Assert.Same(members[0], m_Puppet.Look.RemoveBehaviour<TimeoutBehaviour>());
        Assert.Null(m_Puppet.Idle.RemoveBehaviour<Impulse>());
        Assert.Equal([members[0]], m_Puppet.Idle.Behaviours);
    }

    /// <summary>
    /// The last arm takes each word not listed: "sleep" gives true, and another word, such as
    /// "wake", gives false.
    /// </summary>
    private static RigBehaviourMessage Message(string word) => word switch
    {
        "focus" => new LookTargetFocusMessage(null),
        "defocus" => new LookTargetDefocusMessage(),
        "timeout" => new TimeoutMessage(),
        "eat" => new TriggerEatReactionMessage(null),
        "face" => new TriggerFaceReactionMessage(),
        "body" => new TriggerBodyReactionMessage(),
        _ => new TriggerSleepMessage(word == "sleep"),
    };

    private void Logging(IRigBehaviour? state, string entry, Action<SignalingRigBehaviour> when) =>
        Puppet.Join(state, when).Signal += () => m_Log.Add(entry);
}
