using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;

namespace Nestwick.Studio;

/// <summary>One state of a rig while it is being written: an object with a compound, whose members run in the order of adding.</summary>
internal sealed class MindState
{
    private readonly List<Component> m_Members;

    public MindState(string name, bool looks = false)
    {
        Sketch = Thing(name);
        if (looks)
        {
            Sketch.With(out CompoundLookBehaviour compound);
            (Compound, m_Members) = (compound, compound.m_Behaviours);
        }
        else
        {
            Sketch.With(out CompoundBehaviour compound);
            (Compound, m_Members) = (compound, compound.m_Behaviours);
        }
    }

    public Sketch Sketch { get; }

    /// <summary>What stands for the state.</summary>
    public Component Compound { get; }

    /// <summary>Adds a member on the state's own object.</summary>
    public MindState With<T>(Action<T>? setUp = null) where T : Component, IRigBehaviour => With(out _, setUp);

    /// <summary>Does the same and names the member.</summary>
    public MindState With<T>(out T member, Action<T>? setUp = null) where T : Component, IRigBehaviour
    {
        Sketch.With(out member, setUp);
        return Sharing(member);
    }

    /// <summary>Adds members that stand elsewhere, and go on where they were when one state follows another.</summary>
    public MindState Sharing(params IEnumerable<Component> members)
    {
        m_Members.AddRange(members);
        return this;
    }

    /// <summary>Adds a member that pushes or twists some springs, on an object of its own so that no other does so with it.</summary>
    public MindState Pushing<T>(IEnumerable<Component> springs, Action<T> setUp) where T : Component, IRigBehaviour
    {
        var push = Thing(typeof(T).Name).With(out var member, setUp);
        foreach (var spring in springs)
        {
            if (member is PeriodicTorque) push.With<TorqueRouting>(routing => routing.m_Target = spring);
            else push.With<ForceRouting>(routing => routing.m_Target = spring);
        }

        Sketch.Holding(push);
        return Sharing(member);
    }

    /// <summary>Adds the face behaviour, which takes its expressions in turn.</summary>
    public MindState Showing(bool speaks, params FaceExpression[] expressions) =>
        With<FaceBehaviour>(face => (face.m_Expressions, face.IgnoreAudio) = (expressions, !speaks));

    /// <summary>Has the rig go back to idle after some seconds.</summary>
    public MindState Lasting(float seconds) => With<TimeoutBehaviour>(timeout => timeout.Duration = seconds);

    /// <summary>Has the rig go on to another state after some seconds.</summary>
    public MindState LeadingTo(MindState next, float seconds) => With<SetBehaviourAfterDelay>(it =>
    {
        it.m_BehaviourDriver = it.GetInParents<RigBehaviourDriver>();
        (it.m_Behaviour, it.m_Delay) = (next.Compound, seconds);
    });

    /// <summary>Makes a member for other states, by which they change to this one while a flag is set.</summary>
    public Component Whenever(Component flag)
    {
        Sketch.With(out SerializedRigBehaviour self, it => it.m_RigBehaviour = Compound)
            .With(out FindBehaviourChangeTargetInParent rig, it => it.IsCached = true)
            .With(out ConditionalBehaviourChange change, it =>
            {
                it.m_BoolProvider = flag;
                (it.m_BehaviourProvider, it.m_TargetProvider) = (self, rig);
            });
        return change;
    }
}
