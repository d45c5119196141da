/*
 * Turns the text of length attributes into scene units, with percentages, absolute units and plain
 * numbers each taking their own path. The overloads of AttribLengthVal narrow down to the one that
 * takes the text itself, which list readers also call for single numbers. Percentages need a
 * reference size, which ReferenceLength takes from two stacks that the walk through the elements
 * keeps in step with its nesting.
 */
using Element = VantoVectorGraphics.XmlReaderIterator.Node;

namespace VantoVectorGraphics;

internal sealed partial class SVGDocument
{
    /// <summary>
    /// The square root of 2, which turns a diagonal into the reference for lengths that belong to
    /// neither axis. A view box of 300 by 400 has a diagonal of 500, so 100% is about 353.6, and a
    /// square gives back its own side.
    /// </summary>
    private const float SVGLengthFactor = 1.4142135f;

    private static readonly char[] s_WhiteSpaceNumberChars = [' ', '\r', '\n', '\t', ','];

    private readonly Stack<Vector2> m_CurrentContainerSize = [];
    private readonly Stack<Vector2> m_CurrentViewBoxSize = [];

    /// <summary>What a percentage is a share of.</summary>
    private enum DimType
    {
        Width = 0,
        Height = 1,
        Length = 2,
    }

    private static string[] SplitList(string? text) => text?.Split(s_WhiteSpaceNumberChars, StringSplitOptions.RemoveEmptyEntries) ?? [];

    private float AttribFloatVal(string attribName, float defaultVal) =>
        m_Styles.Evaluate(attribName) is { } text ? SVGAttribParser.ParseFloat(text) : defaultVal;

    private Vector2 AttribPoint(Element node, string x, string y, Vector2 defaultVal = default) =>
        new(AttribLengthVal(node, x, defaultVal.X, DimType.Width), AttribLengthVal(node, y, defaultVal.Y, DimType.Height));

    private float AttribLengthVal(Element node, string attribName, DimType dimType) => AttribLengthVal(node, attribName, 0f, dimType);

    private float AttribLengthVal(Element node, string attribName, float defaultUnitVal, DimType dimType) =>
        AttribLengthVal(m_Styles.Evaluate(attribName), node, attribName, defaultUnitVal, dimType);

    /// <summary>
    /// A missing attribute gives the default unchanged, with no unit applied. Only percentages are
    /// checked for a negative sign here, so callers that forbid negative plain numbers must test
    /// for them.
    /// </summary>
    private float AttribLengthVal(string? val, Element node, string attribName, float defaultUnitVal, DimType dimType)
    {
        if (val is null) return defaultUnitVal;
        var text = val.Trim();
        if (text is [.. var percent, '%'])
        {
            var share = SVGAttribParser.ParseFloat(percent) / 100f;
            return share < 0f ? throw node.GetException($"Number in {attribName} cannot be negative") : share * ReferenceLength(dimType);
        }

        // Text with a last character that is a digit or a point has no unit. This must precede the
        // slice below, which needs two characters.
        if (text is [] or [_] or [.., (>= '0' and <= '9') or '.']) return SVGAttribParser.ParseFloat(text);

        // Units are defined at 90 dpi and scaled by m_DpiScale: at 180 dpi the scale is 2, so 2pt
        // becomes 5, while px is not scaled.
        var unit = text[^2..] switch
        {
            "px" => 1f,
            "in" => 90f * m_DpiScale,
            "pt" => 1.25f * m_DpiScale,
            "pc" => 15f * m_DpiScale,
            "cm" => 35.43307f * m_DpiScale,
            "mm" => 3.543307f * m_DpiScale,
            "em" or "ex" => throw new NotImplementedException($"Lengths relative to a font are not implemented ({text})"),
            var other => throw new FormatException($"Unknown length unit type ({other})"),
        };
        return SVGAttribParser.ParseFloat(text[..^2]) * unit;
    }

    private float ReferenceLength(DimType dimType)
    {
        // The innermost view box wins over the container. With both stacks empty Peek throws, so a
        // container size must be pushed before percentages are read.
        var size = m_CurrentViewBoxSize.TryPeek(out var viewBox) ? viewBox : m_CurrentContainerSize.Peek();
        return dimType switch { DimType.Width => size.X, DimType.Height => size.Y, _ => size.Length() / SVGLengthFactor };
    }

    /// <summary>
    /// The size counts only while read runs, so read has to do its parsing before it returns.
    /// </summary>
    private T MeasuredAgainst<T>(Vector2 size, Func<T> read)
    {
        m_CurrentViewBoxSize.Push(size);
        var result = read();
        m_CurrentViewBoxSize.Pop();
        return result;
    }
}
