using VantoPlayset.Rigs.Behaviours;

namespace VantoPlayset.Pieces;

/// <summary>Opens a mouth when its character sees food, and closes it when that looks away or has eaten.</summary>
/// <remarks>Whoever is distracted from food never looks away. As a member of the states of rest it closes the mouth there too.</remarks>
public sealed class EatingMouthActivator : RigBehaviour, IRigBehaviourMessageReceiver
{
    [Authored] internal EatingMouth? m_Mouth;

    /// <summary>The mouth.</summary>
    public EatingMouth? Mouth { get => m_Mouth.OrNull(); set => m_Mouth = value; }

    /// <summary>Whether a message opens mouths.</summary>
    public static bool IsActivateMessage(RigBehaviourMessage? message) => message is LookTargetFocusMessage { IsEdible: true };

    /// <summary>Whether a message closes them.</summary>
    public static bool IsDeactivateMessage(RigBehaviourMessage? message) =>
        message is LookTargetDefocusMessage or TriggerEatReactionMessage;

    public override void Activate() => Mouth?.Deactivate();

    public void ReceiveMessage(RigBehaviourMessage? message)
    {
        if (IsActivateMessage(message)) Mouth?.Activate();
        else if (IsDeactivateMessage(message)) Mouth?.Deactivate();
    }
}
