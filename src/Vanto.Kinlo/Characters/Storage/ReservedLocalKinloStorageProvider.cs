using VantoKinlo.Storage.ReserveFiles;

namespace VantoKinlo.Storage;

/// <summary>Keeps each slot in a <see cref="ReserveFile"/>, whose room is never given back.</summary>
/// <param name="folderName">The folder below the game's own.</param>
public sealed class ReservedLocalKinloStorageProvider(string folderName)
    : FolderKinloStorageProvider(folderName), IKinloReservedStorageProvider
{
    /// <summary>Uses the default folder.</summary>
    public ReservedLocalKinloStorageProvider() : this(DefaultFolderName) { }

    /// <summary>Room enough for any character.</summary>
    public static int RecommendedReserveSizeInBytes => 24576;

    public void Reserve(int characterIndex, int byteCount, Action<KinloStorageResult>? completed)
    {
        var isReserved = ReserveFile.Reserve(PathOf(characterIndex), byteCount);
        completed?.Invoke(new(new(characterIndex, null), isReserved));
    }

    private protected override string FileOf(string path) => ReserveFile.GetReservePath(path);

    private protected override bool Write(string path, byte[] bytes)
    {
        if (!ReserveFile.Exists(path)) ReserveFile.Reserve(path, bytes.Length);
        if (!ReserveFile.WriteAllBytes(path, bytes)) return false;
        Log.Info($"Wrote character to reserve file at {path}");
        return true;
    }

    private protected override KinloCharacterDefinition? Read(string path)
    {
        if (!ReserveFile.Exists(path)) return null;
        var bytes = ReserveFile.ReadAllBytes(path);
        CheckLength(bytes.Length);
        var definition = bytes.Length == 0 ? null : KinloCharacterDefinition.FromJson(Encoding.GetString(bytes));
        Log.Info($"Loaded character from {path}");
        return definition;
    }

    private protected override bool Erase(string path) => ReserveFile.Exists(path) && ReserveFile.WriteAllBytes(path, []);
}
