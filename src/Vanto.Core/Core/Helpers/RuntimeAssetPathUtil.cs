using System.Text.RegularExpressions;

namespace VantoUtils;

/// <summary>Makes names for files and assets out of free text.</summary>
public static partial class RuntimeAssetPathUtil
{
    /// <summary>A name of printable ASCII, with underscores for blanks, that every supported system takes for a file.</summary>
    public static string GetValidNameFromText(string text, int maxLength)
    {
        var name = Punctuation().Replace(text.Trim().Replace(' ', '_').Replace('\u2019', '\''), "");
        name = Forbidden().Replace(Underscores().Replace(name.Trim('_'), "_"), "");
        return name.Length > maxLength ? name[..maxLength].Trim('_') : name;
    }

    [GeneratedRegex("[,?.!]")]
    private static partial Regex Punctuation();

    [GeneratedRegex("[_]+")]
    private static partial Regex Underscores();

    [GeneratedRegex("""["*/:<>\\|]|[^\u0020-\u007E]""")]
    private static partial Regex Forbidden();
}
