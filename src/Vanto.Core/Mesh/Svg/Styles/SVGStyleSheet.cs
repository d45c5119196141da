using System.Diagnostics.CodeAnalysis;

namespace VantoVectorGraphics;

/// <summary>Rules by selector, in the order in which the selectors first appeared.</summary>
internal sealed class SVGStyleSheet
{
    private readonly OrderedDictionary<string, SVGPropertySheet> m_Rules = [];

    /// <summary>The selectors, in order.</summary>
    public IEnumerable<string> selectors => m_Rules.Keys;

    /// <summary>The number of selectors.</summary>
    public int Count => m_Rules.Count;

    /// <summary>A selector's declarations; one that is set again keeps its place.</summary>
    public SVGPropertySheet this[string selector]
    {
        get => m_Rules[selector];
        set => m_Rules[selector] = value;
    }

    /// <summary>A selector's place in the order, or -1.</summary>
    public int IndexOf(string selector) => m_Rules.IndexOf(selector);

    /// <summary>Finds a selector's declarations.</summary>
    public bool TryGet(string selector, [NotNullWhen(true)] out SVGPropertySheet? properties) =>
        m_Rules.TryGetValue(selector, out properties);

    /// <summary>Forgets all rules.</summary>
    public void Clear() => m_Rules.Clear();
}
