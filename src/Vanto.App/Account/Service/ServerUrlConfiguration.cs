namespace VantoStore;

/// <summary>An address for each environment, and the choice of one.</summary>
public sealed class ServerUrlConfiguration : IAuthoredHooks
{
    [Authored] internal StoreEnvironment m_ServerType;
    [Authored] internal List<StoreEnvironment> m_ServerUrlKeys = [];
    [Authored] internal List<string?> m_ServerUrlValues = [];

    private readonly Dictionary<StoreEnvironment, string?> m_ServerUrlDictionary = [];

    /// <summary>The chosen environment.</summary>
    public StoreEnvironment ServerType { get => m_ServerType; set => m_ServerType = value; }

    /// <summary>Its address, if it has one.</summary>
    public string? ServerUrl => GetServerUrl(ServerType);

    /// <summary>The address of an environment, if it has one.</summary>
    public string? GetServerUrl(StoreEnvironment type) => m_ServerUrlDictionary.GetValueOrDefault(type);

    /// <summary>Gives an environment its address.</summary>
    public void SetServerUrl(StoreEnvironment type, string? url) => m_ServerUrlDictionary[type] = url;

    public void BeforeSave() => (m_ServerUrlKeys, m_ServerUrlValues) = ([.. m_ServerUrlDictionary.Keys], [.. m_ServerUrlDictionary.Values]);

    public void AfterLoad()
    {
        m_ServerUrlDictionary.Clear();
        foreach (var (type, url) in m_ServerUrlKeys.Zip(m_ServerUrlValues)) m_ServerUrlDictionary[type] = url;
    }
}
