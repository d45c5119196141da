using VantoCore.Depth;
using VantoKinlo.Rigs;
using VantoKinlo.Utils;

namespace VantoKinlo.Creator.Processors;

/// <summary>Takes the characters on tiles out of their mount.</summary>
public sealed class UnmountPreviewProcessor : Component, ICreatorPreviewProcessor
{
    [Authored] internal CharacterCreatorController? m_CharacterCreator;

    /// <summary>What finds the body in a record.</summary>
    public CharacterCreatorController? CharacterCreator => m_CharacterCreator.OrNull();

    /// <summary>Lifts the body to the top of the rig. The empty mount goes when a tile is fitted to its record.</summary>
    public void ProcessPreviewCharacter(KinloCharacter character, KinloCharacterDefinition definition)
    {
        if (CharacterCreator?.GetCharacterPart(definition) is not { } part || character.FindRigPart(part) is not { } body) return;
        if (body.GetComponentInParentUntil<KinloSlot, KinloCharacter>() is not { } seat) return;
        KinloCharacterDefinitionUtil.UnmountPart(definition, part.Identifier);
        seat.RemovePart(body);
        if (body.Layer is { } layer) character.Object.GetOrAdd<Layer>().Add(layer);
    }
}
