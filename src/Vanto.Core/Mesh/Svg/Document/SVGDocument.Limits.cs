/*
 * Checks the size and the coordinates of the finished scene and throws an SVGFormatException that
 * names the element to blame. Import runs it last, after fills are adjusted and undisplayed nodes
 * are removed or kept. The counters belong to the document and only grow, so they cover the whole
 * walk. What was written in the document adds to the allowance, so a long document passes where a
 * short one that repeats itself as much does not.
 */
using Element = VantoVectorGraphics.XmlReaderIterator.Node;

namespace VantoVectorGraphics;

internal sealed partial class SVGDocument
{
    private int m_SearchedClipNodes;
    /// <summary>
    /// Raised by Place for shapes read from elements; copies do not count, so repetition cannot
    /// raise its own allowance.
    /// </summary>
    private int m_WrittenCurves;
    private int m_CopiedCurves;
    private int m_DrawnCurves;
    private int m_DrawnNodes;
    /// <summary>
    /// A running sum over the strokes of the whole scene, not of one shape.
    /// </summary>
    private float m_Dashes;

    private static SVGFormatException TooManyRepetitions(Element blamed) =>
        blamed.GetException("References repeat too much of the document");

    private static int CurvesOf(Shape shape) => shape.Contours.Sum(contour => contour.Segments.Length);

    // Walks the scene as the tessellator will, shared nodes as often as they are used, and refuses what it could not finish.
    private void CheckLimits(SceneNode node, Matrix2D around, Element blamed, int depth = 0)
    {
        // Nodes made up while building have no element, so the nearest one above them takes the
        // blame.
        blamed = ElementOf(node) ?? blamed;
        if (++m_DrawnNodes > m_WrittenElements + SVGLimits.RepeatedNodes || depth > 4 * SVGLimits.Depth) throw TooManyRepetitions(blamed);

        var transform = around * node.Transform;
        if (node.Clipper is { } clipper) CheckLimits(clipper, transform, blamed, depth + 1);
        foreach (var shape in node.Shapes ?? []) CheckLimits(shape, transform, blamed);
        foreach (var child in node.Children ?? []) CheckLimits(child, transform, blamed, depth + 1);
    }

    private void CheckLimits(Shape shape, Matrix2D transform, Element blamed)
    {
        if ((m_DrawnCurves += CurvesOf(shape)) > m_WrittenCurves + SVGLimits.RepeatedCurves) throw TooManyRepetitions(blamed);

        var stroke = shape.PathProps.Stroke;
        // Half the thickness is tested like a point, before and after the transform, so a scale
        // that blows up a stroke is caught too.
        Check(new Vector2(stroke?.HalfThickness ?? 0f));
        foreach (var contour in shape.Contours)
        {
            foreach (var segment in contour.Segments)
            {
                Check(segment.P0);
                Check(segment.P1);
                Check(segment.P2);
            }

            // A sum of zero or NaN fails this test, which also keeps the division below away from
            // a zero period.
            if (stroke?.Pattern is not { } dashes || dashes.Sum() is not (> 0f and var period)) continue;
            var curves = VectorUtils.SegmentsInPath(contour.Segments, contour.Closed);
            // Entries alternate between dash and gap, so half of them are dashes: a path of length
            // 100 with the pattern 3, 2 has 20 periods and 20 dashes.
            m_Dashes += curves.Sum(curve => VectorUtils.SegmentLengthIterative(curve)) / period * dashes.Length / 2f;
            if (m_Dashes > SVGLimits.Dashes) throw blamed.GetException("Strokes have too many dashes");
        }

        void Check(Vector2 point)
        {
            if (!VectorClip.IsInRange(point) || !VectorClip.IsInRange(transform * point))
                throw blamed.GetException("Coordinates are out of range");
        }
    }
}
