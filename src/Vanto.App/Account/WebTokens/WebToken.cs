using System.Text;

namespace VantoStore.Accounts.Utils;

/// <summary>A JSON web token in its three parts. Nothing here verifies it, so what it says is only a claim.</summary>
public sealed class WebToken
{
    /// <summary>How it is signed.</summary>
    public WebTokenHeader Header { get; set; } = new();

    /// <summary>What it says.</summary>
    public WebTokenPayload Payload { get; set; } = new();

    /// <summary>Its signature.</summary>
    public WebTokenSignature Signature { get; set; } = new("");

    /// <summary>Reads the compact form; null for anything else.</summary>
    public static WebToken? Create(string? accessToken)
    {
        if (accessToken?.Split('.') is not [var header, var payload, var signature]) return null;
        try
        {
            return new()
            {
                Header = WebTokenHeader.FromJson(JsonWebTokenUtil.Base64UrlDecode(header)),
                Payload = WebTokenPayload.FromJson(JsonWebTokenUtil.Base64UrlDecode(payload)),
                Signature = new(signature),
            };
        }
        catch (FormatException)
        {
            return null;
        }
    }

    /// <summary>The compact form.</summary>
    public string Encode() => $"{Part(Header.ToJson())}.{Part(Payload.ToJson())}.{Signature.Signature}";

    private static string Part(string json) => JsonWebTokenUtil.Base64UrlEncode(Encoding.UTF8.GetBytes(json));
}
