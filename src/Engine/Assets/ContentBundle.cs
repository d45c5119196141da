namespace Engine;

/// <summary>A loaded file of assets and scenes. Assets are read on first use; the scenes are open to <see cref="SceneLoader"/>.</summary>
public sealed class ContentBundle
{
    private readonly ContentLibrary m_Library;
    private readonly ContentSource m_Source;

    private ContentBundle(ContentLibrary library, ContentSource source)
    {
        (m_Library, m_Source) = (library, source);
        library.Bundles = [.. library.Bundles, source];
    }

    /// <summary>The name that the bundle was built under.</summary>
    public string Name => m_Source.Name;

    /// <summary>Whether the bundle has not been unloaded.</summary>
    public bool IsLoaded { get; private set; } = true;

    /// <summary>Opens and checks a bundle file off the main thread. Nothing is remembered of a failure, so it can be tried again.</summary>
    public static Loading<ContentBundle> OpenAsync(string file) => OpenAsync(file, null);

    /// <summary>The asset, template or template's component at an asset path; null if there is none of that type.</summary>
    public T? Load<T>(string assetPath) where T : Node => (T?)Load(assetPath, typeof(T));

    /// <inheritdoc cref="Load{T}"/>
    public Node? Load(string assetPath, Type type) => IsLoaded ? m_Source.Load(assetPath, type) : null;

    /// <summary>Does the same off the main thread.</summary>
    public Loading<Node> LoadAsync(string assetPath, Type type) => new(_ =>
    {
        var node = Load(assetPath, type);
        return () => node;
    });

    /// <summary>Closes the bundle. What was taken from it stays whole, and is the same object again if the bundle comes back.</summary>
    public void Unload()
    {
        if (!IsLoaded) return;
        IsLoaded = false;
        var others = m_Library.Bundles.ToList();
        others.Remove(m_Source);
        m_Library.Bundles = [.. others];
        m_Source.Close();
    }

    /// <summary>Opens a bundle file that the worker may first have to write.</summary>
    internal static Loading<ContentBundle> OpenAsync(string file, Action? prepare)
    {
        var library = ContentLibrary.Current;
        var standIn = library.MemoryBundles.GetValueOrDefault(file);
        return new(progress =>
        {
            prepare?.Invoke();
            var source = standIn ?? (ContentSource)ContentFile.OpenChecked(library, file, progress);
            return () => new(library, source);
        });
    }
}
