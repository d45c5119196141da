using Clipper2Lib;

namespace VantoPolygon;

public static partial class VantoClipper
{
    /// <summary>What either covers.</summary>
    public static PolyTree64 Union(Paths64? polys, Path64? polyToAdd) => Union(polys, ListOf(polyToAdd));

    /// <summary>What either covers.</summary>
    public static PolyTree64 Union(Paths64? polys, Paths64? polysToAdd) => Run(ClipType.Union, polys, polysToAdd);

    /// <summary>Unites polygons with one that shares some area with them; otherwise the tree stays empty.</summary>
    public static bool UnionIfConnected(Paths64? polys, Path64? polyToAdd, out PolyTree64 newPolyTree)
    {
        var isConnected = IsTouching(polys, polyToAdd);
        newPolyTree = isConnected ? Union(polys, polyToAdd) : new();
        return isConnected;
    }

    /// <summary>What both cover.</summary>
    public static void Intersect(Paths64? polys, Path64? polyToAdd, out PolyTree64 newPolyTree) =>
        Intersect(polys, ListOf(polyToAdd), out newPolyTree);

    /// <summary>What both cover.</summary>
    public static void Intersect(Paths64? polys, Paths64? polysToAdd, out PolyTree64 newPolyTree) =>
        newPolyTree = Run(ClipType.Intersection, polys, polysToAdd);

    /// <summary>Whether they share some area; a common edge is not enough.</summary>
    public static bool IsTouching(Paths64? polys, Path64? polyToAdd) => Run(ClipType.Intersection, polys, ListOf(polyToAdd)).Count > 0;

    /// <summary>What only the first covers.</summary>
    public static PolyTree64 Remove(Paths64? polys, Path64? polyToRemove) => Remove(polys, ListOf(polyToRemove));

    /// <summary>What only the first covers.</summary>
    public static PolyTree64 Remove(Paths64? polys, Paths64? polysToRemove) => Run(ClipType.Difference, polys, polysToRemove);

    /// <summary>What only the first covers, with the piece cut out written into a list; null when nothing is cut out.</summary>
    public static PolyTree64? Remove(Paths64? polys, Path64? polyToRemove, Paths64 removedIntersection)
    {
        Prepare(polys, ListOf(polyToRemove)).Execute(ClipType.Intersection, FillRule.EvenOdd, removedIntersection);
        return removedIntersection.Count > 0 ? Remove(polys, polyToRemove) : null;
    }

    /// <summary>Rings around what a polygon fills, none passing a point twice; only the first rule counts.</summary>
    public static Paths64 Simplify(
        Path64? polygon, FillRule subjFillType = FillRule.Positive, FillRule clipFillType = FillRule.Positive) =>
        PolygonTessellator.Outline(ListOf(polygon), subjFillType);

    private static Paths64 ListOf(Path64? polygon) => polygon is null ? [] : [polygon];

    private static PolyTree64 Run(ClipType operation, Paths64? subject, Paths64? clip)
    {
        var tree = new PolyTree64();
        Prepare(subject, clip).Execute(operation, FillRule.EvenOdd, tree);
        return tree;
    }

    private static Clipper64 Prepare(Paths64? subject, Paths64? clip)
    {
        var run = new Clipper64 { PreserveCollinear = false };
        run.AddSubject(subject ?? []);
        run.AddClip(clip ?? []);
        return run;
    }
}
