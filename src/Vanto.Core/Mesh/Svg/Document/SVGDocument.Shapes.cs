/*
 * Holds the handlers of the basic shapes, which build the geometry and leave the rest to Place.
 * They run while the style layer of their element is on top of the stack, since both paint and
 * lengths are evaluated from it. Place then fills in the node, counts its curves and registers it
 * for references. Geometry that comes out empty is no error: the node stays in the tree without a
 * shape.
 */
using Element = VantoVectorGraphics.XmlReaderIterator.Node;

namespace VantoVectorGraphics;

internal sealed partial class SVGDocument
{
    /// <summary>Makes a node with one unpainted rectangle, to clip with.</summary>
    public static SceneNode RectangleNode(Rect area)
    {
        var shape = new Shape();
        VectorUtils.MakeRectangleShape(shape, area);
        return new SceneNode { Shapes = [shape] };
    }

    private void circle(Element node, SceneNode sceneNode)
    {
        var shape = PaintedShape(node);
        // The centre is measured along the axes, but a percentage radius goes by the diagonal, so
        // the circle stays round in a view box that is not square.
        VectorUtils.MakeCircleShape(shape, AttribPoint(node, "cx", "cy"), AttribLengthVal(node, "r", DimType.Length));
        Place(node, sceneNode, shape);
    }

    private void ellipse(Element node, SceneNode sceneNode)
    {
        var shape = PaintedShape(node);
        var (rx, ry) = (AttribLengthVal(node, "rx", DimType.Length), AttribLengthVal(node, "ry", DimType.Length));
        VectorUtils.MakeEllipseShape(shape, AttribPoint(node, "cx", "cy"), rx, ry);
        Place(node, sceneNode, shape);
    }

    // Percentages of width and height go by their own axes, or a rectangle of 100 % would not fill the page.
    private void rect(Element node, SceneNode sceneNode)
    {
        var (shape, area) = (PaintedShape(node), ParseViewport(node, Vector2.Zero));
        // The default of -1 marks a radius as missing, and a missing or negative one takes the
        // value of the other. If neither is given, the lower bound of zero below yields square
        // corners.
        var (rx, ry) = (AttribLengthVal(node, "rx", -1f, DimType.Length), AttribLengthVal(node, "ry", -1f, DimType.Length));
        var given = Vector2.Max(new Vector2(rx < 0f ? ry : rx, ry < 0f ? rx : ry), Vector2.Zero);
        // Radii stop at half the side, where opposite corners meet: on a rectangle of 30 by 12, an
        // rx of 10 alone gives 10 by 6.
        var radii = Vector2.Min(given, area.Size * 0.5f);
        VectorUtils.MakeRectangleShape(shape, area, radii, radii, radii, radii);
        Place(node, sceneNode, shape);
    }

    private void line(Element node, SceneNode sceneNode)
    {
        var curve = VectorUtils.MakeLine(AttribPoint(node, "x1", "y1"), AttribPoint(node, "x2", "y2"));
        var contour = new BezierContour { Segments = VectorUtils.BezierSegmentToPath(curve) };
        // A line encloses no area, so only its stroke is read and the fill stays unset.
        Place(node, sceneNode, new Shape { Contours = [contour], PathProps = ParsePathProperties(node) });
    }

    private void polyline(Element node, SceneNode sceneNode) => Place(node, sceneNode, ParsePoints(node, closed: false));

    private void polygon(Element node, SceneNode sceneNode) => Place(node, sceneNode, ParsePoints(node, closed: true));

    private void path(Element node, SceneNode sceneNode)
    {
        var shape = PaintedShape(node);
        // A path without usable data gives no contours, and Place then adds no shape.
        shape.Contours = [.. SVGAttribParser.ParsePath(node) ?? []];
        Place(node, sceneNode, shape);
    }

    private Shape ParsePoints(Element node, bool closed)
    {
        var (shape, numbers) = (PaintedShape(node), SplitList(node["points"]));
        if (numbers.Length % 2 != 0) throw node.GetException($"{node.Name} 'points' must specify x,y for each coordinate");
        // Four numbers are two points, which is enough for polygons too.
        if (numbers.Length < 4) throw node.GetException($"{node.Name} 'points' do not even specify one {(closed ? "triangle" : "line")}");

        var (lines, last) = (new List<BezierSegment>(), PointAt(0));
        for (var i = 2; i < numbers.Length; i += 2)
        {
            var point = PointAt(i);
            // Compares with the last point kept, not the last one read, so a run of tiny steps
            // still yields a line once it has moved far enough. Points dropped here would
            // otherwise make lines of almost no length.
            if (point.IsNear(last)) continue;
            lines.Add(VectorUtils.MakeLine(last, point));
            last = point;
        }

        // If the points all coincide, no line is left, and the shape stays empty rather than
        // getting a contour without segments.
        shape.Contours = lines.Count > 0 ? [SVGAttribParser.ToContour(lines, closed)] : [];
        return shape;

        // Takes the index of the x, with its y right after it. Coordinates may carry units or
        // percentages, each measured along its own axis.
        Vector2 PointAt(int i) => new(
            AttribLengthVal(numbers[i], node, "points", 0f, DimType.Width),
            AttribLengthVal(numbers[i + 1], node, "points", 0f, DimType.Height));
    }

    /// <summary>
    /// Must be called while the layer of the element is current. Whether the fill is a default
    /// matters only to CloneShape, so it is dropped here.
    /// </summary>
    private Shape PaintedShape(Element node) => new() { Fill = ParseFill(node, out _), PathProps = ParsePathProperties(node) };

    /// <summary>
    /// Used for elements and for their copies alike, so both find paint by the same rules.
    /// </summary>
    private IFill? ParseFill(Element node, out bool isDefaultFill) =>
        SVGAttribParser.ParseFill(node, m_SvgObjects, m_PostponedFills, m_Styles, Inheritance.Inherited, out isDefaultFill);

    private void Place(Element node, SceneNode sceneNode, Shape shape)
    {
        ParseIdentity(node, sceneNode);
        sceneNode.Transform = SVGAttribParser.ParseTransform(node);
        // Adds to what CheckLimits allows, so it must count each written shape once.
        m_WrittenCurves += CurvesOf(shape);
        if (shape.Contours.Length > 0) sceneNode.Shapes = [shape];
        ParseClipAndMask(node, sceneNode);
        // Registered once transform, shape and clip are set, so that a use which finds the node by
        // id copies it complete.
        AddToSVGDictionaryIfPossible(node, sceneNode);
    }
}
