namespace VantoVectorGraphics;

internal sealed partial class SVGAttribParser
{
    /// <summary>The name under which a document keeps its shared black. It starts with a character that XML cannot hold.</summary>
    public static string StockBlackName(FillMode mode) => mode == FillMode.NonZero ? "\0black" : "\0black, odd-even";

    /// <summary>Reads the current element's fill; null for none. It is the default when no style sets its paint or opacity.</summary>
    public static IFill? ParseFill(
        XmlReaderIterator.Node node, SVGDictionary dict, SVGPostponedFills postponedFills, SVGStyleResolver styles, Inheritance inheritance,
        out bool isDefaultFill)
    {
        var (paint, opacity) = (styles.Evaluate("fill", inheritance), styles.Evaluate("fill-opacity", inheritance));
        var mode = styles.Evaluate("fill-rule", inheritance) switch
        {
            null or "nonzero" => FillMode.NonZero,
            "evenodd" => FillMode.OddEven,
            var other => throw node.GetException($"Unknown fill-rule: {other}"),
        };

        isDefaultFill = paint is null && opacity is null;
        return node.Blame(() => ParsePaint(paint, "fill", ParseOpacity(opacity), mode, dict, postponedFills, allowReference: true));
    }

    /// <summary>Reads the paint of the current element's stroke; null when it is not stroked.</summary>
    public static Stroke? ParseStrokeAndOpacity(
        XmlReaderIterator.Node node, SVGDictionary dict, SVGStyleResolver styles, Inheritance inheritance)
    {
        if (styles.Evaluate("stroke", inheritance) is not { Length: > 0 } paint) return null;
        var opacity = styles.Evaluate("stroke-opacity", inheritance);
        var fill = node.Blame(() => ParsePaint(paint, "stroke", ParseOpacity(opacity), FillMode.NonZero, dict, null, allowReference: true));
        return fill is null ? null : new Stroke { Fill = fill };
    }

    /// <summary>Reads an opacity; 1 when there is none.</summary>
    public static float ParseOpacity(string? text) => text is null ? 1f : ParseFloat(text);

    private static IFill? ParsePaint(
        string? attrib, string attribName, float opacity, FillMode mode, SVGDictionary dict, SVGPostponedFills? postponedFills,
        bool allowReference)
    {
        switch (attrib)
        {
            case null or "":
                return opacity < 1f ? new SolidFill { Color = Rgba.Black with { A = opacity } } : (IFill)dict[StockBlackName(mode)];
            case "none" or "transparent":
                return null;
            case "currentColor":
                Log.Error($"currentColor is not supported as a {attribName} value");
                return null;
        }

        var parts = attrib.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (!allowReference || parts.Length == 0 || ParseURLRef(parts[0]) is not { } reference)
        {
            var color = ParseColor(string.Concat(parts));
            return new SolidFill { Color = color with { A = color.A * opacity }, Mode = mode };
        }

        // A fill with an opacity or rule of its own waits for a copy of the shared paint, as it would for a later paint.
        var shared = ParseRelativeRef(reference, dict) as IFill;
        if (shared is not null && (postponedFills is null || (shared.Opacity == opacity && shared.Mode == mode))) return shared;
        if (shared is null && parts.Length > 1) return ParsePaint(parts[1], attribName, opacity, mode, dict, null, allowReference: false);
        if (postponedFills is null) return null;

        var placeholder = new SolidFill { Color = Rgba.Clear, Opacity = opacity, Mode = mode };
        postponedFills[placeholder] = reference;
        return placeholder;
    }
}
