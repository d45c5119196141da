using System.Collections.Concurrent;
using System.IO;
using System.Threading.Tasks;

namespace Engine;

/// <summary>The content that one run has open.</summary>
internal sealed class ContentLibrary
{
    private static readonly PerRun<ContentLibrary> s_Current = new(() => new());

    private readonly List<Task> m_Workers = [];
    private readonly Dictionary<string, (uint Crc, WeakReference<Node>?[] Identities)> m_Identities = [];
    private readonly Lazy<ContentFile?> m_Package;

    private ContentLibrary() => m_Package = new(OpenPackage);

    public static ContentLibrary Current => s_Current.Value;

    public string Folder { get; set; } = Path.Combine(AppContext.BaseDirectory, "Content");

    public MemoryContent MemoryPackage { get; } = new("");

    /// <summary>By the path of the file that each stands in for.</summary>
    public ConcurrentDictionary<string, MemoryContent> MemoryBundles { get; } = new();

    /// <summary>The file of the packaged resources; null in a run without one. Damage is logged once.</summary>
    public ContentFile? Package => m_Package.Value;

    /// <summary>The loaded bundles. The array is replaced, never changed, so that workers can walk it.</summary>
    public ContentSource[] Bundles { get; set; } = [];

    public string PackageFile => Path.Combine(Folder, ContentStore.PackageName);

    /// <summary>The open file that was built under a name.</summary>
    public ContentFile? FileNamed(string name) =>
        name == ContentStore.PackageName ? Package : Bundles.OfType<ContentFile>().LastOrDefault(bundle => bundle.Name == name);

    /// <summary>What the entries of a file have become in this run; another version of the file starts with none.</summary>
    public WeakReference<Node>?[] IdentitiesOf(ContentIndex index)
    {
        lock (m_Identities)
        {
            if (!m_Identities.TryGetValue(index.Name, out var known) || known.Crc != index.Crc
                || known.Identities.Length != index.Entries.Length)
                m_Identities[index.Name] = known = (index.Crc, new WeakReference<Node>?[index.Entries.Length]);
            return known.Identities;
        }
    }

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
        if (m_Package.IsValueCreated) Package?.Close();
    }

    private ContentFile? OpenPackage()
    {
        try
        {
            return File.Exists(PackageFile) ? ContentFile.Open(this, PackageFile) : null;
        }
        catch (ContentException exception)
        {
            Log.Error(exception.Message);
            return null;
        }
    }
}
