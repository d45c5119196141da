using VantoPolygon;

namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    private const int MaxNodeDepth = 1000;

    /// <summary>A scene's fills and strokes in drawing order, clipped; the root's own opacity is not applied.</summary>
    /// <remarks>A shape with numbers out of range is left out with a warning. Any number of threads may call this at once.</remarks>
    /// <exception cref="InvalidOperationException">The scene would take more than about a second.</exception>
    public static List<Geometry> TessellateScene(
        Scene scene, TessellationOptions tessellationOptions, Dictionary<SceneNode, float>? nodeOpacities = null)
    {
        VectorClip.ResetClip();
        if (scene.Root is not { } root) return [];

        using var job = WorkLimit.Begin();
        List<Geometry> geoms = [];
        try
        {
            TessellateNodeHierarchyRecursive(root, root.Transform, 1f, GetGeometryUsageFlags(root), 0);
            return geoms;
        }
        finally
        {
            VectorClip.ResetClip();
        }

        void TessellateNodeHierarchyRecursive(SceneNode node, Matrix2D transform, float opacity, GeometryUsageFlags flags, int depth)
        {
            if (depth > MaxNodeDepth) throw new InvalidOperationException("The drawing's groups are nested too deeply to tessellate.");

            WorkLimit.Spend(WorkLimit.Point);
            if (node.Clipper is { } clipper &&
                !TryOrSkip(() => VectorClip.PushClip(TraceNodeHierarchyShapes(clipper, tessellationOptions), transform))) return;

            List<Geometry> own = [];
            foreach (var shape in node.Shapes ?? []) TessellateShape(shape, own, tessellationOptions, shape.IsConvex, flags);
            geoms.AddRange(own.Where(geom => TryOrSkip(() => Place(geom, transform, opacity))));

            foreach (var child in node.Children ?? [])
            {
                var childFlags = GetGeometryUsageFlags(child, flags);
                var childOpacity = opacity * OpacityOf(child, nodeOpacities);
                TessellateNodeHierarchyRecursive(child, transform * child.Transform, childOpacity, childFlags, depth + 1);
            }

            if (node.Clipper is not null) VectorClip.PopClip();
        }
    }

    /// <summary>What a node's geometry counts for: as its parent's, but not drawn when a name marks it as hidden.</summary>
    public static GeometryUsageFlags GetGeometryUsageFlags(SceneNode? node, GeometryUsageFlags parentFlags = GeometryUsageFlags.All) =>
        IsSpecialHiddenName(node?.DataName) || IsSpecialHiddenName(node?.ID) ? parentFlags & ~GeometryUsageFlags.Mesh : parentFlags;

    /// <summary>Whether a name holds "~hidden", plainly or the way drawing programs escape it.</summary>
    public static bool IsSpecialHiddenName(string? check) =>
        check?.ToLowerInvariant() is { } name && (name.Contains("~hidden") || name.Contains("_x7e_hidden"));

    /// <summary>Every outline of a tree as a ring of points, placed by the tree's transforms.</summary>
    public static List<Vector2[]> TraceNodeHierarchyShapes(SceneNode root, TessellationOptions options)
    {
        using var job = WorkLimit.Begin();
        List<Vector2[]> outlines = [];
        foreach (var (node, _, transform, _) in SceneTransformedNodes(root, null))
        {
            WorkLimit.Spend(WorkLimit.Point * (1L + (node.Children?.Count ?? 0)));
            outlines.AddRange(
                from shape in node.Shapes ?? []
                from contour in shape.Contours
                let points = TraceShape(contour, shape.PathProps.Stroke, options)
                where points.Length > 0
                select Array.ConvertAll(points, transform.MultiplyPoint));
        }

        return outlines;
    }

    private static void Place(Geometry geom, Matrix2D transform, float opacity)
    {
        foreach (var point in (geom.PolygonList ?? []).SelectMany(polygon => polygon))
            VectorClip.RequireInRange(transform * VectorClip.ToVector2(point));

        geom.Color = geom.Color with { A = geom.Color.A * opacity };
        geom.SceneTransform = transform;
        VectorClip.ClipGeometry(geom);
    }

    private static bool TryOrSkip(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (OverflowException)
        {
            WorkLimit.Spend(100 * WorkLimit.Point);
            Log.Warning("Shape tessellation failed, skipping...");
            return false;
        }
    }
}
