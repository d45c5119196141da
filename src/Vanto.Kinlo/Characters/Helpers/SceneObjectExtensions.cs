using System.Diagnostics.CodeAnalysis;

namespace VantoKinlo.Utils;

/// <summary>Small operations on objects that may be missing.</summary>
public static class SceneObjectExtensions
{
    /// <summary>The object's component of a type, added if there is none.</summary>
    [return: NotNullIfNotNull(nameof(gameObject))]
    public static T? GetOrAddComponent<T>(this SceneObject? gameObject) where T : Component => gameObject.OrNull()?.GetOrAdd<T>();

    /// <summary>The first component of a type on the object or below it, added to the object if there is none.</summary>
    [return: NotNullIfNotNull(nameof(gameObject))]
    public static T? GetOrAddComponentInChildren<T>(this SceneObject? gameObject, bool includeInactive) where T : Component =>
        gameObject.IsAlive() ? gameObject.GetInChildren<T>(includeInactive) ?? gameObject.Add<T>() : null;

    /// <summary>Sets the render layer of a whole tree.</summary>
    public static void SetLayer(this SceneObject? root, int layer)
    {
        if (!root.IsAlive()) return;
        root.RenderLayer = layer;
        foreach (var child in root.Transform.Children) child.Object.SetLayer(layer);
    }

    /// <summary>The names from the top of the tree down to the object, for messages.</summary>
    public static string GetHierarchyPath(this SceneObject? gameObject) =>
        gameObject.IsAlive() ? gameObject.Transform.ToString() : "<null>";
}
