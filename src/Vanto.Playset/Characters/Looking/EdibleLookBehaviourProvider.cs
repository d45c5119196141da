using VantoPlayset.Looking;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Offers a face either for food or for everything else.</summary>
public sealed class EdibleLookBehaviourProvider : Component, IConditionalLookBehaviourProvider
{
    [Authored] internal bool m_IsTargetEdible;
    [Authored] internal FaceBehaviour? m_FaceBehaviour;

    /// <summary>Whether the face is the one for food.</summary>
    public bool IsTargetEdible => m_IsTargetEdible;

    /// <summary>The face that is offered.</summary>
    public FaceBehaviour? FaceBehaviour => m_FaceBehaviour.OrNull();

    public IRigBehaviour? GetBehaviour(ILookTarget? target) =>
        LookTargetFocusMessage.IsTargetEdible(target) == m_IsTargetEdible ? FaceBehaviour : null;
}
