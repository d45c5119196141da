using System.Text.RegularExpressions;

namespace VantoStore;

/// <summary>Keeps what is private out of the account's log lines, which go along with a parent's messages to support.</summary>
public static class AccountLog
{
    /// <summary>What stands in place of something private.</summary>
    public const string Mask = "****";

    /// <summary>A web address without its query and its login, either of which may hold a right of access.</summary>
    public static string WithoutQuery(string? address) => Regex.Replace(address ?? "", @"(?s)[?#].*|(?<=//)[^/?#]*@", "");

    /// <summary>A text with every e-mail address in it masked.</summary>
    public static string WithoutAddresses(string? text) => Regex.Replace(text ?? "", @"[^\s""@]{1,64}@[^\s""@]+", Mask);
}
