using System.IO;

namespace VantoKinlo.Storage;

/// <summary>Keeps each slot as a JSON file, which is written aside and swapped in.</summary>
/// <param name="folderName">The folder below the game's own.</param>
public sealed class LocalKinloStorageProvider(string folderName) : FolderKinloStorageProvider(folderName)
{
    /// <summary>Uses the default folder.</summary>
    public LocalKinloStorageProvider() : this(DefaultFolderName) { }

    private protected override bool Write(string path, byte[] bytes)
    {
        SafeFile.WriteBytes(path, bytes);
        Log.Info($"Wrote character to {path}");
        return true;
    }

    private protected override KinloCharacterDefinition? Read(string path)
    {
        // Not File.Exists: it also says no where it may not look, and a slot that seems empty gets written over.
        try
        {
            using var reader = new StreamReader(SafeFile.OpenRead(path), Encoding);
            CheckLength(reader.BaseStream.Length);
            var definition = KinloCharacterDefinition.FromJson(reader.ReadToEnd());
            Log.Info($"Loaded character from {path}");
            return definition;
        }
        catch (Exception exception) when (exception is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
    }

    private protected override bool Erase(string path)
    {
        if (Directory.Exists(FolderPath)) File.Delete(path);
        return true;
    }
}
