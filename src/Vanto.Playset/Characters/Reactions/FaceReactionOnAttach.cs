using VantoPlayset.Spots;

namespace VantoPlayset.Pieces;

/// <summary>Has a character make a face when it comes into a spot that is routed here.</summary>
public sealed class FaceReactionOnAttach : Component, ISpotMessageReceiver
{
    [Authored] internal TriggerRigReaction? m_TriggerRigReaction;

    /// <summary>Who asks for the face.</summary>
    public TriggerRigReaction? TriggerRigReaction { get => m_TriggerRigReaction.OrNull(); set => m_TriggerRigReaction = value; }

    public void ReceiveMessage(SpotMessage message)
    {
        if (message is AttachedMessage) React();
    }

    /// <summary>Asks for the face.</summary>
    [SceneCallable]
    public void React() => TriggerRigReaction?.TriggerFaceReaction();
}
