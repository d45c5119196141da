namespace Engine;

/// <summary>How a <see cref="WebCall"/> has ended.</summary>
public enum WebOutcome
{
    /// <summary>It has not ended yet.</summary>
    Pending,
    Success,

    /// <summary>No whole answer came.</summary>
    ConnectionError,

    /// <summary>The answer has an error status.</summary>
    ProtocolError,
}
