using VantoPolygon;

namespace VantoVectorGraphics;

/// <summary>Answers style questions for the element being read: from its "style", then the style sheets, then its attributes.</summary>
internal sealed class SVGStyleResolver
{
    private readonly List<StyleLayer> m_Layers = [];
    private readonly SVGStyleSheet m_GlobalStyleSheet = new();
    private readonly Dictionary<SceneNode, StyleLayer> m_NodeLayers = [];

    /// <summary>Makes an element the current one, until <see cref="PopLayer"/>.</summary>
    public void PushNode(XmlReaderIterator.Node node)
    {
        var classes = node.Blame(() => Bounded(node["class"] ?? "", "class"))
            .Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var own = new SVGStyleSheet();
        if (node["style"] is { } style) own[node.Name] = node.Blame(() => SVGStyleSheetUtils.ParseInline(style));
        PushLayer(new StyleLayer(own, node.GetAttributes(), new NodeData(node, node.Name, SortedClasses(classes), node.Id)));
    }

    /// <summary>Makes an element that was read before the current one again.</summary>
    public void PushLayer(StyleLayer layer) => m_Layers.Add(layer);

    /// <summary>Goes back to the element that was current before.</summary>
    public void PopLayer() => m_Layers.RemoveAt(m_Layers.Count - 1);

    /// <summary>The current element's layer.</summary>
    public StyleLayer PeekLayer() => m_Layers[^1];

    /// <summary>Remembers the current element as the one that a scene node came from.</summary>
    public void SaveLayerForSceneNode(SceneNode node) => m_NodeLayers[node] = PeekLayer();

    /// <summary>The layer remembered for a scene node, if any.</summary>
    public StyleLayer? GetLayerForScenNode(SceneNode node) => m_NodeLayers.GetValueOrDefault(node);

    /// <summary>Takes in the rules of a style element; each replaces an earlier element's whole rule for its selector.</summary>
    public void SetGlobalStyleSheet(SVGStyleSheet sheet)
    {
        foreach (var selector in sheet.selectors) m_GlobalStyleSheet[selector] = sheet[selector];
    }

    /// <summary>A property's value for the current element; null when nothing sets it.</summary>
    public string? Evaluate(string attribName, Inheritance inheritance = Inheritance.None)
    {
        // Every shape asks each element around it, and that each of its rules: a small document can multiply these up to minutes.
        for (var i = m_Layers.Count - 1; i >= 0; i--)
        {
            var value = LookupStyleOrAttribute(m_Layers[i], attribName);
            WorkLimit.Spend(2L * WorkLimit.Sample * (1 + (value?.Length ?? 0)));
            if (value is not null) return Bounded(value, attribName);
            if (inheritance == Inheritance.None) break;
        }

        return null;
    }

    private static string Bounded(string value, string name) =>
        value.Length <= SVGLimits.StyleLength ? value : throw new FormatException($"The value of '{name}' is too long");

    private static string? LookupProperty(NodeData element, string name, SVGStyleSheet sheet)
    {
        if (sheet.Count == 0) return null;
        if (element.id is not null && Under("#" + element.id) is { } byId) return byId;
        foreach (var className in element.classes)
        {
            if (Under("." + className) is { } byClass) return byClass;
        }

        return Under(element.name) ?? Under("*");

        string? Under(string selector)
        {
            WorkLimit.Spend(2L * WorkLimit.Sample + selector.Length);
            return sheet.TryGet(selector, out var properties) ? properties.GetValueOrDefault(name) : null;
        }
    }

    private string? LookupStyleOrAttribute(StyleLayer layer, string name) =>
        LookupProperty(layer.nodeData, name, layer.styleSheet)
        ?? LookupProperty(layer.nodeData, name, m_GlobalStyleSheet)
        ?? layer.attributeSheet.GetValueOrDefault(name);

    // The rule defined last wins, so its class is asked first.
    private List<string> SortedClasses(string[] classes)
    {
        if (m_GlobalStyleSheet.Count == 0) return [.. classes];
        return [.. classes.Where(name => Place(name) >= 0).OrderByDescending(Place)];

        int Place(string className) => m_GlobalStyleSheet.IndexOf("." + className);
    }

    /// <summary>What selectors can see of an element.</summary>
    internal readonly record struct NodeData(XmlReaderIterator.Node node, string name, List<string> classes, string? id);

    /// <summary>What one element says about style.</summary>
    internal sealed record StyleLayer(SVGStyleSheet styleSheet, SVGPropertySheet attributeSheet, NodeData nodeData);
}
