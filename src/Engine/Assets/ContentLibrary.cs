using System.Collections.Concurrent;
using System.IO;
using System.Threading.Tasks;

namespace Engine;

/// <summary>The content that one run has open.</summary>
internal sealed class ContentLibrary
{
    private static readonly PerRun<ContentLibrary> s_Current = new(() => new());

    private readonly List<Task> m_Workers = [];

    public static ContentLibrary Current => s_Current.Value;

    public string Folder { get; set; } = Path.Combine(AppContext.BaseDirectory, "Content");

    public MemoryContent MemoryPackage { get; } = new("");

    /// <summary>By the path of the file that each stands in for.</summary>
    public ConcurrentDictionary<string, MemoryContent> MemoryBundles { get; } = new();

    /// <summary>The packaged content file; null if there is none.</summary>
    public ContentSource? Package => null;

    /// <summary>The loaded bundles. The array is replaced, never changed, so that workers can walk it.</summary>
    public ContentSource[] Bundles { get; set; } = [];

    public Task<T> Run<T>(Func<T> work)
    {
        m_Workers.RemoveAll(static worker => worker.IsCompleted);
        var worker = Task.Run(work);
        m_Workers.Add(worker);
        return worker;
    }

    /// <summary>Waits for the workers, so that none reaches into the next run, and closes all files.</summary>
    public void Close()
    {
        foreach (var worker in m_Workers) worker.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing).GetAwaiter().GetResult();
        foreach (var bundle in Bundles) bundle.Close();
    }
}
