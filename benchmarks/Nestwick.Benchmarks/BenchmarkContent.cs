using System.IO;

namespace Nestwick.Benchmarks;

/// <summary>Packaged content made of the benchmarks' own types.</summary>
internal static class BenchmarkContent
{
    /// <summary>Writes it into a new temporary folder, which the caller has to remove.</summary>
    public static string Write(Action<PackedFile> fill)
    {
        GameTypes.Add(typeof(BenchmarkContent).Assembly);
        var package = new PackedFile(ContentStore.PackageName);
        fill(package);
        var folder = Directory.CreateTempSubdirectory().FullName;
        File.WriteAllBytes(Path.Combine(folder, package.Name), new ContentPacker(package).Pack(package));
        return folder;
    }

    /// <summary>Begins a run on the content in a folder.</summary>
    public static HeadlessHost Begin(string folder)
    {
        GameTypes.Add(typeof(BenchmarkContent).Assembly);
        var host = new HeadlessHost();
        ContentStore.Folder = folder;
        return host;
    }
}
