namespace VantoStore;

/// <summary>Where the account service of one environment is.</summary>
public sealed class StoreWebServicePrefs
{
    [Authored] internal string? m_ServerUrl;

    /// <summary>The base address of the service.</summary>
    public string? ServerUrl => m_ServerUrl;
}
