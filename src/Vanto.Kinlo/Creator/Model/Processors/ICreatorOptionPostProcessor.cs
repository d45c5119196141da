using VantoKinlo.Rigs;

namespace VantoKinlo.Creator.Processors;

/// <summary>Finishes the characters on the tiles of the option builder on its own object.</summary>
public interface ICreatorOptionPostProcessor
{
    /// <summary>Works on the character of one tile each time it has been built.</summary>
    void PostProcessCharacterOption(KinloCharacter character);
}
