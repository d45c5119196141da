using System.IO;
using static System.Environment;

namespace Engine;

/// <summary>Where the game keeps its files. Headless, all lie in a temporary folder that goes when the run ends.</summary>
/// <remarks>A folder is made when it is first asked for; if that fails, so does the first write into it.</remarks>
public static class AppFolders
{
    private static readonly PerRun<Paths> s_Paths = new();

    /// <summary>The game's own lasting files: preferences, characters, moments.</summary>
    public static string Data
    {
        get => s_Paths.Value.Data ??= Make(SpecialFolder.LocalApplicationData, AppFacts.Company, AppFacts.ProductName);
        set => s_Paths.Value.Data = value;
    }

    /// <summary>Files that can be fetched again.</summary>
    public static string Cache
    {
        get => s_Paths.Value.Cache ??= Make(Path.Combine(Data, "Cache"));
        set => s_Paths.Value.Cache = value;
    }

    /// <summary>Files that all games of the maker share for this user.</summary>
    public static string Shared
    {
        get => s_Paths.Value.Shared ??= Make(SpecialFolder.LocalApplicationData, AppFacts.Company, "Shared");
        set => s_Paths.Value.Shared = value;
    }

    /// <summary>Where photos go for the player to find.</summary>
    public static string Pictures
    {
        get => s_Paths.Value.Pictures ??= Make(SpecialFolder.MyPictures, AppFacts.ProductName);
        set => s_Paths.Value.Pictures = value;
    }

    /// <summary>Where the program lies, for reading only.</summary>
    public static string Program => AppContext.BaseDirectory;

    internal static void RemoveSandbox()
    {
        try
        {
            s_Paths.Value.Sandbox?.Delete(recursive: true);
        }
        catch (Exception exception) when (exception.IsFileError())
        {
            Log.Warning($"Could not remove the temporary folder: {exception.Message}");
        }
    }

    private static string Make(SpecialFolder place, params ReadOnlySpan<string> names)
    {
        var root = Host.IsSandboxed
            ? Path.Combine((s_Paths.Value.Sandbox ??= Directory.CreateTempSubdirectory("game-")).FullName, place.ToString())
            : GetFolderPath(place, SpecialFolderOption.DoNotVerify);
        return Make(Path.GetFullPath(Path.Combine([root, .. names])));
    }

    private static string Make(string folder)
    {
        try
        {
            // Closed to other users: sign-in tokens and a child's photos lie here.
            if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
            else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        }
        catch (Exception exception) when (exception.IsFileError())
        {
            Log.Warning($"Could not make the folder {folder}: {exception.Message}");
        }

        return folder;
    }

    private record struct Paths(string? Data, string? Cache, string? Shared, string? Pictures, DirectoryInfo? Sandbox);
}
