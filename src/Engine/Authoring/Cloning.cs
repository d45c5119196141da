namespace Engine;

/// <summary>Copies trees and assets by their authored fields. References inside a copied tree point into the copy, others stay.</summary>
public static class Cloning
{
    /// <summary>Copies a tree with its local pose under a parent or to the active scene's top level; it wakes inside the call.</summary>
    public static SceneObject Clone(this SceneObject source, Transform? parent = null)
    {
        var copy = source.CloneAsleep();
        copy.Enter(parent.OrNull() ?? World.ActiveScene.Root);
        return copy;
    }

    /// <summary>Copies a tree to a place in the scene, where it stands before it wakes.</summary>
    public static SceneObject Clone(this SceneObject source, Vector3 position, Quaternion rotation, Transform? parent = null)
    {
        var copy = source.CloneAsleep();
        var above = parent.OrNull() ?? World.ActiveScene.Root;
        copy.Transform.LocalPosition = above.PointToLocal(position);
        copy.Transform.LocalRotation = Quaternion.Conjugate(above.Rotation) * rotation;
        copy.Enter(above);
        return copy;
    }

    /// <summary>Copies the tree of a component's object and returns the component's own copy.</summary>
    public static T Clone<T>(this T source, Transform? parent = null) where T : Component
    {
        if (!source.IsAlive()) throw new ArgumentException("There is nothing to clone.", nameof(source));
        var copy = source.Object.CloneAsleep();
        var twin = (T)copy.Components[IndexOf(source)];
        copy.Enter(parent.OrNull() ?? World.ActiveScene.Root);
        return twin;
    }

    /// <summary>Copies a tree and leaves the copy outside every scene.</summary>
    public static SceneObject CloneAsleep(this SceneObject source)
    {
        if (!source.IsAlive()) throw new ArgumentException("There is nothing to clone.", nameof(source));

        // Every copy exists before the first field is set, and each source node points to its own meanwhile.
        var sources = new List<Node>(256);
        SceneObject copy;
        try
        {
            copy = CopyShape(source, sources);
            foreach (var node in sources)
            {
                if (node is Component { Twin: { } twin } component) component.Kind.Layout.CopyFields(component, twin);
            }

            foreach (var node in sources) (node.Twin as IAuthoredHooks)?.AfterLoad();
        }
        finally
        {
            Unpair(sources);
        }

        return copy;
    }

    /// <summary>Makes a new asset with the name and the authored values of this one.</summary>
    public static T Copy<T>(this T source) where T : Asset
    {
        var copy = (T)AuthoredLayout.Of(source.GetType()).Duplicate(source);
        copy.Name = source.Name;
        return copy;
    }

    /// <summary>Apart, since a loop in a finally block makes the runtime optimise the whole method while the first clone waits.</summary>
    private static void Unpair(List<Node> sources)
    {
        foreach (var node in sources) node.Twin = null;
    }

    private static int IndexOf(Component component)
    {
        var index = 0;
        while (component.Object.Components[index] != component) index++;
        return index;
    }

    private static SceneObject CopyShape(SceneObject source, List<Node> sources)
    {
        var copy = new SceneObject(source.Name, source.ActiveSelf) { RenderLayer = source.RenderLayer };
        var place = source.Transform;
        copy.Transform.SetLocalPose(place.LocalPosition, place.LocalRotation, place.LocalScale);
        Pair(source, copy);
        Pair(place, copy.Transform);

        foreach (var component in source.Components)
        {
            var twin = component.Kind.Make();
            twin.Enabled = component.Enabled;
            copy.Link(twin);
            Pair(component, twin);
        }

        foreach (var child in place.Children) copy.Transform.Link(CopyShape(child.Object, sources).Transform);
        return copy;

        void Pair(Node node, Node twin)
        {
            node.Twin = twin;
            sources.Add(node);
        }
    }
}
