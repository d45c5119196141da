/*
 * Reads gradient elements into GradientFill objects and keeps what depends on the painted shape in
 * m_GradientExInfo. ParseGradient registers a fill before it reads the stops; the coordinates stay
 * texts until ToGradientSpace measures them for a shape. BorrowStops later fills in missing stops
 * along the links. A fill must have its entry in m_GradientExInfo, since LinkOf, CloneGradientFill
 * and AdjustGradientFill look it up unchecked.
 */
using Element = VantoVectorGraphics.XmlReaderIterator.Node;

namespace VantoVectorGraphics;

internal sealed partial class SVGDocument
{
    private readonly Dictionary<GradientFill, GradientExData> m_GradientExInfo = [];

    private void linearGradient(Element node, SceneNode sceneNode) => ParseGradient(
        node, GradientFillType.Linear, new LinearGradientExData(node, Own("x1"), Own("y1"), Own("x2"), Own("y2")));

    private void radialGradient(Element node, SceneNode sceneNode) => ParseGradient(
        node, GradientFillType.Radial, new RadialGradientExData(node, Own("cx"), Own("cy"), Own("fx"), Own("fy"), Own("r")));

    private string? Own(string attribName) => m_Styles.Evaluate(attribName);

    private void ParseGradient(Element node, GradientFillType type, GradientExData data)
    {
        var fill = new GradientFill { Type = type };
        fill.Addressing = node["spreadMethod"] switch
        {
            null or "pad" => AddressMode.Clamp,
            "reflect" => AddressMode.Mirror,
            "repeat" => AddressMode.Wrap,
            _ => throw node.GetUnsupportedAttribValException("spreadMethod"),
        };

        // The coordinates wait as texts for the shapes that use them; reading them once reports a bad one where it stands.
        MeasuredAgainst(Vector2.One, () => ToGradientSpace(data, out _));
        m_GradientExInfo[fill] = data;
        AddToSVGDictionaryIfPossible(node, fill);
        fill.Stops = ParseStops(node);
    }

    private GradientFill CloneGradientFill(GradientFill original)
    {
        // RadialFocus is left out, since AdjustGradientFill works it out for a radial fill that it
        // hasn't met yet.
        var copy = new GradientFill { Type = original.Type, Stops = original.Stops, Addressing = original.Addressing };
        m_GradientExInfo[copy] = m_GradientExInfo[original];
        return copy;
    }

    // Runs when the whole document is read, so that links may lead forwards and backwards through any number of gradients.
    private void BorrowStops()
    {
        HashSet<GradientFill> asked = [];
        foreach (var first in m_GradientExInfo.Keys)
        {
            List<GradientFill> borrowers = [];
            var lender = first;
            // If A links to B and B to C, and only C has stops, A and B are collected and both get
            // those of C. A circle ends when Add meets a gradient asked before, and a broken link
            // ends with null; either way the borrowers stay without stops. As the set outlives the
            // chain, no gradient is followed twice.
            for (; lender is { Stops: [] } && asked.Add(lender); lender = LinkOf(lender)) borrowers.Add(lender);
            foreach (var borrower in borrowers) borrower.Stops = lender?.Stops ?? [];
        }

        GradientFill? LinkOf(GradientFill fill) =>
            m_GradientExInfo[fill].Link is { } id ? m_SvgObjects.GetValueOrDefault(id) as GradientFill : null;
    }

    private GradientStop[] ParseStops(Element gradient)
    {
        var stops = new List<GradientStop>();
        while (m_DocReader.GoToNextChild(gradient))
        {
            // The element's name is taken from the method stop, so renaming that method would
            // change which children are read.
            if (m_DocReader.VisitCurrent() is not { Name: nameof(stop) } child) continue;
            m_Styles.PushNode(child);
            stops.Add(child.Blame(stop));
            m_Styles.PopLayer();
        }

        return [.. stops];
    }

    private GradientStop stop()
    {
        var color = Own("stop-color") is { } text ? SVGAttribParser.ParseColor(text) : Rgba.Black;
        // Both "40%" and "0.4" give 0.4. A missing offset gives 0, and the result is clamped to 0
        // to 1 below.
        var offset = Own("offset") is [.. var percent, '%'] ? SVGAttribParser.ParseFloat(percent) / 100f : AttribFloatVal("offset", 0f);
        // The two opacities multiply: 0.5 in the colour and 0.5 in stop-opacity give 0.25.
        var alpha = color.A * AttribFloatVal("stop-opacity", 1f);
        return new GradientStop { Color = color with { A = alpha }, StopPercentage = Maths.Clamp01(offset) };
    }

    /// <summary>
    /// These attributes are read while the element is parsed, so a bad value is reported there.
    /// Node is kept so that coordinates measured later can still be blamed on their element.
    /// </summary>
    private abstract class GradientExData(Element node)
    {
        public Element Node { get; } = node;

        public string? Link { get; } = SVGAttribParser.CleanIri(node["xlink:href"]);

        public bool SceneRelative { get; } = ParseSceneRelative(node, "gradientUnits", false);

        public Matrix2D FillTransform { get; } = SVGAttribParser.ParseTransform(node, "gradientTransform");
    }

    private sealed class LinearGradientExData(Element node, string? x1, string? y1, string? x2, string? y2) : GradientExData(node)
    {
        public readonly string? X1 = x1, Y1 = y1, X2 = x2, Y2 = y2;
    }

    private sealed class RadialGradientExData(Element node, string? cx, string? cy, string? fx, string? fy, string? r)
        : GradientExData(node)
    {
        public readonly string? Cx = cx, Cy = cy, Fx = fx, Fy = fy, R = r;
    }
}
