/*
 * Hands whoever asks, such as ConditionalBehaviourChange, an authored component read as a
 * behaviour.
 */
namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Names an authored behaviour.</summary>
public sealed class SerializedRigBehaviour : Component, IRigBehaviourProvider
{
    [Authored] internal Component? m_RigBehaviour;

    public IRigBehaviour? Value => m_RigBehaviour.As<IRigBehaviour>();
}
