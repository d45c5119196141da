namespace VantoVectorGraphics;

internal sealed partial class SVGAttribParser
{
    private readonly List<BezierSegment> m_CurrentContour = [];
    private readonly List<BezierContour> m_Contours = [];
    private Vector2 m_PenPos;
    private char m_PathCommand;

    // What a smooth curve mirrors; null unless the last command drew a Bezier curve.
    private Vector2? m_LastControl;

    /// <summary>Reads an element's path data; null when it has none.</summary>
    public static List<BezierContour>? ParsePath(XmlReaderIterator.Node node) =>
        node["d"] is { Length: > 0 } data ? node.Blame(() => ParsePath(data)) : null;

    /// <summary>Reads path data.</summary>
    public static List<BezierContour> ParsePath(string data) => new SVGAttribParser(data, "path").ReadPath();

    /// <summary>Joins curves that follow one another; the last entry holds the straight way back to the start.</summary>
    public static BezierContour ToContour(List<BezierSegment> curves, bool closed) =>
        new([.. curves.Append(VectorUtils.MakeLine(curves[^1].P3, curves[0].P0)).Select(VectorUtils.EntryOf)], closed);

    private List<BezierContour> ReadPath()
    {
        if (NextPathCommand(noCommandInheritance: true) is not ('M' or 'm'))
            throw new FormatException("Path must start with a MoveTo pathCommand");

        do m_LastControl = Draw(char.IsLower(m_PathCommand));
        while (NextPathCommand(noCommandInheritance: m_PathCommand is 'Z' or 'z') != 0);

        ConcludePath(joinEnds: false);
        return m_Contours;
    }

    private Vector2? Draw(bool relative)
    {
        var offset = relative ? m_PenPos : Vector2.Zero;
        switch (char.ToUpperInvariant(m_PathCommand))
        {
            case 'C': return CurveTo(NextVector2(relative), NextVector2(relative), NextVector2(relative));
            case 'S': return CurveTo(ReflectedControl(), NextVector2(relative), NextVector2(relative));
            case 'Q': return QuadraticTo(NextVector2(relative), NextVector2(relative));
            case 'T': return QuadraticTo(ReflectedControl(), NextVector2(relative));
            case 'L': LineTo(NextVector2(relative)); break;
            case 'H': LineTo(m_PenPos with { X = NextFloat() + offset.X }); break;
            case 'V': LineTo(m_PenPos with { Y = NextFloat() + offset.Y }); break;
            case 'A': ArcTo(NextVector2(), NextFloat(), NextBool(), NextBool(), NextVector2(relative)); break;
            case 'M':
                m_PenPos = NextVector2(relative);
                ConcludePath(joinEnds: false);
                m_PathCommand = relative ? 'l' : 'L';
                break;
            case 'Z':
                if (m_CurrentContour is [var first, ..]) m_PenPos = first.P0;
                ConcludePath(joinEnds: true);
                break;
            default: throw UnexpectedCharacter(m_StringPos - 1);
        }

        return null;
    }

    private void LineTo(Vector2 end)
    {
        if (Vector2.Distance(m_PenPos, end) > VectorUtils.Epsilon) m_CurrentContour.Add(VectorUtils.MakeLine(m_PenPos, end));
        m_PenPos = end;
    }

    private Vector2 CurveTo(Vector2 first, Vector2 second, Vector2 end)
    {
        Append(new BezierSegment { P0 = m_PenPos, P1 = first, P2 = second, P3 = end });
        return second;
    }

    private Vector2 QuadraticTo(Vector2 control, Vector2 end)
    {
        Append(VectorUtils.QuadraticToCubic(m_PenPos, control, end));
        return control;
    }

    private void ArcTo(Vector2 radii, float degrees, bool largeArc, bool sweep, Vector2 end)
    {
        // An ellipse without width or height is a line; solving for its centre would divide by zero.
        if (MathF.Min(MathF.Abs(radii.X), MathF.Abs(radii.Y)) <= VectorUtils.Epsilon)
        {
            LineTo(end);
            return;
        }

        var arc = VectorUtils.BuildEllipsePath(m_PenPos, end, degrees * -Maths.RadiansPerDegree, radii.X, radii.Y, largeArc, sweep);
        m_CurrentContour.AddRange(VectorUtils.SegmentsInPath(arc));
        m_PenPos = end;
    }

    private void Append(BezierSegment curve)
    {
        if (!VectorUtils.IsEmptySegment(curve)) m_CurrentContour.Add(curve);
        m_PenPos = curve.P3;
    }

    private Vector2 ReflectedControl() =>
        m_LastControl is { } control && m_CurrentContour is [.., var last] ? m_PenPos + (last.P3 - control) : m_PenPos;

    private void ConcludePath(bool joinEnds)
    {
        if (m_CurrentContour.Count > 0) m_Contours.Add(ToContour(m_CurrentContour, joinEnds));
        m_CurrentContour.Clear();
    }

    private Vector2 NextVector2(bool relative = false) => new Vector2(NextFloat(), NextFloat()) + (relative ? m_PenPos : Vector2.Zero);

    // A number repeats the last command. One that takes no numbers must not be repeated: the cursor would never move again.
    private char NextPathCommand(bool noCommandInheritance)
    {
        SkipWhitespaces();
        if (IsAtEnd) return '\0';
        if (char.IsAsciiLetter(Current)) return m_PathCommand = m_AttribString[m_StringPos++];
        if (!noCommandInheritance && Current is (>= '0' and <= '9') or '-' or '.') return m_PathCommand;
        throw UnexpectedCharacter(m_StringPos);
    }
}
