/*
 * Drives a text editor by keys alone and checks its text, caret and selection, without a text
 * field on screen. The key test writes these states as one marked string, which it takes apart
 * before the keys and puts together again afterwards. The paste and copy tests go through
 * `Host.Clipboard`, which is the state shared between editor and host.
 */
namespace Engine.Tests;

public sealed class TextEditorTests : GameTest
{
    /// <summary>
    /// Three emoji held together by two joiners: 8 UTF-16 units that count as one character for the
    /// caret, Backspace and Delete.
    /// </summary>
    private const string Family = "👨\u200D👩\u200D👧";

    /// <summary>"|" is the caret and "^" the other end of a selection. A key takes "+" for Shift and "*" to reach far.</summary>
    [Theory]
    [InlineData("ab|", "Left Left Left", "|ab")]
    [InlineData("e\u0301|", "Left", "|e\u0301")]
    [InlineData($"a{Family}|", "Backspace", "a|")]
    [InlineData($"|{Family}b", "Delete", "|b")]
    [InlineData("ro.bin@example|", "Left* Left*+", "ro.|bin@^example")]
    [InlineData("|one  two", "Right* Delete*", "one|")]
    [InlineData("one two |", "Backspace*", "one |")]
    [InlineData("a^bc|d", "Left", "a|bcd")]
    [InlineData("a|bc^d", "Right", "abc|d")]
    [InlineData("a^bc|d", "Cut End Paste Paste", "adbcbc|")]
    [InlineData("a|b", "SelectAll Backspace Backspace Delete", "|")]
    [InlineData("ab\nc|d\nef", "Home End+", "ab\n^cd|\nef")]
    [InlineData("ab\nc|d\nef", "Home*+", "|ab\nc^d\nef")]
    public void Keys_move_select_and_remove_whole_characters_and_words(string before, string keys, string after)
    {
        var editor = new TextEditor { Text = before.Replace("|", "").Replace("^", "") };
        // Each marker's index is taken with the other marker removed, so it is a position in the
        // bare text. The anchor goes first, because the second move extends the selection from
        // there: "a^bc|d" gives anchor 1 and caret 3.
        if (before.Contains('^')) editor.MoveTo(before.Replace("|", "").IndexOf('^'));
        editor.MoveTo(before.Replace("^", "").IndexOf('|'), selects: before.Contains('^'));

        foreach (var key in keys.Split(' '))
            editor.Apply(new(Enum.Parse<EditKey>(key.Trim('+', '*')), key.Contains('+'), key.Contains('*')));

        var marked = editor.Text.Insert(editor.Caret, "|");
        // The caret mark is already in the string, so an anchor behind it has moved by one: caret
        // 3 and anchor 7 put "^" at 8.
        if (editor.Anchor != editor.Caret) marked = marked.Insert(editor.Anchor + (editor.Anchor > editor.Caret ? 1 : 0), "^");
        Assert.Equal(after, marked);
    }

    /// <summary>
    /// A single line drops the breaks and the tab; several lines turn "\r\n" into "\n" and the tab
    /// into a blank. The null character goes in both cases.
    /// </summary>
    [Theory]
    [InlineData(false, "abc")]
    [InlineData(true, "a\nb c\n")]
    public void Pasting_keeps_line_breaks_only_where_there_are_lines(bool isMultiline, string pasted)
    {
        var editor = new TextEditor { IsMultiline = isMultiline };
        Host.Clipboard = "a\r\nb\tc\0\n";

        editor.Apply(new(EditKey.Paste));

        Assert.Equal(pasted, editor.Text);
    }

    [Fact]
    public void Pasting_a_book_stops_at_the_limit_and_splits_no_character()
    {
        var editor = new TextEditor();
        // The leading "a" shifts the two-unit emoji to odd positions, so an even limit falls
        // inside one of them. With a limit of 10, "a" and four emoji would fit, 9 units; hence the
        // one less below.
        Host.Clipboard = "a" + string.Concat(Enumerable.Repeat("😀", TextEditor.LongestText));

        editor.Apply(new(EditKey.Paste));

        Assert.Equal(Host.Clipboard[..(TextEditor.LongestText - 1)], editor.Text);
    }

    [Fact]
    public void A_masked_text_is_never_copied_and_has_no_words()
    {
        var editor = new TextEditor { Text = "open sesame", IsMasked = true };

        // Unmasked, this would stop after "open". Masked, it must run to the end at 11, as a stop
        // would betray where the words part.
        editor.Apply(new(EditKey.Right, Shift: true, Far: true));
        editor.Apply(new(EditKey.Copy));
        editor.Apply(new(EditKey.Cut));

        // Cut must leave the text in place as well, since the words would otherwise be lost
        // without reaching the clipboard.
        Assert.Equal(("", "open sesame", (0, 11)), (Host.Clipboard, editor.Text, editor.Selection));
    }
}
