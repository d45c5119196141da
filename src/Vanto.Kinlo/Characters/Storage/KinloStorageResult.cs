namespace VantoKinlo.Storage;

/// <summary>How a save, load, delete or reserve has ended.</summary>
/// <param name="Character">The slot, with the record that was saved or loaded.</param>
/// <param name="IsSuccessful">Whether it did what was asked.</param>
/// <param name="ErrorMessage">Why it did not.</param>
public readonly record struct KinloStorageResult(KinloStoredCharacter Character, bool IsSuccessful = true, string? ErrorMessage = null)
{
    /// <summary>Whether it was the file system that refused. What is stored may be whole, and be read at another time.</summary>
    public bool IsFileError { get; init; }

    internal static KinloStorageResult NothingToSave(KinloStoredCharacter character) =>
        new(character, false, FormattableString.Invariant($"Failed to save empty character {character.Index}"));
}
