using System.Reflection;

namespace VantoCore.Menu;

/// <summary>One entry in the menu of an author's tool.</summary>
public sealed class Node
{
    /// <summary>What it is called.</summary>
    public string? Name { get; set; }

    /// <summary>The entry above it; the root has none.</summary>
    public Node? Parent { get; set; }

    /// <summary>The entries below it.</summary>
    public List<Node> Children { get; } = [];

    /// <summary>The name of the asset that it makes.</summary>
    public string? AssetName { get; set; }

    /// <summary>The class of that asset.</summary>
    public Type? AssetType { get; set; }

    /// <summary>The keys that choose it.</summary>
    public string? HotKey { get; set; }

    /// <summary>What it calls.</summary>
    public MethodInfo? ItemMethod { get; set; }

    /// <summary>What says whether it can be chosen.</summary>
    public MethodInfo? ValidationMethod { get; set; }

    /// <summary>The rank of its separator.</summary>
    public int Separator { get; set; }

    /// <summary>Its rank among its neighbours.</summary>
    public int Sort { get; set; }

    /// <summary>The names from below the root down to it, with slashes between them.</summary>
    public string Path => Parent is null ? "" : Parent.Parent is null ? $"{Name}" : $"{Parent.Path}/{Name}";

    /// <summary>The path, and after a blank the hot key if there is one.</summary>
    public string PathWithHotKey => string.IsNullOrEmpty(HotKey) ? Path : $"{Path} {HotKey}";

    /// <summary>The entry at a path below a node, if there is one.</summary>
    public static Node? Find(Node? node, string? path) => Walk(node, path, static (parent, name) => parent.GetChild(name));

    /// <summary>The entry at a path below a node; what is missing on the way is made.</summary>
    public static Node? FindOrCreate(Node? node, string? path) =>
        Walk(node, path, static (parent, name) => parent.GetChild(name) ?? parent.AddChild(name));

    /// <summary>The first child of exactly this name, if there is one.</summary>
    public Node? GetChild(string name) => Children.Find(child => child.Name == name);

    private static Node? Walk(Node? node, string? path, Func<Node, string, Node?> step) =>
        string.IsNullOrEmpty(path) ? node : path.Split('/').Aggregate(node, (parent, name) => parent is null ? null : step(parent, name));

    private Node AddChild(string name)
    {
        Children.Add(new() { Name = name, Parent = this });
        return Children[^1];
    }
}
