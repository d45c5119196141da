/*
 * Reads the stroke of an element, with its ends, corners and dashes, into PathProperties. Values
 * come from the current style layers, so the same code serves an element being read and a copy
 * that is restyled for its user. The element itself is there for paint lookup and for error
 * messages. A null stroke means that nothing is drawn along the path.
 */
using Element = VantoVectorGraphics.XmlReaderIterator.Node;

namespace VantoVectorGraphics;

internal sealed partial class SVGDocument
{
    private PathProperties ParsePathProperties(Element node)
    {
        var stroke = ParseStrokeAttributeSet(node, out var corner, out var ending, Inheritance.Inherited);
        return new PathProperties { Stroke = stroke, Head = ending, Tail = ending, Corners = corner };
    }

    private Stroke? ParseStrokeAttributeSet(Element node, out PathCorner strokeCorner, out PathEnding strokeEnding, Inheritance inheritance)
    {
        (strokeCorner, strokeEnding) = (PathCorner.Tipped, PathEnding.Chop);
        // The out values are set before this, so a shape without a stroke still gets valid corners
        // and ends.
        if (SVGAttribParser.ParseStrokeAndOpacity(node, m_SvgObjects, m_Styles, inheritance) is not { } stroke) return null;

        if (stroke.Fill is { } shared and not SolidFill)
            stroke.Fill = PaintWith(shared, SVGAttribParser.ParseOpacity(Style("stroke-opacity")), shared.Mode);

        // The scene stores half the width: a stroke-width of 3 gives 1.5, and a missing one gives
        // 0.5.
        stroke.HalfThickness = Length("stroke-width", 1f) * 0.5f;
        strokeEnding = Style("stroke-linecap") switch { "square" => PathEnding.Square, "round" => PathEnding.Round, _ => PathEnding.Chop };
        strokeCorner = Style("stroke-linejoin")
            switch
        { "round" => PathCorner.Round, "bevel" => PathCorner.Beveled, _ => PathCorner.Tipped };

        if (Style("stroke-dasharray") is not (null or "none") and var list)
        {
            float[] dashes = [.. SplitList(list).Select(dash => AttribLengthVal(dash, node, "stroke-dasharray", 0f, DimType.Length))];
            // Needed because AttribLengthVal refuses only negative percentages.
            if (dashes.Any(dash => dash < 0f)) throw node.GetException("Number in stroke-dasharray cannot be negative");
            // Dashes and gaps must pair up, so an odd list is repeated: 5, 3, 2 becomes 5, 3, 2,
            // 5, 3, 2. CheckLimits relies on this when it takes half the entries as dashes.
            stroke.Pattern = dashes.Length % 2 == 0 ? dashes : [.. dashes, .. dashes];
            stroke.PatternOffset = Length("stroke-dashoffset", 0f);
        }

        stroke.TippedCornerLimit = Length("stroke-miterlimit", 4f);
        // The limit is checked whatever the join is, and NaN fails too.
        return stroke.TippedCornerLimit >= 1f ? stroke : throw node.GetException("'stroke-miterlimit' should be greater or equal to 1");

        string? Style(string name) => m_Styles.Evaluate(name, inheritance);

        float Length(string name, float fallback) => AttribLengthVal(Style(name), node, name, fallback, DimType.Length);
    }
}
