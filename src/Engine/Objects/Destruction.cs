namespace Engine;

/// <summary>Ends objects, components and assets. Afterwards every reference to them fails <see cref="Liveness.IsAlive(Node?)"/>.</summary>
public static class Destruction
{
    /// <summary>Callbacks may ask for further destruction; what is left after so many rounds waits for the next flush.</summary>
    private const int MostRounds = 16;

    private static readonly List<Node> s_Doomed = [];

    /// <summary>The components whose last callbacks are running. Calls from inside those stack theirs on top.</summary>
    private static readonly List<Component> s_Dying = [];

    /// <summary>Destroys at the next flush, which comes before drawing. Until then the node works and is found.</summary>
    public static void Destroy(this Node? node)
    {
        if (Whole(node) is not { Life: Life.Alive } whole) return;
        whole.Life = Life.Doomed;
        s_Doomed.Add(whole);
    }

    /// <summary>Destroys inside the call, for code that has to see the node gone.</summary>
    public static void DestroyNow(this Node? node)
    {
        if (Whole(node) is { } whole) Bury([whole]);
    }

    internal static void Flush()
    {
        for (var round = 0; round < MostRounds && s_Doomed.Count > 0; round++)
        {
            var batch = s_Doomed.ToArray();
            s_Doomed.Clear();
            Bury(batch);
        }
    }

    /// <summary>Whether the component is going, or will at the next flush, by itself or with an object above it.</summary>
    public static bool IsDoomed(this Component component)
    {
        if (s_Doomed.Count == 0) return component.Life != Life.Alive;
        for (var place = component.Transform; place is not null; place = place.Above)
        {
            if (place.Object.Life != Life.Alive) return true;
        }

        return component.Life != Life.Alive;
    }

    internal static T? FirstDying<T>() where T : class
    {
        foreach (var component in s_Dying)
        {
            if (component is T found && component.WasCreated) return found;
        }

        return null;
    }

    private static Node? Whole(Node? node) => node is Transform transform ? transform.Object : node;

    private static void Bury(ReadOnlySpan<Node> batch)
    {
        var objects = new List<SceneObject>();
        var components = new List<Component>();
        foreach (var node in batch) Hide(node, objects, components);

        // All are disabled before any is destroyed, so that registries still stand while their members sign out.
        if (components.Exists(static component => component.WasCreated || component.RoutineCount > 0))
        {
            s_Dying.AddRange(components);
            foreach (var component in components) Waking.Sync(component);
            foreach (var component in components)
            {
                if (component.WasCreated && component.Kind.Has(Callbacks.Destroyed)) component.Raise(Callbacks.Destroyed);
            }

            s_Dying.RemoveRange(s_Dying.Count - components.Count, components.Count);
        }

        Remove(objects, components);
    }

    private static void Hide(Node node, List<SceneObject> objects, List<Component> components)
    {
        if (node.Life >= Life.Dying) return;
        node.Life = Life.Dying;
        switch (node)
        {
            case Component component:
                components.Add(component);
                break;

            case SceneObject item:
                objects.Add(item);
                item.Transform.Life = Life.Dying;
                item.ActiveInHierarchy = false;
                foreach (var component in item.Components) Hide(component, objects, components);
                foreach (var child in item.Transform.Children) Hide(child.Object, objects, components);
                break;

            case Asset asset:
                asset.Life = Life.Dead;
                Guarded.Run(static asset => asset.RaiseDestroyed(), asset);
                break;
        }
    }

    private static void Remove(List<SceneObject> objects, List<Component> components)
    {
        foreach (var item in objects) item.Life = item.Transform.Life = Life.Dead;
        foreach (var component in components) component.Life = Life.Dead;
        foreach (var component in components) component.Object.DropDeadComponents();

        var latecomers = new List<Node>();
        foreach (var item in objects)
        {
            _ = item.Transform.LocalToScene;
            if (item.Transform.Above.IsAlive()) item.Transform.Unlink();

            // What the last callbacks put on or under a dying object goes with it.
            latecomers.AddRange(item.Components);
            foreach (var child in item.Transform.Children)
            {
                if (child.Life < Life.Dying) latecomers.Add(child.Object);
            }
        }

        if (latecomers.Count > 0) Bury([.. latecomers]);
    }
}
