namespace Nestwick.Studio;

/// <summary>Says what is wrong with a drawing, in the form that build tools and editors turn into a link to the line.</summary>
public sealed class DrawingException(string file, int line, string reason, Exception? cause = null)
    : Exception($"{file}({Math.Max(line, 1)}): error: {reason}", cause);
