/*
 * Reads pattern elements and later replaces fills that use them with real nodes, one for each
 * tile. The handler files the units and the transform under the content node and registers a
 * PatternFill that points to that node. When a shape is adjusted, AdjustPatternContent first
 * prepares the content, then LayTiles looks up the filed data and lays out the tiles over the
 * bounds of the shape. Content is shared between tiles and shapes, not copied, so it is adjusted
 * once.
 */
using Element = VantoVectorGraphics.XmlReaderIterator.Node;

namespace VantoVectorGraphics;

internal sealed partial class SVGDocument
{
    private readonly Dictionary<SceneNode, PatternData> m_PatternData = [];
    /// <summary>
    /// Contents that are finished; a node enters only after AdjustFills has returned for it, and
    /// later users skip the work.
    /// </summary>
    private readonly HashSet<SceneNode> m_AdjustedPatterns = [];
    /// <summary>
    /// Contents on the current path of nested patterns; meeting one again means a cycle.
    /// </summary>
    private readonly HashSet<SceneNode> m_PatternsBeingAdjusted = [];

    private void pattern(Element node, SceneNode sceneNode)
    {
        var data = m_PatternData[sceneNode] = new PatternData(
            node, ParseSceneRelative(node, "patternUnits", false), ParseSceneRelative(node, "patternContentUnits", true),
            SVGAttribParser.ParseTransform(node, "patternTransform"));
        // Without scene units the tile is a share of the painted shape, so percentages are
        // measured against 1 by 1: 50% becomes 0.5, which LayTiles multiplies by the bounds.
        var tile = data.SceneRelative ? Tile() : MeasuredAgainst(Vector2.One, Tile);
        // Registered before the children are read, so the fill is there for content that refers to
        // its own pattern.
        AddToSVGDictionaryIfPossible(node, new PatternFill { Pattern = sceneNode, Rect = tile });
        ParseChildren(node, sceneNode);

        Rect Tile() => new(
            Length("x", DimType.Width), Length("y", DimType.Height), Length("width", DimType.Width), Length("height", DimType.Height));

        float Length(string name, DimType dimType) => AttribLengthVal(node[name], node, name, 0f, dimType);
    }

    // The tessellator paints no patterns, so the node gets the tiles as a child, under a second one that still draws the stroke.
    private void AdjustPatternFill(SceneNode node, PatternFill fill, Shape shape)
    {
        if (fill.Pattern is not { } content || !AdjustPatternContent(content))
        {
            shape.Fill = null;
            return;
        }

        if (LayTiles(content, fill.Rect, BoundsOf(shape)) is not { } tiles)
        {
            Log.Warning("Ignoring pattern which would result in too many repetitions");
            return;
        }

        // The outline becomes a clip around the tiles. The shape loses its fill below and returns
        // as a later child only if it has a stroke, which thus lies over the tiles. Shapes and
        // Children of the node are overwritten, so it must hold nothing but this shape.
        var painted = new SceneNode { Children = [tiles], Clipper = new SceneNode { Shapes = [new Shape { Contours = shape.Contours }] } };
        if (fill.Opacity != 1f) NodeOpacities[painted] = fill.Opacity;
        (shape.Fill, node.Shapes) = (null, null);
        node.Children = shape.PathProps.Stroke is null ? [painted] : [painted, new SceneNode { Shapes = [shape] }];
    }

    // False when the pattern is being painted with itself.
    private bool AdjustPatternContent(SceneNode content)
    {
        if (m_AdjustedPatterns.Contains(content)) return true;
        if (!m_PatternsBeingAdjusted.Add(content)) return false;
        // Counts patterns nested through one another's fills, which the nesting of elements does
        // not bound.
        if (m_PatternsBeingAdjusted.Count > SVGLimits.Depth) throw TooManyRepetitions(m_PatternData[content].Node);

        AdjustFills(content);
        m_PatternsBeingAdjusted.Remove(content);
        return m_AdjustedPatterns.Add(content);
    }

    private SceneNode? LayTiles(SceneNode content, Rect given, Rect bounds)
    {
        var data = m_PatternData[content];
        // For bounds at 10, 20 with size 200 by 100, a given tile of 0, 0, 0.25, 0.5 becomes a
        // tile at 10, 20 of 50 by 50.
        var tile = data.SceneRelative ? given : new Rect(bounds.Min + given.Min * bounds.Size, given.Size * bounds.Size);
        if (tile.Width < VectorUtils.Epsilon || tile.Height < VectorUtils.Epsilon) return null;

        // Undoes the pattern transform first, then measures in tiles, so whole numbers are tile
        // borders. Taking the bounds of all four corners keeps a rotated pattern covering the
        // shape.
        var toTiles = Matrix2D.Spanning(tile).Inverse() * data.PatternTransform.Inverse();
        Vector2[] corners = [bounds.Min, new(bounds.XMax, bounds.Y), bounds.Max, new(bounds.X, bounds.YMax)];
        var covered = VectorUtils.Bounds(Array.ConvertAll(corners, corner => toTiles.MultiplyPoint(corner)));
        var first = new Vector2(MathF.Floor(covered.X), MathF.Floor(covered.Y));
        var (columns, rows) = (MathF.Ceiling(covered.XMax) - first.X, MathF.Ceiling(covered.YMax) - first.Y);
        // Written as a negation so that NaN is refused as well. The test comes before the cast to
        // int and the loop, which rely on a bounded count.
        if (!(columns * rows <= SVGLimits.PatternTiles)) return null;
        if ((m_CopiedNodes += (int)(columns * rows)) > SVGLimits.RepeatedNodes) throw TooManyRepetitions(data.Node);

        var scaled = data.ContentSceneRelative ? content : new SceneNode { Children = [content], Transform = Matrix2D.Scale(bounds.Size) };
        var (edge, tiles) = (RectangleNode(new Rect(Vector2.Zero, tile.Size)), new List<SceneNode>());
        // Goes row by row: with 4 columns, index 6 is row 1, column 2.
        for (var i = 0; i < columns * rows; i++)
        {
            var (row, column) = Math.DivRem(i, (int)columns);
            var corner = tile.Min + (first + new Vector2(column, row)) * tile.Size;
            // Tiles share one content node and one clip node, so a change to either shows in all
            // of them.
            tiles.Add(new SceneNode { Children = [scaled], Clipper = edge, Transform = Matrix2D.Translate(corner) });
        }

        return new SceneNode { Children = tiles, Transform = data.PatternTransform };
    }

    private readonly record struct PatternData(Element Node, bool SceneRelative, bool ContentSceneRelative, Matrix2D PatternTransform);
}
