namespace VantoKinlo.Storage;

/// <summary>A storage slot, and the character in it if there is one.</summary>
public readonly record struct KinloStoredCharacter(int Index, KinloCharacterDefinition? Definition);
