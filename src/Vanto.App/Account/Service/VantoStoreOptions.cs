namespace VantoStore;

/// <summary>On a build's settings: who this build is to the account service, in place of what the overlay's settings say.</summary>
public sealed class VantoStoreOptions : Component
{
    [Authored] internal string? m_ProductLine;
    [Authored] internal string? m_ClientId;

    /// <summary>The product line.</summary>
    public string? ProductLine => m_ProductLine;

    /// <summary>The client identifier.</summary>
    public string? ClientId => m_ClientId;
}
