namespace VantoKinlo.Storage;

/// <summary>Keeps the slots as texts in a scene, so that a developer's characters leave the stored ones alone.</summary>
public sealed class DevKinloStorageProvider : Component, IKinloStorageProvider
{
    private const string InvalidIndex = "Invalid index";

    [Authored] internal bool m_RegisterOnAwake;
    [Authored] internal int m_CharacterCapacity;
    [Authored] internal List<string?> m_CharacterDefinitions = [];

    /// <summary>The number of slots.</summary>
    public int CharacterCapacity => m_CharacterCapacity;

    /// <summary>The indented text of each slot; empty for an empty one.</summary>
    public IReadOnlyList<string?> CharacterDefinitions => m_CharacterDefinitions;

    /// <summary>Becomes the provider that all storage goes through.</summary>
    public void Register() => KinloCharacterStorage.StorageProvider = this;

    /// <summary>Ceases to be that provider, if it is.</summary>
    public void Deregister()
    {
        if (ReferenceEquals(KinloCharacterStorage.StorageProvider, this)) KinloCharacterStorage.StorageProvider = null;
    }

    public void Save(KinloStoredCharacter storedCharacter, Action<KinloStorageResult>? completed)
    {
        var isValid = HasSlot(storedCharacter.Index);
        if (isValid) Keep(storedCharacter);
        completed?.Invoke(new(storedCharacter, isValid, isValid ? null : InvalidIndex));
    }

    public void Load(int characterIndex, Action<KinloStorageResult>? completed)
    {
        var isValid = HasSlot(characterIndex);
        var definition = isValid && m_CharacterDefinitions[characterIndex] is { Length: > 0 } text
            ? KinloCharacterDefinition.FromJson(text)
            : null;
        completed?.Invoke(new(new(characterIndex, definition), isValid, isValid ? null : InvalidIndex));
    }

    public void Delete(int characterIndex, Action<KinloStorageResult>? completed) => Save(new(characterIndex, null), completed);

    /// <summary>Fills the slots with copies of the characters that are really stored, and registers.</summary>
    public void GetAllFromCreator()
    {
        FitToCapacity();
        Deregister();
        var awaited = m_CharacterDefinitions.Count;
        if (awaited == 0) Register();
        for (var index = 0; index < m_CharacterDefinitions.Count; index++)
        {
            KinloCharacterStorage.Load(index, result =>
            {
                if (result.IsSuccessful) Keep(result.Character);
                if (--awaited == 0) Register();
            });
        }
    }

    protected override void OnAuthored()
    {
        (m_RegisterOnAwake, m_CharacterCapacity) = (true, 5);
        FitToCapacity();
    }

    protected override void OnCreated()
    {
        if (m_RegisterOnAwake) Register();
    }

    private void Keep(KinloStoredCharacter slot) =>
        m_CharacterDefinitions[slot.Index] = slot.Definition?.ToJson(isPrettyFormat: true) ?? "";

    private bool HasSlot(int index)
    {
        FitToCapacity();
        return index >= 0 && index < m_CharacterDefinitions.Count;
    }

    private void FitToCapacity()
    {
        var texts = m_CharacterDefinitions;
        while (texts.Count < m_CharacterCapacity) texts.Add("");
        while (texts.Count > Math.Max(0, m_CharacterCapacity)) texts.RemoveAt(texts.Count - 1);
    }
}
