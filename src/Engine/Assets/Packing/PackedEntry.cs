namespace Engine;

/// <summary>An asset, template or scene on its way into a file.</summary>
internal sealed class PackedEntry(EntryKind kind, Node[] tops, string path = "", string alias = "")
{
    public EntryKind Kind => kind;

    /// <summary>The asset, the template's top, or the scene's top level.</summary>
    public Node[] Tops => tops;

    /// <summary>Whether nobody gave it a place, and it comes along because something refers to it.</summary>
    public bool IsGathered { get; } = path.Length == 0;

    public string Path { get; set; } = path;

    public string Alias => alias;

    public PackedFile? Home { get; set; }

    /// <summary>The asset itself, or the object of a component or transform.</summary>
    public static Node OwnerOf(Node node) => node switch
    {
        Component component => component.Object,
        Transform transform => transform.Object,
        _ => node,
    };

    /// <summary>Every node, in the order in which <see cref="EntryReader"/> makes them.</summary>
    public List<Node> Nodes()
    {
        var nodes = new List<Node>();
        foreach (var top in tops)
        {
            if (top is SceneObject { Transform.Above: not null })
                throw new ContentException($"{this}: \"{top}\" is not the top of a sleeping tree.");
            Add(top, 0);
        }

        return nodes;

        void Add(Node node, int depth)
        {
            if (depth > EntryReader.DeepestTree) throw new ContentException($"{this} is nested too deeply.");
            nodes.Add(node);
            if (node is not SceneObject item) return;
            nodes.AddRange([item.Transform, .. item.Components]);
            foreach (var child in item.Transform.Children) Add(child.Object, depth + 1);
        }
    }

    public override string ToString() => $"\"{(IsGathered ? tops[0] : Path)}\"";
}
