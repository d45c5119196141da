namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Sets off a behaviour beside the current state when the body is asked to react; it neither updates nor ends it.</summary>
public sealed class BodyReactionActivator : Component, IRigBehaviourMessageReceiver
{
    [Authored] internal Component? m_BodyReaction;

    /// <summary>What is set off.</summary>
    public IRigBehaviour? BodyReaction { get => m_BodyReaction.As<IRigBehaviour>(); set => m_BodyReaction = value as Component; }

    public void ReceiveMessage(RigBehaviourMessage? message)
    {
        if (message is TriggerBodyReactionMessage) BodyReaction?.Activate();
    }
}
