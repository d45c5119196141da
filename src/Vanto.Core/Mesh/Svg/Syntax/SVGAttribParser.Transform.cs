/*
 * Turns a transform list such as "translate(10) rotate(90)" into one matrix. A fresh parser loops
 * over the text, reading a name, its bracketed arguments and the closing bracket, and multiplies
 * the results together. All reads move one shared cursor, so arguments must be read in text order.
 */
namespace VantoVectorGraphics;

internal sealed partial class SVGAttribParser
{
    /// <summary>Reads an element's transform list; the identity when it has none.</summary>
    public static Matrix2D ParseTransform(XmlReaderIterator.Node node, string attribName = "transform") =>
        node[attribName] is { Length: > 0 } text ? node.Blame(new SVGAttribParser(text, attribName).ReadTransforms) : Matrix2D.identity;

    private Matrix2D ReadTransforms()
    {
        var transform = Matrix2D.identity;
        while (NextStringCommand() is { } command)
        {
            var start = m_StringPos - command.Length;
            SkipSymbol('(');
            // Multiplying on the right makes the last command in the text act on a point first.
            transform *= command switch
            {
                "matrix" => new Matrix2D(NextVector2(), NextVector2(), NextVector2()),
                "translate" => Matrix2D.Translate(new Vector2(NextFloat(), NextArgumentOr(0f))),
                "scale" => NextScale(),
                "rotate" => NextRotation(),
                "skewX" => Matrix2D.SkewX(NextFloat() * Maths.RadiansPerDegree),
                "skewY" => Matrix2D.SkewY(NextFloat() * Maths.RadiansPerDegree),
                _ => throw new FormatException($"Unknown transform command at {start} in trasform specification"),
            };
            SkipSymbol(')');
        }

        return transform;
    }

    private Matrix2D NextScale()
    {
        // Kept because a lone factor serves both axes: "scale(2)" gives (2, 2), "scale(2, 3)"
        // gives (2, 3).
        var x = NextFloat();
        return Matrix2D.Scale(new Vector2(x, NextArgumentOr(x)));
    }

    private Matrix2D NextRotation()
    {
        var turn = Matrix2D.RotateLH(NextFloat() * -Maths.RadiansPerDegree);
        var center = PeekSymbol(')') ? Vector2.Zero : NextVector2();
        // Read from the right: the center moves to the origin, the turn happens there, and the
        // center moves back.
        return Matrix2D.Translate(center) * turn * Matrix2D.Translate(-center);
    }

    private float NextArgumentOr(float fallback) => PeekSymbol(')') ? fallback : NextFloat();

    private string? NextStringCommand()
    {
        SkipWhitespaces();
        if (IsAtEnd) return null;

        var start = m_StringPos;
        while (char.IsAsciiLetter(Current)) m_StringPos++;
        // Throwing when no letter was read keeps null for the end of the text alone.
        return m_StringPos > start ? m_AttribString[start..m_StringPos] : throw UnexpectedCharacter(start);
    }
}
