using VantoKinlo.Rigs;

namespace VantoKinlo.Creator.Processors;

/// <summary>Prepares the characters on the tiles of the option builder on its own object.</summary>
public interface ICreatorPreviewProcessor
{
    /// <summary>Works once on the hidden copy of the preview from which all tiles are copied, and on its record.</summary>
    void ProcessPreviewCharacter(KinloCharacter character, KinloCharacterDefinition definition) { }

    /// <summary>Works on the record of one tile, which already wears its option.</summary>
    void ProcessFinalPreviewDefinition(KinloCharacterDefinition definition) { }
}
