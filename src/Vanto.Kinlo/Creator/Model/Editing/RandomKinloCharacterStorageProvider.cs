using VantoKinlo.Storage;

namespace VantoKinlo.Creator;

/// <summary>Stands in for the storage with a fixed roster of random characters, and stores nothing.</summary>
public sealed class RandomKinloCharacterStorageProvider(int rosterSize, RandomCharacter characterGenerator) : IKinloStorageProvider
{
    private const string NoDefinitions = "RandomKinloCharacterStorageProvider was not initialized correctly. No Definitions are available.";

    /// <summary>The roster, which repeats for slots beyond it.</summary>
    public List<KinloCharacterDefinition>? Definitions { get; set; } =
        [.. Enumerable.Range(0, rosterSize).Select(_ => characterGenerator.Generate())];

    /// <inheritdoc/>
    public void Save(KinloStoredCharacter storedCharacter, Action<KinloStorageResult>? completed) =>
        completed?.Invoke(new(storedCharacter));

    /// <inheritdoc/>
    public void Load(int characterIndex, Action<KinloStorageResult>? completed) => completed?.Invoke(
        Definitions is { Count: > 0 and var count }
            ? new(new KinloStoredCharacter(characterIndex, Definitions[((characterIndex % count) + count) % count]))
            : new(new KinloStoredCharacter(characterIndex, null), false, NoDefinitions));

    /// <inheritdoc/>
    public void Delete(int characterIndex, Action<KinloStorageResult>? completed) => completed?.Invoke(new(default(KinloStoredCharacter)));
}
