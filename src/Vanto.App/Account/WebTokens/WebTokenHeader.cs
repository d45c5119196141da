namespace VantoStore.Accounts.Utils;

/// <summary>The first part of a <see cref="WebToken"/>.</summary>
public sealed class WebTokenHeader
{
    private Json m_Json = new();

    /// <summary>How the token is signed.</summary>
    public string? Algorithm { get => m_Json.alg; set => m_Json.alg = value; }

    /// <summary>Its format.</summary>
    public string? TokenFormat { get => m_Json.typ; set => m_Json.typ = value; }

    /// <summary>Which kind of token it is.</summary>
    public string? Token { get => m_Json.tok; set => m_Json.tok = value; }

    /// <summary>Reads the JSON text.</summary>
    /// <exception cref="FormatException">It is none.</exception>
    public static WebTokenHeader FromJson(string text) => new() { m_Json = PlainJson.Read<Json>(text) };

    /// <summary>The JSON text.</summary>
    public string ToJson(bool pretty = false) => PlainJson.Write(m_Json, pretty);

    /// <summary>The same under the keys of the wire.</summary>
    public sealed class Json
    {
        public string? alg;
        public string? typ;
        public string? tok;
    }
}
