using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Makes a text that came over the web fit to be logged, tracked or shown: short, and without what is private.</summary>
public static partial class WebExcerpt
{
    /// <summary>What stands in place of something private.</summary>
    public const string Mask = "****";

    /// <summary>No character at all, by which the end of a text is told.</summary>
    private const char End = '\uFFFF';

    private const int LoggedLength = 500;

    /// <summary>An escape that was itself escaped a few times over.</summary>
    private const int LongestEscape = 16;

    [GeneratedRegex(@"\G[^\s""@]{1,64}(@|%40|\\u0040)[^\s""@]+")]
    private static partial Regex EmailAddress { get; }

    /// <summary>What a log line, an event or a report may hold of a text: its beginning, without e-mail addresses and secrets.</summary>
    public static string ForLog(string text, params IEnumerable<string?> secrets) => Of(text, LoggedLength, at =>
        secrets.Select(secret => SpellingAt(text, at, secret)).Append(EmailAddress.Match(text, at).Length).Max());

    /// <summary>The beginning of a text, which ends between two characters, and never inside something private.</summary>
    /// <param name="text">The text; only its beginning is looked at, however long it is.</param>
    /// <param name="limit">The most letters to keep.</param>
    /// <param name="privateAt">Tells how many letters are private from a place on, if any can be.</param>
    public static string Of(string text, int limit, Func<int, int>? privateAt = null)
    {
        // Two letters more show whether a character that is made of several goes on beyond the limit.
        var kept = new StringBuilder();
        for (var at = 0; at < text.Length && kept.Length < limit + 2;)
        {
            var length = privateAt?.Invoke(at) ?? 0;
            if (length > 0) kept.Append(Mask);
            else kept.Append(text[at]);
            at += Math.Max(length, 1);
        }

        var excerpt = kept.ToString();
        if (excerpt.Length <= limit) return excerpt;

        var end = 0;
        while (end + StringInfo.GetNextTextElementLength(excerpt.AsSpan(end)) is var next && next <= limit) end = next;
        return $"{excerpt[..end]}…";
    }

    /// <summary>How many letters spell a secret from a place on, even as JSON or a web address escapes them; 0 for none.</summary>
    public static int SpellingAt(string text, int at, string? secret)
    {
        var spelling = text.AsSpan(at, Math.Min(text.Length - at, (secret?.Length ?? 0) * LongestEscape));
        var (place, end) = (0, 0);
        while (Read(secret, ref place) is not End and var letter)
        {
            if (Read(spelling, ref end) != letter) return 0;
        }

        return end;
    }

    /// <summary>Reads a letter, and drops all backslashes before it: any of them may be there only to escape it.</summary>
    private static char Read(ReadOnlySpan<char> text, ref int at)
    {
        char letter;
        do
        {
            letter = ReadJson(text, ref at);
            while (letter == '%' && TryReadByte(text, ref at, ref letter)) { }
        }
        while (letter == '\\');
        return letter == '+' ? ' ' : letter;
    }

    private static bool TryReadByte(ReadOnlySpan<char> text, ref int at, ref char letter)
    {
        var end = at;
        ReadOnlySpan<char> digits = [ReadJson(text, ref end), ReadJson(text, ref end)];
        if (!byte.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var code)) return false;
        (at, letter) = (end, (char)code);
        return true;
    }

    private static char ReadJson(ReadOnlySpan<char> text, ref int at)
    {
        var start = at;
        while (at < text.Length && text[at] == '\\') at++;
        if (at == text.Length) return End;

        var letter = text[at++];
        if (letter != 'u' || at - start == 1 || at + 4 > text.Length) return letter;
        if (!ushort.TryParse(text.Slice(at, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var code)) return letter;
        at += 4;
        return (char)code;
    }
}
