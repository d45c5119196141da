using VantoKinlo.Rigs;
using static VantoKinlo.KinloCharacterDefinition;

namespace VantoKinlo.Creator.Processors;

/// <summary>Searches for the processors. They include what is switched off, since the rig that they work on may be.</summary>
internal static class ProcessedRigs
{
    public static void DisableAll<T>(this KinloCharacter character) where T : Component
    {
        foreach (var component in character.Object.GetAllInChildren<T>(includeInactive: true)) component.Enabled = false;
    }

    public static KinloPart? FindRigPart(this KinloCharacter character, KinloPartDefinition characterPart) =>
        KinloCharacterFactory.GetPart(character, characterPart.Identifier);
}
