using System.IO;

namespace VantoPhoto;

/// <summary>The gallery of a desktop: the game's folder among the player's pictures.</summary>
internal static class SaveScreenshot
{
    public static void SaveImage(string name, string path) =>
        SafeFile.WriteBytes(Path.Combine(AppFolders.Pictures, name), File.ReadAllBytes(path));
}
