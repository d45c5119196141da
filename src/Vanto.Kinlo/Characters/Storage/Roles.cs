namespace VantoKinlo.Storage;

/// <summary>A place where characters are kept, one for each slot.</summary>
public interface IKinloStorageProvider
{
    /// <summary>Puts a character into its slot.</summary>
    void Save(KinloStoredCharacter storedCharacter, Action<KinloStorageResult>? completed);

    /// <summary>Reads a slot; an empty one is a success without a record.</summary>
    void Load(int characterIndex, Action<KinloStorageResult>? completed);

    /// <summary>Empties a slot.</summary>
    void Delete(int characterIndex, Action<KinloStorageResult>? completed);
}

/// <summary>A place that can claim room for a character before there is one.</summary>
public interface IKinloReservedStorageProvider : IKinloStorageProvider
{
    /// <summary>Claims room for a slot.</summary>
    void Reserve(int characterIndex, int byteCount, Action<KinloStorageResult>? completed);
}
