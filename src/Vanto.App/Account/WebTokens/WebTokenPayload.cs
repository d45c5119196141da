namespace VantoStore.Accounts.Utils;

/// <summary>What a <see cref="WebToken"/> says.</summary>
public sealed class WebTokenPayload
{
    private Json m_Json = new();

    /// <summary>Whose it is.</summary>
    public string? AccountId { get => m_Json.id; set => m_Json.id = value; }

    /// <summary>When it was issued.</summary>
    public long DeviceLogin { get => m_Json.iat; set => m_Json.iat = value; }

    /// <summary>When it ends.</summary>
    public long Expiry { get => m_Json.exp; set => m_Json.exp = value; }

    /// <summary>Whom it is meant for.</summary>
    public string? Audience { get => m_Json.aud; set => m_Json.aud = value; }

    /// <summary>Who issued it.</summary>
    public string? Issuer { get => m_Json.iss; set => m_Json.iss = value; }

    /// <summary>What it is about.</summary>
    public string? Subject { get => m_Json.sub; set => m_Json.sub = value; }

    /// <summary>Reads the JSON text.</summary>
    /// <exception cref="FormatException">It is none.</exception>
    public static WebTokenPayload FromJson(string text) => new() { m_Json = PlainJson.Read<Json>(text) };

    /// <summary>The JSON text.</summary>
    public string ToJson(bool pretty = false) => PlainJson.Write(m_Json, pretty);

    /// <summary>The same under the keys of the wire.</summary>
    public sealed class Json
    {
        public string? id;
        public long iat;
        public long exp;
        public string? aud;
        public string? iss;
        public string? sub;
    }
}
