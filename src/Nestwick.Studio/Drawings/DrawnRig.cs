namespace Nestwick.Studio;

/// <summary>The objects that were made of a drawing's groups, by name.</summary>
public sealed class DrawnRig(SceneObject root, IReadOnlyDictionary<string, SceneObject> objects)
{
    /// <summary>The object that stands for the whole.</summary>
    public SceneObject Root => root;

    /// <summary>The object of a group, at any depth.</summary>
    public SceneObject this[string name] =>
        Find(name) ?? throw new KeyNotFoundException($"{root} has no group \"{name}\". It has {string.Join(", ", objects.Keys)}.");

    /// <summary>The object of a group that not every drawing has, such as a tail.</summary>
    public SceneObject? Find(string name) => objects.GetValueOrDefault(name);
}
