using System.IO.Enumeration;

namespace Nestwick.Studio;

/// <summary>
/// A drawing, one of its named groups or a selection from them, in scene units with y up. It never changes: narrowing it gives another.
/// Its mesh, bounds and data are all measured from its <see cref="Origin"/>, so they fit an object that stands there.
/// </summary>
/// <example><code>
/// var teb = DrawingDesk.Art.Get("cast/Teb");
/// var asleep = teb.Without("eyes-*").With("eyes-asleep").Mesh;
/// var hatOnHead = teb["head"].Point("hat");
/// </code></example>
public sealed partial class Drawing
{
    private readonly MeshShelf m_Shelf;
    private readonly int m_Group;
    private readonly Presence[] m_Presence;

    internal Drawing(MeshShelf shelf)
        : this(shelf, 0, [.. shelf.Groups.Select(group => group.IsHidden ? Presence.Hidden : Presence.Shown)], null) { }

    private Drawing(MeshShelf shelf, int group, Presence[] presence, Vector2? origin)
    {
        m_Shelf = shelf;
        m_Group = group;
        m_Presence = presence;
        Origin = origin ?? Pivot;
    }

    private enum Presence
    {
        Shown,

        /// <summary>There only for the groups inside it.</summary>
        Hollow,

        /// <summary>In no mesh of a group around it, and switched off in a tree of objects.</summary>
        Hidden,

        LeftOut,
    }

    /// <summary>The group's id; for a whole drawing, its file's name without folder and ending.</summary>
    public string Name => m_Shelf.Groups[m_Group].Name;

    /// <summary>Whether this is a group that shows only when asked for, like all faces but one.</summary>
    public bool IsHidden => m_Presence[m_Group] == Presence.Hidden;

    /// <summary>The joint, in the whole drawing: the "data-pivot" of this group or the nearest around it, else the foot.</summary>
    public Vector2 Pivot =>
        m_Shelf.Upwards(m_Group).Where(group => Holds(group, "pivot")).Select(group => ReadPoint(group, "pivot")).FirstOrDefault();

    /// <summary>Where in the whole drawing all else is measured from: the pivot, unless <see cref="About"/> chose otherwise.</summary>
    public Vector2 Origin { get; }

    /// <summary>All that shows, as one mesh in the order of painting. The same shapes about the same origin are one asset.</summary>
    public TriangleMesh Mesh => m_Shelf.MeshOf([.. Enumerable.Range(0, m_Shelf.Runs.Count).Where(Shows)], Origin);

    /// <summary>The rectangle around the mesh.</summary>
    public Rect Bounds => Mesh.Bounds is var box ? Rect.Around(box.Center.XY(), box.Size.XY()) : default;

    /// <summary>The named groups directly inside, hidden ones too, back to front.</summary>
    public IReadOnlyList<Drawing> Groups => [.. Kept.Where(group => m_Shelf.Groups[group].Parent == m_Group).Select(GroupAt)];

    // The groups inside that are not left out, at any depth.
    private IEnumerable<int> Kept =>
        m_Shelf.Inside(m_Group).Where(inner => WayUp(inner).All(group => m_Presence[group] != Presence.LeftOut));

    /// <summary>A named group at any depth, about its pivot.</summary>
    public Drawing this[string name] => GroupAt(Matching([name])[0]);

    /// <summary>The groups at any depth whose names fit, such as "wheel-*", back to front; there may be none.</summary>
    public IReadOnlyList<Drawing> All(string pattern) => [.. Kept.Where(group => Fits(group, pattern)).Select(GroupAt)];

    /// <summary>Whether there is a group of this name, at any depth.</summary>
    public bool HasGroup(string name) => Kept.Any(group => Fits(group, name));

    /// <summary>This, with groups that were hidden or left out. Here as below, "*" in a name stands for any letters.</summary>
    public Drawing With(params string[] names) => Changed(Matching(names), Presence.Shown);

    /// <summary>This, without some groups; "*" alone leaves only the shapes that lie directly in this one.</summary>
    public Drawing Without(params string[] names)
    {
        var named = Matching(names);
        return Changed(named.Where(group => !WayUp(group).Skip(1).Any(named.Contains)), Presence.LeftOut);
    }

    /// <summary>Some groups and nothing else, in their places and still about this origin.</summary>
    public Drawing Only(params string[] names)
    {
        var named = Matching(names);
        var outside = m_Shelf.Inside(m_Group).Append(m_Group).Where(group => !WayUp(group).Any(named.Contains)).ToList();
        var holders = outside.Intersect(named.SelectMany(m_Shelf.Upwards));
        return Changed(outside, Presence.LeftOut).Changed(holders, Presence.Hollow).Changed(named, Presence.Shown);
    }

    /// <summary>The same, measured from another point of the whole drawing.</summary>
    public Drawing About(Vector2 origin) => new(m_Shelf, m_Group, m_Presence, origin);

    /// <summary>The same, measured from the middle of its bounds.</summary>
    public Drawing Centered() => About(Origin + Bounds.Center);

    /// <inheritdoc/>
    public override string ToString() => m_Shelf.PathOf(m_Group);

    private Drawing GroupAt(int group) => new(m_Shelf, group, m_Presence, null);

    private Drawing Changed(IEnumerable<int> groups, Presence to)
    {
        Presence[] presence = [.. m_Presence];
        foreach (var group in groups) presence[group] = to;
        return new Drawing(m_Shelf, m_Group, presence, Origin);
    }

    // From a group inside up to this one, which is not included.
    private IEnumerable<int> WayUp(int inner) => m_Shelf.Upwards(inner).TakeWhile(group => group != m_Group);

    private bool Shows(int run)
    {
        var owner = m_Shelf.Runs[run].Group;
        return m_Presence[owner] != Presence.Hollow && m_Shelf.Upwards(owner).Contains(m_Group)
            && WayUp(owner).All(group => m_Presence[group] is Presence.Shown or Presence.Hollow);
    }

    private bool Fits(int group, string pattern) =>
        FileSystemName.MatchesSimpleExpression(pattern, m_Shelf.Groups[group].Name, ignoreCase: false);

    // A name that fits nothing is a slip of the pen, and would otherwise go unseen until someone misses the picture.
    private List<int> Matching(string[] names)
    {
        var inside = m_Shelf.Inside(m_Group).ToList();
        if (names.FirstOrDefault(name => name != "*" && !inside.Any(group => Fits(group, name))) is not { } unknown)
            return inside.FindAll(group => names.Any(name => Fits(group, name)));

        var known = inside.Count == 0 ? "none" : string.Join(", ", inside.Select(group => m_Shelf.Groups[group].Name));
        throw m_Shelf.Complaint(m_Group, $"{this} has no group \"{unknown}\". It has {known}.");
    }
}
