namespace Engine;

/// <summary>Where assets, templates and scenes come from: a content file, or memory in a test. Any thread may ask.</summary>
internal abstract class ContentSource(string name)
{
    /// <summary>The name by which other content refers to this.</summary>
    public string Name => name;

    /// <summary>The asset or template at a path, as one of a type: a template also answers with its component of that type.</summary>
    /// <remarks>Damage is logged, and answers like a missing asset.</remarks>
    public Node? Load(string path, Type type)
    {
        try
        {
            return Find(path) switch
            {
                var node when type.IsInstanceOfType(node) => node,
                SceneObject template => template.Get(type),
                _ => null,
            };
        }
        catch (ContentException exception)
        {
            Log.Error(exception.Message);
            return null;
        }
    }

    /// <summary>The asset path of a scene that is held here, given by that or by its scene path.</summary>
    public abstract string? FindScene(string path);

    /// <summary>Makes a scene's top-level objects anew, asleep.</summary>
    public abstract SceneObject[] ReadScene(string assetPath, Action<float>? progress);

    /// <summary>Stops keeping alive what nobody else uses.</summary>
    public virtual void ReleaseUnused() { }

    /// <summary>Stops keeping one asset or template alive.</summary>
    public virtual void Release(Node node) { }

    /// <summary>Lets go of everything; what was taken stays whole.</summary>
    public virtual void Close() { }

    protected abstract Node? Find(string path);
}
