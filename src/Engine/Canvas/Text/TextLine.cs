namespace Engine;

/// <summary>One line of a laid-out text, in canvas units.</summary>
/// <param name="Start">The index of its first character in the text without tags.</param>
/// <param name="Width">The advances of its characters, without the spaces at its end.</param>
/// <param name="Height">The room from its top to the top of the next line.</param>
public readonly record struct TextLine(int Start, float Width, float Height);
