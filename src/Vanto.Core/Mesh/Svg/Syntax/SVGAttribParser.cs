/*
 * Holds the cursor with which attribute texts are read, beside static helpers for a lone number or
 * reference. The instance readers skip separators, take what they need from the text and leave the
 * cursor just behind it, so their calls must follow the order of the text. Input that does not fit
 * ends in a FormatException.
 */
using System.Globalization;

namespace VantoVectorGraphics;

/// <summary>Reads the small languages inside attributes. This file holds the cursor, numbers and references.</summary>
internal sealed partial class SVGAttribParser
{
    private const NumberStyles NumberStyle = NumberStyles.Float | NumberStyles.AllowThousands | NumberStyles.AllowTrailingSign;

    private readonly string m_AttribString;
    private readonly string m_AttribName;
    /// <summary>
    /// Index of the next unread character, from 0; it equals the text's length once all is read.
    /// </summary>
    private int m_StringPos;

    private SVGAttribParser(string attrib, string attribName) => (m_AttribString, m_AttribName) = (attrib, attribName);

    private bool IsAtEnd => m_StringPos >= m_AttribString.Length;

    /// <summary>
    /// The '\0' past the end is no separator, letter or digit, so the scanning loops stop there
    /// without a bounds check of their own.
    /// </summary>
    private char Current => IsAtEnd ? '\0' : m_AttribString[m_StringPos];

    /// <summary>Reads a number; infinity and "NaN" are none.</summary>
    public static float ParseFloat(string s) =>
        float.Parse(s, NumberStyle, CultureInfo.InvariantCulture) is var value && float.IsFinite(value)
            ? value
            : throw new FormatException($"Number out of range ({s})");

    /// <summary>What stands inside "url(" and ")"; null for any other text.</summary>
    public static string? ParseURLRef(string url) =>
        url.StartsWith("url(", StringComparison.Ordinal) && url.EndsWith(')') ? url[4..^1] : null;

    /// <summary>The object that a "#id" names; null while there is none.</summary>
    public static object? ParseRelativeRef(string? iri, SVGDictionary dict) => CleanIri(iri) is { } id ? dict.GetValueOrDefault(id) : null;

    /// <summary>The id in a "#id". References to other documents are refused.</summary>
    public static string? CleanIri(string? iri) => iri switch
    {
        null => null,
        ['#', .. var id] => id,
        _ => throw new FormatException($"Unsupported reference type ({iri})"),
    };

    private void SkipWhitespaces()
    {
        while (Current is ' ' or '\t' or '\n' or '\r' or ',') m_StringPos++;
    }

    /// <summary>
    /// Moves past separators even when the answer is no, but leaves the symbol itself unread.
    /// </summary>
    private bool PeekSymbol(char symbol)
    {
        SkipWhitespaces();
        return Current == symbol;
    }

    private void SkipSymbol(char symbol)
    {
        if (!PeekSymbol(symbol)) throw new FormatException($"Expected {symbol} at {m_StringPos} of {m_AttribName} specification");
        m_StringPos++;
    }

    private float NextFloat()
    {
        SkipWhitespaces();
        if (IsAtEnd)
            throw new FormatException($"{m_AttribName} specification ended before sufficing numbers required by the last pathCommand");

        var start = m_StringPos;
        if (Current is '-' or '+') m_StringPos++;
        // Stops at the first character that cannot continue the number, so no separator is needed:
        // "10-5" gives 10, then -5, and "1.5.5" gives 1.5, then .5.
        for (var (hasPoint, hasExponent) = (false, false); ; m_StringPos++)
        {
            if (Current == '.' && !hasPoint)
            {
                hasPoint = true;
            }
            else if (Current is 'e' or 'E' && !hasExponent)
            {
                hasExponent = true;
                // This step lands on the minus and the loop's own increment passes it, which keeps
                // "1e-5" in one piece.
                if (m_AttribString.AsSpan(m_StringPos + 1) is ['-', ..]) m_StringPos++;
            }
            else if (!char.IsAsciiDigit(Current))
            {
                break;
            }
        }

        var number = m_AttribString[start..m_StringPos];
        // An empty string means the cursor stood on something like a letter or bracket. Other
        // fragments, such as a lone point, are refused by ParseFloat.
        if (number is "" or "-") throw new FormatException($"Missing number at {start} in {m_AttribName} specification");
        return ParseFloat(number);
    }

    /// <summary>
    /// A number within Epsilon of 0 is false; the sign of a larger one does not matter.
    /// </summary>
    private bool NextBool() => MathF.Abs(NextFloat()) > VectorUtils.Epsilon;

    private FormatException UnexpectedCharacter(int position) => new($"Unexpected character at {position} in {m_AttribName} specification");
}
