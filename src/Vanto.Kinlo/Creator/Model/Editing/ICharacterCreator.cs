using VantoKinlo.Creator.Outfits;
using VantoKinlo.Creator.Views;
using VantoKinlo.Rigs;
using static VantoKinlo.KinloCharacterDefinition;

namespace VantoKinlo.Creator;

/// <summary>
/// Owns the record being edited and its preview rig. Each edit raises its Will event, changes the record in place, raises its Did event,
/// and brings the preview up to date over the next frames. Events pass the record first.
/// </summary>
public interface ICharacterCreator
{
    /// <summary>Opens a default record for editing.</summary>
    void CreateNewCharacter(Action<KinloCharacterDefinition>? readyToEdit);

    /// <summary>Opens a record, or else a default one, and calls back once when its first preview stands.</summary>
    void EditCharacter(KinloCharacterDefinition? definition, Action<KinloCharacterDefinition>? readyToEdit);

    /// <summary>What builds the preview and the tiles.</summary>
    KinloCharacterFactory CharacterFactory { get; }

    /// <summary>The record being edited; a default one is made if there is none yet.</summary>
    KinloCharacterDefinition CharacterDefinition { get; }

    /// <summary>The root view.</summary>
    ICharacterCreatorView? View { get; }

    /// <summary>The rig of the record, switched off: views show copies of it. Null until the first one is built.</summary>
    KinloCharacter? CharacterPreview { get; }

    /// <summary>Which outfits the child may see.</summary>
    IOutfitFilter? OutfitFilter { get; }

    /// <summary>The dates of this session and the one before.</summary>
    CreatorSessionDetail SessionDetail { get; }

    /// <summary>Puts an outfit on; none, or one without parts, changes nothing.</summary>
    void ApplyOutfit(IOutfit? outfit);

    /// <summary>Sets properties of the whole character, such as its skin or voice.</summary>
    void ApplyProperties(Dictionary<string, string?>? properties);

    /// <summary>Changes the body if it is another one, and puts an outfit on.</summary>
    void ApplyCharacterRigAndOutfit(string? rigId, IOutfit? outfit);

    /// <summary>Changes the body, and every part to its counterpart on that body.</summary>
    void ApplyCharacterRig(string? rigId);

    /// <summary>Takes the character out of its mount and, if a part and a slot are given, seats it there.</summary>
    void ApplyMount(string? partId, string? slotId, Dictionary<string, string?>? properties);

    /// <summary>The body in a record, also when it sits in a mount; null if there is none.</summary>
    KinloPartDefinition? GetCharacterPart(KinloCharacterDefinition? definition);

    /// <summary>Whether a part is a body.</summary>
    bool IsCharacterRigPart(string? partId);

    /// <summary>Another record is being edited.</summary>
    event Action<KinloCharacterDefinition>? DidStartNewCharacter;

    /// <summary>The preview has caught up with the record.</summary>
    event Action<KinloCharacter>? CharacterPreviewGenerated;

    /// <summary>The body is about to change.</summary>
    event Action<KinloCharacterDefinition, string>? WillApplyRig;

    /// <summary>The body has changed.</summary>
    event Action<KinloCharacterDefinition, string>? DidApplyRig;

    /// <summary>An outfit is about to be put on.</summary>
    event Action<KinloCharacterDefinition, IOutfit>? WillApplyOutfit;

    /// <summary>An outfit was put on.</summary>
    event Action<KinloCharacterDefinition, IOutfit>? DidApplyOutfit;

    /// <summary>Properties are about to be set.</summary>
    event Action<KinloCharacterDefinition, Dictionary<string, string?>>? WillApplyProperties;

    /// <summary>Properties were set, perhaps to the values that they had.</summary>
    event Action<KinloCharacterDefinition, Dictionary<string, string?>>? DidApplyProperties;

    /// <summary>The mount is about to change; it has no id if the character gets up.</summary>
    event Action<KinloCharacterDefinition, string?>? WillApplyMount;

    /// <summary>The mount has changed.</summary>
    event Action<KinloCharacterDefinition, string?>? DidApplyMount;

    /// <summary>An edit was made. Listeners hear this before the edit's own Did event.</summary>
    event Action<KinloCharacterDefinition>? DidChangeCharacter;
}
