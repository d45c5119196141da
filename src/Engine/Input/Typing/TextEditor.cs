using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>A text with a caret and a selection, and what keystrokes do to them. It knows nothing of how the text looks.</summary>
/// <remarks>Places count 16-bit units, and never lie inside what reads as one character.</remarks>
public sealed class TextEditor
{
    /// <summary>Typing and pasting stop here: setting a whole book at every key would stall the game.</summary>
    public const int LongestText = 10_000;

    private string m_Text = "";

    /// <summary>The text. Setting another one drops the selection, and keeps the caret as far as it can.</summary>
    public string Text
    {
        get => m_Text;
        set
        {
            if (m_Text == value) return;
            m_Text = value;
            MoveTo(Caret);
        }
    }

    /// <summary>Whether Return and pasting may break the line.</summary>
    public bool IsMultiline { get; set; }

    /// <summary>Whether the text is a secret: it is never copied, and does not give away where its words end.</summary>
    public bool IsMasked { get; set; }

    /// <summary>Whether typing and pasting leave out blanks at the ends, which get in along with an address and cannot be seen.</summary>
    public bool TrimsInput { get; set; }

    /// <summary>Where the next letter goes.</summary>
    public int Caret { get; private set; }

    /// <summary>The other end of the selection; at the caret while there is none.</summary>
    public int Anchor { get; private set; }

    /// <summary>The selected stretch, which may be empty.</summary>
    public (int Start, int End) Selection => (Math.Min(Caret, Anchor), Math.Max(Caret, Anchor));

    /// <summary>Puts the caret somewhere, and either selects up to there or drops the selection.</summary>
    public void MoveTo(int place, bool selects = false)
    {
        Caret = place >= m_Text.Length ? m_Text.Length : Before(place + 1);
        if (!selects) Anchor = Caret;
    }

    /// <summary>Selects the word, or the gap between words, at a place.</summary>
    public void SelectWordAt(int place)
    {
        if (m_Text.Length == 0) return;
        place = Math.Clamp(place, 0, m_Text.Length - 1);
        var isWord = IsInWord(place);
        MoveTo(SkipBack(place, isWord));
        MoveTo(SkipOn(place, isWord), selects: true);
    }

    /// <summary>Does what a keystroke asks; false for one that is the owner's business: Tab, Escape, Return on a single line.</summary>
    public bool Apply(Keystroke stroke)
    {
        var (start, end) = Selection;
        var collapses = start != end && !stroke.Shift && !stroke.Far;
        switch (stroke.Key)
        {
            case EditKey.Text: Insert(stroke.Text ?? ""); break;
            case EditKey.Return when IsMultiline: Insert("\n"); break;
            case EditKey.Left: MoveTo(collapses ? start : Back(stroke.Far), stroke.Shift); break;
            case EditKey.Right: MoveTo(collapses ? end : On(stroke.Far), stroke.Shift); break;
            case EditKey.Home or EditKey.Up: MoveTo(stroke.Far ? 0 : m_Text.AsSpan(0, Caret).LastIndexOf('\n') + 1, stroke.Shift); break;
            case EditKey.End or EditKey.Down: MoveTo(stroke.Far ? m_Text.Length : LineEnd(), stroke.Shift); break;
            case EditKey.Backspace: Replace(start == end ? Back(stroke.Far) : start, end, ""); break;
            case EditKey.Delete: Replace(start, start == end ? On(stroke.Far) : end, ""); break;
            case EditKey.SelectAll: (Anchor, Caret) = (0, m_Text.Length); break;
            case EditKey.Paste: Insert(Host.Current?.Clipboard ?? ""); break;
            case EditKey.Copy or EditKey.Cut:
                if (IsMasked || start == end) break;
                Host.Current?.Clipboard = m_Text[start..end];
                if (stroke.Key == EditKey.Cut) Replace(start, end, "");
                break;

            default: return false;
        }

        return true;
    }

    private void Insert(string letters)
    {
        var (start, end) = Selection;
        var room = LongestText - (m_Text.Length - (end - start));
        var kept = new StringBuilder();
        if (TrimsInput) letters = letters.Trim();
        foreach (var rune in letters.ReplaceLineEndings("\n").EnumerateRunes())
        {
            if (kept.Length + rune.Utf16SequenceLength > room) break;
            if (!Rune.IsControl(rune) || (IsMultiline && rune.Value == '\n')) kept.Append(rune.ToString());
            else if (IsMultiline && rune.Value == '\t') kept.Append(' ');
        }

        if (kept.Length > 0) Replace(start, end, kept.ToString());
    }

    private void Replace(int start, int end, string letters)
    {
        m_Text = string.Concat(m_Text.AsSpan(0, start), letters, m_Text.AsSpan(end));
        MoveTo(start + letters.Length);
    }

    private int LineEnd() => m_Text.IndexOf('\n', Caret) is >= 0 and var end ? end : m_Text.Length;

    private int Back(bool overWord) => overWord ? SkipBack(SkipBack(Caret, words: false), words: true) : Before(Caret);

    private int On(bool overWord) => overWord ? SkipOn(SkipOn(Caret, words: false), words: true) : After(Caret);

    private int After(int place) => place + StringInfo.GetNextTextElementLength(m_Text.AsSpan(place));

    /// <summary>Characters can only be told apart from the front.</summary>
    private int Before(int place)
    {
        var stop = 0;
        while (stop < m_Text.Length && After(stop) is var next && next < place) stop = next;
        return stop;
    }

    private int SkipBack(int place, bool words)
    {
        while (place > 0 && IsInWord(place - 1) == words) place--;
        return place;
    }

    private int SkipOn(int place, bool words)
    {
        while (place < m_Text.Length && IsInWord(place) == words) place++;
        return place;
    }

    private bool IsInWord(int index) =>
        IsMasked || !(char.IsWhiteSpace(m_Text[index]) || char.IsPunctuation(m_Text[index]) || char.IsSymbol(m_Text[index]));
}
