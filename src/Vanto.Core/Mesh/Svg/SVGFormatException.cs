namespace VantoVectorGraphics;

/// <summary>Says why an SVG document cannot be read, and where.</summary>
public sealed class SVGFormatException : Exception
{
    /// <summary>Makes an error; a line of 0 stands for no known place.</summary>
    public SVGFormatException(string reason, int line = 0, int column = 0, Exception? cause = null)
        : base(line > 0 ? $"SVG Error (line {line}, character {column}): {reason}" : $"SVG Error: {reason}", cause)
    {
        Reason = reason;
        Line = line;
        Column = column;
    }

    /// <summary>The message without the place.</summary>
    public string Reason { get; }

    /// <summary>The line of the element at fault, from 1; 0 when unknown.</summary>
    public int Line { get; }

    /// <summary>The character in that line, from 1; 0 when unknown.</summary>
    public int Column { get; }
}
