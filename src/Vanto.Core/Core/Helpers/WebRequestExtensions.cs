namespace VantoCore.Networking;

/// <summary>Tells the two ways apart in which a web call fails.</summary>
public static class WebRequestExtensions
{
    /// <summary>Whether no whole answer came.</summary>
    public static bool IsConnectionError(this WebCall request) => request.Outcome == WebOutcome.ConnectionError;

    /// <summary>Whether the answer has an error status.</summary>
    public static bool IsProtocolError(this WebCall request) => request.Outcome == WebOutcome.ProtocolError;
}
