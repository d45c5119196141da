namespace VantoUtils;

/// <summary>Maps names between PascalCase and underscore_lower_case, alike in every culture.</summary>
public static class JsonConvertStringExtensions
{
    /// <summary>Begins a new word at every capital: "CreatedAt" gives "created_at", "URL" gives "u_r_l".</summary>
    public static string PascalToUnderscoreCase(this string name) =>
        string.Concat(name.Select((letter, index) => (index > 0 && char.IsUpper(letter) ? "_" : "") + char.ToLowerInvariant(letter)));

    /// <summary>Joins the words between underscores, each with a capital.</summary>
    public static string UnderscoreWordsToPascalCase(this string name) => string.Concat(name.Split('_').Select(SingleWordToPascalCase));

    /// <summary>Gives a word a capital and leaves the rest of it alone.</summary>
    public static string SingleWordToPascalCase(this string word) => word.Length == 0 ? word : char.ToUpperInvariant(word[0]) + word[1..];
}
