namespace VantoStore;

/// <summary>For trying another app's sign-in: its tokens live in memory, and leave this app's own alone.</summary>
public sealed class SingleSignOnWebServerConfig : AccountWebServerConfig
{
    private readonly string? m_ProductLine;
    private string? m_TemporarySharedToken;
    private bool m_HasSharedTokenBeenRead;

    /// <summary>For the token that an app of a product line has shared, or with none the latest of any.</summary>
    public SingleSignOnWebServerConfig(string? productLine, string? clientId)
        : this(productLine, clientId, StorePrefs.Instance.WebService.ServerUrl, StorePrefs.Instance.Environment) { }

    /// <summary>The same, at any service.</summary>
    public SingleSignOnWebServerConfig(string? productLine, string? clientId, string? apiServerUrl, StoreEnvironment environment)
        : base(apiServerUrl, clientId) => (m_ProductLine, Environment) = (productLine, environment);

    public override string? AccessToken { get; set; }

    public override string? RefreshToken { get; set; }

    public override string? SharedToken
    {
        get
        {
            if (!m_HasSharedTokenBeenRead) m_TemporarySharedToken = SharedKeychainUtil.ReadAccountToken(m_ProductLine);
            m_HasSharedTokenBeenRead = true;
            return m_TemporarySharedToken;
        }
        set => m_TemporarySharedToken = value;
    }
}
