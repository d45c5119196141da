using System.Text;
using System.Text.RegularExpressions;

namespace VantoStore;

/// <summary>Keeps what is private out of the account's log lines, which go along with a parent's messages to support.</summary>
public static class AccountLog
{
    /// <summary>A web address without its query and its login, either of which may hold a right of access.</summary>
    public static string WithoutQuery(string? address) => Regex.Replace(address ?? "", @"(?s)[?#].*|(?<=//)[^/?#]*@", "");

    /// <summary>What the service reads in a Basic credential; empty if that is malformed.</summary>
    public static string Decode(string credential)
    {
        var text = new byte[credential.Length];
        return Convert.TryFromBase64String(credential, text, out var length) ? Encoding.UTF8.GetString(text, 0, length) : "";
    }
}
