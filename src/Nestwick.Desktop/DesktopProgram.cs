using System.IO;
using System.Runtime;

namespace Nestwick.Desktop;

/// <summary>The program: picks the host, starts the game in it, and exits with 1 if anything logged an error.</summary>
internal static class DesktopProgram
{
    private const string Title = "Nestwick";
    private const string ProfileName = "start.profile";
    private const int HeadlessFrames = 60;

    private static int Main(string[] arguments)
    {
        if (Options.Parse(arguments) is not { } options)
        {
            Console.Error.WriteLine(Options.Usage);
            return 2;
        }

        using var log = new ConsoleLog();
        if (!options.IsHeadless) CompileAhead();
        var code = 0;
        if (options.IsHeadless) PlayHeadless(options);
        else code = WindowHost.Open(Title, host => PlayInWindow(host, options));
        return log.HasErrors ? 1 : code;
    }

    /// <summary>The runtime notes what a start needs, and next time compiles that on another core while the window opens.</summary>
    private static void CompileAhead()
    {
        var folder = AppFolders.CacheOf(StartUp.Company, Title);
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile(ProfileName);
        try
        {
            // The notes are read by now, and are written anew. Damaged ones can bring the runtime down, and must not do so twice.
            File.Delete(Path.Combine(folder, ProfileName));
        }
        catch (Exception exception) when (exception.IsFileError())
        {
            Log.Warning($"Could not remove \"{ProfileName}\" from {folder}: {exception.Message}");
        }
    }

    private static void PlayHeadless(Options options)
    {
        using var host = new HeadlessHost();
        var start = Begin(options);
        for (var left = options.Frames ?? HeadlessFrames; left > 0 && !start.HasFailed; left--) host.Step();
        if (!start.HasFailed) SavePicture(host, options.Picture);
    }

    private static void PlayInWindow(WindowHost host, Options options)
    {
        var start = Begin(options, onFailure: host.Close);
        host.Run(options.Frames ?? long.MaxValue);
        if (!start.HasFailed) SavePicture(host, options.Picture);
    }

    private static StartUp Begin(Options options, Action? onFailure = null)
    {
        AppFacts.LaunchAddress = options.Link;
        return StartUp.Begin(options.Scene, onFailure);
    }

    private static void SavePicture(Host host, string? file)
    {
        try
        {
            if (file is not null) File.WriteAllBytes(file, host.TakePicture().ToPng());
        }
        catch (Exception exception) when (exception is GraphicsException or ArgumentException || exception.IsFileError())
        {
            Log.Error($"Cannot write the picture \"{file}\". {exception.Message}");
        }
    }
}
