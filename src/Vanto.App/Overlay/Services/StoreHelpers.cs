using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;

namespace VantoStore;

/// <summary>Checks what parents type into forms.</summary>
public static partial class StoreHelpers
{
    private const string Word = "[A-Za-z0-9!#$%&'*+/=?^_`{|}~-]+";
    private const string Label = "[A-Za-z0-9](?:[A-Za-z0-9-]*[A-Za-z0-9])?";

    [GeneratedRegex($@"\A{Word}(?:\.{Word})*@(?:{Label}\.)+{Label}\z")]
    private static partial Regex EmailAddress { get; }

    /// <summary>Whether the whole text has the form of an e-mail address.</summary>
    public static bool IsValidEmailAddress([NotNullWhen(true)] string? text) => text is not null && EmailAddress.IsMatch(text);

    /// <summary>Whether a password is long enough.</summary>
    public static bool IsValidPassword([NotNullWhen(true)] string? text) => text is { Length: > 5 };
}
