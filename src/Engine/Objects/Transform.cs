using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The place of an object: its parent and children here, its pose in the other half of the class.</summary>
public sealed partial class Transform : Node
{
    private List<Transform>? m_Children;

    /// <summary>The node above, which for a top-level object is the hidden root of its scene.</summary>
    private Transform? m_Above;

    internal Transform(SceneObject owner) => Object = owner;

    /// <summary>The object that is placed.</summary>
    public SceneObject Object { get; }

    /// <summary>The parent, or null at the top level.</summary>
    public Transform? Parent => m_Above is { SceneOfRoot: null } ? m_Above : null;

    /// <summary>The topmost object above this one, or this one itself.</summary>
    public Transform Root => Parent?.Root ?? this;

    /// <summary>The number of direct children.</summary>
    public int ChildCount => m_Children?.Count ?? 0;

    /// <summary>The direct children in their order. Use <see cref="GetChild"/> in a walk that may add or move any.</summary>
    public ReadOnlySpan<Transform> Children => CollectionsMarshal.AsSpan(m_Children);

    /// <summary>The place among the parent's children.</summary>
    public int SiblingIndex
    {
        get => m_Above?.m_Children?.IndexOf(this) ?? 0;
        set
        {
            if (m_Above?.m_Children is not { } siblings || !siblings.Remove(this)) return;
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            World.NoteChange(m_Above.Object);
        }
    }

    internal Transform? Above => m_Above;

    /// <summary>The hidden root of the scene, or the top of a sleeping tree.</summary>
    internal Transform Top => SceneOfRoot is null && m_Above is not null ? m_Above.Top : this;

    /// <summary>The scene, if this is its hidden root.</summary>
    internal LoadedScene? SceneOfRoot { get; set; }

    /// <summary>A direct child by its place.</summary>
    public Transform GetChild(int index) => Children[index];

    /// <summary>A descendant by a path of names like "Meshes/Home", active or not.</summary>
    public Transform? Find(ReadOnlySpan<char> path)
    {
        var slash = path.IndexOf('/');
        foreach (var child in Children)
        {
            if (child.Life >= Life.Dying || !(slash < 0 ? path : path[..slash]).SequenceEqual(child.Object.Name)) continue;
            if ((slash < 0 ? child : child.Find(path[(slash + 1)..])) is { } found) return found;
        }

        return null;
    }

    /// <summary>Whether this is the given transform or lies anywhere below it.</summary>
    public bool IsAtOrBelow(Transform other) => this == other || (m_Above?.IsAtOrBelow(other) ?? false);

    /// <summary>Makes the object the last child of a parent; if it wakes or falls asleep by that, it does so inside the call.</summary>
    /// <param name="parent">The new parent, or null for the top level of the scene that the object is in.</param>
    /// <param name="keepScenePose">Whether the object stays where it is seen, or keeps its local values instead.</param>
    public void SetParent(Transform? parent, bool keepScenePose = true)
    {
        var target = parent.OrNull() ?? Top.SceneOfRoot?.Root;
        if (target == m_Above || Life == Life.Dead) return;
        if (target is not null && target.IsAtOrBelow(this))
            throw new InvalidOperationException($"Cannot put \"{Object.Name}\" under \"{target.Object.Name}\", which is a part of it.");

        var (position, rotation, scale) = (Position, Rotation, SceneScale);
        Unlink();
        m_Above = null;
        target?.Link(this);
        Invalidate();
        if (keepScenePose) SetScenePose(position, rotation, scale);

        if (target is not null) World.NoteChange(target.Object);
        Waking.Update(Object);
    }

    /// <inheritdoc/>
    public override string ToString() => Parent is { } parent ? $"{parent}/{Object.Name}" : Object.Name;

    /// <summary>Appends a child without waking it or telling anyone.</summary>
    internal void Link(Transform child)
    {
        (m_Children ??= []).Add(child);
        child.m_Above = this;
        child.Invalidate();
    }

    /// <summary>Leaves the parent's children, but goes on knowing the parent: a destroyed object keeps its last pose that way.</summary>
    internal void Unlink()
    {
        if (m_Above?.m_Children?.Remove(this) is true) World.NoteChange(m_Above.Object);
    }
}
