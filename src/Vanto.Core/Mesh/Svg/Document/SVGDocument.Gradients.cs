using Element = VantoVectorGraphics.XmlReaderIterator.Node;

namespace VantoVectorGraphics;

internal sealed partial class SVGDocument
{
    private readonly Dictionary<GradientFill, GradientExData> m_GradientExInfo = [];
    private readonly WaitingList<GradientFill> m_PostponedStopData = new();

    private static GradientFill CloneGradientFill(GradientFill original) => new()
    {
        Type = original.Type,
        Stops = original.Stops,
        Mode = original.Mode,
        Opacity = original.Opacity,
        Addressing = original.Addressing,
        RadialFocus = original.RadialFocus,
    };

    private void linearGradient(Element node, SceneNode sceneNode) => ParseGradient(
        node, GradientFillType.Linear, new LinearGradientExData(node, Own("x1"), Own("y1"), Own("x2"), Own("y2")));

    private void radialGradient(Element node, SceneNode sceneNode) => ParseGradient(
        node, GradientFillType.Radial, new RadialGradientExData(node, Own("cx"), Own("cy"), Own("fx"), Own("fy"), Own("r")));

    private string? Own(string attribName) => m_Styles.Evaluate(attribName);

    private void ParseGradient(Element node, GradientFillType type, GradientExData data)
    {
        var link = SVGAttribParser.CleanIri(node["xlink:href"]);
        var linked = SVGAttribParser.ParseRelativeRef(node["xlink:href"], m_SvgObjects) as GradientFill;
        var fill = linked is null ? new GradientFill() : CloneGradientFill(linked);
        fill.Type = type;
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

        if (ParseStops(node) is { Length: > 0 } stops)
        {
            fill.Stops = stops;
            foreach (var waiting in m_PostponedStopData.For(node.Id)) waiting.Stops = stops;
            m_PostponedStopData.Forget(node.Id);
        }
        else if (link is not null && linked is null)
        {
            m_PostponedStopData.Add(link, fill);
        }
    }

    private GradientStop[] ParseStops(Element gradient)
    {
        var stops = new List<GradientStop>();
        while (m_DocReader.GoToNextChild(gradient))
        {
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
        var offset = Own("offset") is [.. var percent, '%'] ? SVGAttribParser.ParseFloat(percent) / 100f : AttribFloatVal("offset", 0f);
        var alpha = color.A * AttribFloatVal("stop-opacity", 1f);
        return new GradientStop { Color = color with { A = alpha }, StopPercentage = Maths.Clamp01(offset) };
    }

    private abstract class GradientExData(Element node)
    {
        public Element Node { get; } = node;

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
