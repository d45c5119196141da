using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Threading.Tasks;

namespace Nestwick.Studio;

/// <summary>Builds all content into the folder that it is given. The game's build runs it when code or content has changed.</summary>
internal static class StudioProgram
{
    private static int Main(string[] arguments)
    {
        if (arguments is not [var folder])
        {
            Console.Error.WriteLine("Usage: Nestwick.Studio FOLDER");
            return 2;
        }

        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        var start = Stopwatch.GetTimestamp();
        using var log = new ConsoleLog("Nestwick.Studio : ");
        try
        {
            // The desks work side by side on what their caches lack, and a broken drawing or recipe shows even if nothing uses it.
            var drawings = Task.Run(() => DrawingDesk.Art.All());
            var sounds = Task.Run(() => SoundDesk.All);
            var book = Chapters.WriteAll();
            Task.WhenAll(drawings, sounds).GetAwaiter().GetResult();

            var files = book.Bind();
            if (log.HasErrors) return 1;
            Store(files, folder);
            Console.WriteLine($"Content: {files.Count} files, {files.Sum(file => file.Value.Length) / 1e6:0.0} MB, "
                + $"built in {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s.");
        }
        catch (DrawingException exception)
        {
            Console.Error.WriteLine(exception.Message);
            return 1;
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }

        return log.HasErrors ? 1 : 0;
    }

    /// <summary>Leaves unchanged files alone, so that the build does not copy them again.</summary>
    private static void Store(IReadOnlyDictionary<string, byte[]> files, string folder)
    {
        var stale = Directory.CreateDirectory(folder).GetFiles("*", SearchOption.AllDirectories).Select(file => file.FullName).ToHashSet();
        foreach (var (name, bytes) in files)
        {
            var file = Path.GetFullPath(Path.Combine(folder, name));
            if (!stale.Remove(file) || !File.ReadAllBytes(file).AsSpan().SequenceEqual(bytes)) SafeFile.WriteBytes(file, bytes);
        }

        // Only what a former build can have left there: the folder may be one that a person named.
        var bundles = Path.GetFullPath(Path.Combine(folder, ContentStore.BundleFolderName));
        foreach (var file in stale.Where(file => Path.GetDirectoryName(file) == bundles)) File.Delete(file);
    }
}
