using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;

namespace Nestwick.Studio;

/// <summary>The states of a living body. What begins and ends a look, a reaction or a meal is left to whoever uses the body.</summary>
internal sealed class Mind
{
    /// <summary>Its place in the rig's order: first.</summary>
    public const int Priority = 10;

    private const float BreathDepth = 0.014f;
    private const float HopStrength = 0.25f;

    /// <summary>How far from the middle of the view a sleeper is heard.</summary>
    private const float SnoreReach = 7f;
    private const float SnoreVolume = 0.7f;

    private readonly Component[] m_Alive;

    public Mind(PieceKind kind, Expressions looks, Trunk trunk, RotationSpring head, Moveable breath)
    {
        var nature = kind.Temperament;

        // By the golden ratio, so that no two names that are nearly alike breathe nearly in step.
        var phase = kind.Name.Select((letter, index) => letter * (index + 1)).Sum() * 0.618034f % 1f;
        Sketch = Thing("Mind").With(out RigBehaviourDriver driver, it => (it.DriverPriority, it.m_Behaviour) = (Priority, Idle.Compound))
            .With(out RigBehaviourSwitcher switcher, it =>
            {
                it.m_IdleState = Idle.Compound;
                it.m_LookState = Look.Compound;
                it.m_EatReactionState = Eat.Compound;
                it.m_FaceReactionState = React.Compound;
                it.m_SleepState = Sleep.Compound;
            })
            .With<BodyReactionActivator>(it => it.m_BodyReaction = Hop.Compound)

            // The switcher takes the first look behaviour that it finds, so that state comes first.
            .Holding(new[] { Look, Idle, Blink, React, Eat, Sleep, Hop }.Select(state => state.Sketch));
        Driver = driver;
        Switcher = switcher;

        Idle.With(out var breathing, Breathing(nature.Breaths)).With(out EyeTrackingLookBehaviour straightAhead);
        m_Alive = [breathing, straightAhead];

        // Coming back from the short state, the resting face shows its transition: that is the blink.
        Idle.Showing(speaks: false, looks.Resting).LeadingTo(Blink, nature.Blink);
        Blink.Sharing(m_Alive).Lasting(0.1f);
        Look.Sharing(breathing).With<LookBehaviour>(look =>
            {
                (look.HungryExpression, look.LookingExpression) = (looks.Hungry, looks.Looking);
                (look.m_HeadSpring, look.m_MaxLookDistance) = (head, 3f);
                (look.m_HeadAngleLimit, look.m_HeadAngleResponse) = (10f, 0.15f);
            })
            .Showing(speaks: true);
        React.Sharing(m_Alive).Showing(speaks: true, looks.Giggling, looks.Surprised, looks.Happy);
        Eat.Sharing(m_Alive).Showing(speaks: true, looks.Chewing).Pushing<PeriodicForce>([trunk.Squash], chew =>
        {
            (chew.m_AxisAngle, chew.m_Amp) = (90f, 0.015f);
            (chew.m_Freq, chew.m_DutyCycle) = (3f, 0.25f);
        });
        Sleep.With(Breathing(nature.Breaths / 2f, depth: 1.5f)).Sharing(straightAhead).Showing(speaks: false, looks.Asleep)
            .With<FaceAudioBehaviour>(snore =>
            {
                // Not by its volume, which belongs to the places of the nap room.
                snore.ProximityAudio.RolloffCurve = KeyCurve.Ease(0f, SnoreVolume, 1f, 0f);
                snore.ProximityAudio.AudioRolloffDistance = SnoreReach;
            });
        Hop.Pushing<Impulse>([trunk.Squash], hop => (hop.Angle, hop.Magnitude) = (-90f, HopStrength));

        Action<Breathe> Breathing(float breaths, float depth = 1f) => it =>
        {
            (it.MotionTarget, it.m_StartPhase) = (breath, phase);
            (it.m_AmpScale, it.m_FreqScale) = (BreathDepth * depth, breaths);
        };
    }

    public Sketch Sketch { get; }

    public RigBehaviourDriver Driver { get; }

    public RigBehaviourSwitcher Switcher { get; }

    public MindState Idle { get; } = new("Idle");

    public MindState Blink { get; } = new("Blink");

    public MindState Look { get; } = new("Look", looks: true);

    public MindState React { get; } = new("React");

    public MindState Eat { get; } = new("Eat");

    public MindState Sleep { get; } = new("Sleep");

    /// <summary>The body's reaction, which is set off beside the state and never updated.</summary>
    public MindState Hop { get; } = new("Hop");

    /// <summary>Adds a further state, in which the character breathes and looks straight ahead.</summary>
    public MindState AddState(string name)
    {
        var state = new MindState(name).Sharing(m_Alive);
        Sketch.Holding(state.Sketch);
        return state;
    }

    /// <summary>Hands a face to every member that is there by now and wants one.</summary>
    public void Give(Face face)
    {
        foreach (var member in Sketch.Object.GetAllInChildren<FaceBehaviour>()) member.Face = face;
        foreach (var member in Sketch.Object.GetAllInChildren<AttentionBehaviour>()) member.Face = face;
        VantoCore.Assignables.AssignableUtil.AssignInChildren(face, Sketch.Object, includeInactive: true);
    }
}
