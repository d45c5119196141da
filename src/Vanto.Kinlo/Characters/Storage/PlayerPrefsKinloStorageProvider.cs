using System.Globalization;

namespace VantoKinlo.Storage;

/// <summary>Keeps each slot as a stored preference. A text that is no record raises its error to the caller.</summary>
public sealed class PlayerPrefsKinloStorageProvider : IKinloStorageProvider
{
    /// <summary>The key of a slot.</summary>
    public const string KeyFormat = "VantoKinlo/CharacterStorage/{0}";

    public void Save(KinloStoredCharacter storedCharacter, Action<KinloStorageResult>? completed)
    {
        var result = KinloStorageResult.NothingToSave(storedCharacter);
        if (storedCharacter.Definition is { } definition)
        {
            Preferences.SetText(KeyOf(storedCharacter.Index), definition.ToJson(isPrettyFormat: false));
            result = Flush(storedCharacter);
        }
        completed?.Invoke(result);
    }

    public void Load(int characterIndex, Action<KinloStorageResult>? completed)
    {
        var key = KeyOf(characterIndex);
        var definition = Preferences.Has(key) ? KinloCharacterDefinition.FromJson(Preferences.GetText(key)) : null;
        completed?.Invoke(new(new(characterIndex, definition)));
    }

    public void Delete(int characterIndex, Action<KinloStorageResult>? completed)
    {
        var result = new KinloStorageResult(new(characterIndex, null));
        if (Preferences.Has(KeyOf(characterIndex)))
        {
            Preferences.Delete(KeyOf(characterIndex));
            result = Flush(result.Character);
        }
        completed?.Invoke(result);
    }

    private static string KeyOf(int index) => string.Format(CultureInfo.InvariantCulture, KeyFormat, index);

    private static KinloStorageResult Flush(KinloStoredCharacter slot) =>
        Preferences.Save() ? new(slot) : new(slot, false, "Failed to write the preferences");
}
