/*
 * Runs the desktop game from the command line to the exit code. Main parses the options, opens the
 * log, and plays either without a window for a set number of frames or in a window until it
 * closes. Both ways start the game through Begin and may save a picture at the end. The exit code
 * is 2 for bad arguments, 1 if an error was logged, and otherwise what the window host returned,
 * or 0.
 */
using System.IO;
using VantoMoments;
using VantoPlatform;

namespace Nestwick.Desktop;

/// <summary>The program: picks the host, starts the game in it, and exits with 1 if anything logged an error.</summary>
internal static class DesktopProgram
{
    private const string Title = "Nestwick";
    private const int HeadlessFrames = 60;

    private static readonly Rgba s_Ink = Rgba.Parse("#3A2447");

    /// <summary>What ordinary play warns of: the way home, a saved friend, and a sound that is set off faster than it ends.</summary>
    private static readonly string[] s_RoutineWarnings =
        ["AssetBundleReference.Dispose", MomentsAdaptor.NoAdaptorWarning, "Exceeding MaxChannels"];

    private static int Main(string[] arguments)
    {
        // Looked up in the raw arguments, because it is needed even when they cannot be parsed.
        var isScripted = arguments.Any(argument => argument is "--headless" or "--frames");
        if (Options.Parse(arguments) is not { } options)
        {
            WindowHost.Explain(Title, Options.Usage, isScripted);
            return 2;
        }

        using var log = new ConsoleLog { Filter = options.IsForDeveloper ? null : ConcernsThePlayer };
        var code = 0;
        if (options.IsHeadless) PlayHeadless(options);
        else code = WindowHost.Open(Title, host => PlayInWindow(host, options), isScripted);
        return log.HasErrors ? 1 : code;
    }

    /// <summary>
    /// True only for a warning that contains none of the routine texts, compared by exact case.
    /// </summary>
    internal static bool ConcernsThePlayer(string text, LogType type) =>
        type == LogType.Warning && !s_RoutineWarnings.Any(routine => text.Contains(routine, StringComparison.Ordinal));

    private static void PlayHeadless(Options options)
    {
        using var host = new HeadlessHost();
        var start = Begin(options);
        // A start from bundles can fail some frames in, so this is checked before each step. With
        // "--frames 0" nothing is stepped, yet a picture is still taken.
        for (var left = options.Frames ?? HeadlessFrames; left > 0 && !start.HasFailed; left--) host.Step();
        if (!start.HasFailed) SavePicture(host, options.Picture);
    }

    private static void PlayInWindow(WindowHost host, Options options)
    {
        host.BarColor = s_Ink;
        host.IconFile = ReadIcon;
        var start = Begin(options, onFailure: host.Close);
        // Must follow Begin, which names the app, as the cache folder is named after it.
        using var headStart = start.HasFailed ? null : HeadStart.Begin();
        host.Run(options.Frames ?? long.MaxValue);
        if (start.Failure is not { } failure) SavePicture(host, options.Picture);

        // A run of counted frames is a script's, and nobody would be there to close the message.
        else if (options.Frames is null) host.ShowFailure(failure);
    }

    private static byte[] ReadIcon()
    {
        // Without an embedded icon this yields an empty array.
        using var file = new BinaryReader(typeof(DesktopProgram).Assembly.GetManifestResourceStream("Icon") ?? Stream.Null);
        return file.ReadBytes((int)file.BaseStream.Length);
    }

    /// <summary>
    /// The facts, the creator's hooks and the service settings must be in place before
    /// StartUp.Begin, which runs the start-up hooks at once; AddDeveloperPage, for one, reads
    /// IsForDeveloper.
    /// </summary>
    private static StartUp Begin(Options options, Action? onFailure = null)
    {
        AppFacts.LaunchAddress = options.Link;
        AppFacts.IsForDeveloper = options.IsForDeveloper;
        if (options.OffersCreator) CreatorHost.Install();
        var services = options.Services ?? Path.Combine(AppFolders.Program, ServiceSettings.FileName);
        // A file named by "--services" is read without asking whether it exists; the default one
        // may be absent, and Current then stays as it was.
        if (options.Services is not null || File.Exists(services)) ServiceSettings.Current = ServiceSettings.Read(services);
        return StartUp.Begin(options.Scene, onFailure);
    }

    /// <summary>
    /// Does nothing without a file name. A failure is logged as an error, so the program then exits
    /// with 1.
    /// </summary>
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
