using VantoCore.Assignables;
using VantoKinlo.Utils;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;

namespace VantoKinlo.Rigs.PostProcessors;

/// <summary>Connects the face, which is a part of its own, to the behaviours of the body.</summary>
public sealed class FaceFactoryPostProcessor : Component, IKinloCharacterFactoryPostProcessor
{
    [Authored] internal FaceBehaviour?[] m_FaceBehaviours = [];
    [Authored] internal KinloSlot? m_FaceSlot;

    /// <summary>The behaviours that show on the face.</summary>
    public IReadOnlyList<FaceBehaviour?> FaceBehaviours => m_FaceBehaviours;

    /// <summary>The slot that the face comes into.</summary>
    public KinloSlot? FaceSlot => m_FaceSlot.OrNull();

    public void OnAssemblyWillComplete(KinloCharacter character)
    {
        if (character.Staying<Face>() is [var face, ..]) SetFace(face);
    }

    /// <summary>Hands a face to the behaviours, and to everything else in the body that wants one.</summary>
    public void SetFace(Face? face)
    {
        foreach (var behaviour in m_FaceBehaviours) behaviour.OrNull()?.Face = face;
        AssignableUtil.AssignInChildren(face, this, includeInactive: true);
    }

    /// <summary>Answers a part that has come on in the face's slot.</summary>
    public void OnPartEnabledInFaceSlot(KinloPart part, KinloSlot slot)
    {
        if (part.GetInChildren<Face>() is { } face) SetFace(face);
    }

    protected override void OnAuthored() => m_FaceBehaviours = [.. Object.GetAllInChildren<FaceBehaviour>()];

    protected override void OnEnabled() => m_FaceSlot?.PartEnabledInSlot += OnPartEnabledInFaceSlot;

    protected override void OnDisabled() => m_FaceSlot?.PartEnabledInSlot -= OnPartEnabledInFaceSlot;
}
