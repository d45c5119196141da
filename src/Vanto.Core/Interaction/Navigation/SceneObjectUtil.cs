namespace VantoNavigation;

/// <summary>Makes and finds objects under the current scene's controller, so that they come and go with that scene.</summary>
public static class SceneObjectUtil
{
    /// <summary>The place of the current scene's controller, if there is one.</summary>
    public static Transform? RootTransform
    {
        get
        {
            if (GameLoop.IsPlaying) return SceneNavigator.Instance?.CurrentSceneController?.Transform;
            Log.Warning("SceneObjectUtil.RootTransform is not supported in edit mode!");
            return null;
        }
    }

    /// <summary>The place of the nearest scene controller at or above an object.</summary>
    public static Transform? GetRootTransform(SceneObject sceneObject) => sceneObject.GetInParents<SceneController>()?.Transform;

    /// <summary>The place of the nearest scene controller at or above a component.</summary>
    public static Transform? GetRootTransform(Component component) => GetRootTransform(component.Object);

    /// <summary>Clones an object, or the object of a component, into the current scene.</summary>
    public static T Instantiate<T>(T original) where T : Node => CopyOf(original, static (source, root) => source.Clone(root));

    /// <summary>Clones an object, or the object of a component, to a pose in the current scene.</summary>
    public static T Instantiate<T>(T original, Vector3 position, Quaternion rotation) where T : Node =>
        CopyOf(original, (source, root) => source.Clone(position, rotation, root));

    /// <summary>The active object at a path below the current scene's controller; warns if there is none.</summary>
    public static SceneObject? Find(string name)
    {
        const string Tag = "[SceneObjectUtil.Find]";
        var path = RootOrWarn(Tag) is { } root ? $"{root.Object.Name}/{name}" : name;
        var found = World.Find(path);
        if (found is null) Log.Warning($"{Tag} There is no active object at \"{path}\".");
        return found;
    }

    /// <summary>Makes an object with some components in the current scene.</summary>
    public static SceneObject CreateSceneObject(string name, params ReadOnlySpan<Type> components)
    {
        var made = new SceneObject(name, RootOrWarn("[SceneObjectUtil.Create]"));
        foreach (var type in components) made.Add(type);
        return made;
    }

    private static T CopyOf<T>(T original, Func<SceneObject, Transform?, SceneObject> clone) where T : Node
    {
        var source = original as SceneObject ?? (original as Component)?.Object ??
            throw new ArgumentException("Only objects and components have a place in a scene.", nameof(original));
        var copy = clone(source, RootOrWarn("[SceneObjectUtil.Instantiate]"));
        return copy as T ?? copy.GetAll<T>()[source.GetAll<T>().IndexOf(original)];
    }

    private static Transform? RootOrWarn(string tag)
    {
        var root = RootTransform;
        if (root is null) Log.Warning($"{tag} There is no current scene controller; the top level stands in for it.");
        return root;
    }
}
