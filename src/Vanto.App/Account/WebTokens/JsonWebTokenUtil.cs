using System.Buffers.Text;
using System.Text;

namespace VantoStore.Accounts.Utils;

/// <summary>Short ways into a <see cref="WebToken"/>, and its form of Base64.</summary>
public static class JsonWebTokenUtil
{
    private const char Padding = '=';

    /// <summary>The account that a token claims; null if it cannot be read.</summary>
    public static string? GetAccountId(string? accessToken) => GetPayload(accessToken)?.AccountId;

    /// <summary>What a token says; null if it cannot be read.</summary>
    public static WebTokenPayload? GetPayload(string? accessToken) => WebToken.Create(accessToken)?.Payload;

    /// <summary>The text in a part of a token, as ASCII.</summary>
    /// <exception cref="FormatException">The part is not encoded so.</exception>
    public static string Base64UrlDecode(string text) => Encoding.ASCII.GetString(
        Convert.FromBase64String(text.Replace('_', '/').Replace('-', '+').PadRight((text.Length + 3) / 4 * 4, Padding)));

    /// <summary>Some bytes as a part of a token.</summary>
    public static string Base64UrlEncode(byte[] bytes) => Base64Url.EncodeToString(bytes);
}
