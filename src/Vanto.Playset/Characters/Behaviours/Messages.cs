using VantoPlayset.Eating;
using VantoPlayset.Looking;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>What a rig is told; its class says what it means.</summary>
public abstract class RigBehaviourMessage
{
    /// <summary>Sends a message to the rig that a behaviour belongs to; outside any rig it is dropped.</summary>
    public static void Dispatch(IRigBehaviour sender, RigBehaviourMessage message) =>
        (sender as Component)?.GetInParents<IRigBehaviourMessageDispatcher>()?.DispatchMessage(message);
}

/// <summary>There is something to look at.</summary>
public sealed class LookTargetFocusMessage(ILookTarget? target) : RigBehaviourMessage
{
    /// <summary>What is to be looked at.</summary>
    public ILookTarget? Target => target;

    /// <summary>Whether that is food.</summary>
    public bool IsEdible => IsTargetEdible(target);

    /// <summary>Whether the nearest thing at or above a target that could be food is food.</summary>
    public static bool IsTargetEdible(ILookTarget? target) => EdibleUtil.IsEdible((target as Component).OrNull()?.GetInParents<IEdible>());
}

/// <summary>There is nothing to look at any more.</summary>
public sealed class LookTargetDefocusMessage : RigBehaviourMessage;

/// <summary>The present state has had its time.</summary>
public sealed class TimeoutMessage : RigBehaviourMessage;

/// <summary>The character has eaten.</summary>
public sealed class TriggerEatReactionMessage(IEdible? edible) : RigBehaviourMessage
{
    /// <summary>What was eaten.</summary>
    public IEdible? Edible => edible;
}

/// <summary>The character is asked to make a face.</summary>
public sealed class TriggerFaceReactionMessage : RigBehaviourMessage
{
    /// <summary>Whether a look may give way to that face, unless it is at food.</summary>
    public bool EndsLook { get; init; }

    /// <summary>Whether another face may.</summary>
    public bool EndsFace { get; init; }

    /// <summary>Set by the receiver that makes it.</summary>
    public bool Success { get; set; }
}

/// <summary>The body is asked to react, whatever the state.</summary>
public sealed class TriggerBodyReactionMessage : RigBehaviourMessage;

/// <summary>The character is asked to fall asleep or to wake.</summary>
public sealed class TriggerSleepMessage(bool isSleep) : RigBehaviourMessage
{
    /// <summary>True to fall asleep, false to wake.</summary>
    public bool IsSleep => isSleep;
}

/// <summary>A behaviour has run to its end.</summary>
public sealed class BehaviourCompleteMessage(IRigBehaviour? behaviour) : RigBehaviourMessage
{
    /// <summary>The behaviour.</summary>
    public IRigBehaviour? Behaviour => behaviour;
}
