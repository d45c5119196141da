using System.Globalization;
using System.IO;

namespace VantoPhoto;

/// <summary>Keeps photos in the game's data folder, and hands them to the player's gallery.</summary>
public static class CameraRoll
{
    /// <summary>A name made of the local time, like "2024-03-05-142530.123.png".</summary>
    public static string DefaultFilename => FrameClock.LocalNow.ToString("yyyy-MM-dd-HHmmss.fff'.png'", CultureInfo.InvariantCulture);

    /// <summary>Saves a photo under the <see cref="DefaultFilename"/>.</summary>
    public static void Save(Texture texture) => SaveScreenshot(texture, DefaultFilename);

    /// <inheritdoc cref="SaveScreenshot(Texture, string)"/>
    public static void Save(Texture texture, string pngName) => SaveScreenshot(texture, pngName);

    /// <summary>Saves a photo under a plain file name, in place of any of that name. A failure to write reaches the caller.</summary>
    public static void SaveScreenshot(Texture texture, string pngName)
    {
        if (!SafeFile.IsPlainName(pngName)) throw new ArgumentException($"\"{pngName}\" is not a plain file name.", nameof(pngName));

        var path = Path.Combine(AppFolders.Data, pngName);
        SafeFile.WriteBytes(path, texture.ToPng());
        VantoPhoto.SaveScreenshot.SaveImage(pngName, path);
    }
}
