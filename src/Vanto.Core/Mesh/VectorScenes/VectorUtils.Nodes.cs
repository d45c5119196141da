namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    /// <summary>A node with the transforms and opacities from the root down to it multiplied up; the root has no parent.</summary>
    public record struct NodeSceneTransform(SceneNode Node, SceneNode? Parent, Matrix2D SceneTransform, float SceneOpacity);

    /// <summary>A tree's nodes in drawing order.</summary>
    public static IEnumerable<SceneNode> SceneNodes(SceneNode? root) => SceneTransformedNodes(root, null).Select(placed => placed.Node);

    /// <summary>A tree's nodes in drawing order, each with its place and opacity in the scene.</summary>
    public static IEnumerable<NodeSceneTransform> SceneTransformedNodes(SceneNode? root, Dictionary<SceneNode, float>? nodeOpacities)
    {
        if (root is null) yield break;

        Stack<NodeSceneTransform> waiting = new([new(root, null, root.Transform, OpacityOf(root, nodeOpacities))]);
        while (waiting.TryPop(out var placed))
        {
            yield return placed;

            var children = placed.Node.Children;
            for (var i = (children?.Count ?? 0) - 1; children is not null && i >= 0; i--)
            {
                var opacity = placed.SceneOpacity * OpacityOf(children[i], nodeOpacities);
                waiting.Push(new(children[i], placed.Node, placed.SceneTransform * children[i].Transform, opacity));
            }
        }
    }

    /// <summary>The exact rectangle around a tree's curves, without closing curves and the width of strokes.</summary>
    public static Rect SceneNodeBounds(SceneNode? root) => BoundsOfCurves(PlacedPaths(root).SelectMany(path => SegmentsInPath(path)));

    /// <summary>The rectangle around all start and control points of a tree: quick, and never too small.</summary>
    public static Rect ApproximateSceneNodeBounds(SceneNode? root) =>
        Bounds(PlacedPaths(root).SelectMany(path => path).SelectMany(entry => new[] { entry.P0, entry.P1, entry.P2 }));

    private static IEnumerable<BezierPathSegment[]> PlacedPaths(SceneNode? root) =>
        from placed in SceneTransformedNodes(root, null)
        from shape in placed.Node.Shapes ?? []
        from contour in shape.Contours
        select TransformBezierPath(contour.Segments ?? [], placed.SceneTransform);

    private static float OpacityOf(SceneNode node, Dictionary<SceneNode, float>? nodeOpacities) =>
        nodeOpacities?.GetValueOrDefault(node, 1f) ?? 1f;
}
