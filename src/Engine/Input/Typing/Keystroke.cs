namespace Engine;

/// <summary>One thing that was typed: letters, or a key that edits.</summary>
/// <param name="Key">What it does.</param>
/// <param name="Shift">Whether a move selects what it passes, and Tab goes backwards.</param>
/// <param name="Far">Whether it reaches further: over a word, or for Home and End over the whole text.</param>
/// <param name="Text">The letters of <see cref="EditKey.Text"/>.</param>
public readonly record struct Keystroke(EditKey Key, bool Shift = false, bool Far = false, string? Text = null)
{
    /// <summary>Leaves the letters out, which may be those of a password.</summary>
    public override string ToString() => $"{Key}";
}
