namespace VantoStore;

/// <summary>Asks whether the account has ever signed in to a product line.</summary>
public sealed class ProductLineSignInStatusOperation : AccountAuthOperation, IProductLineSignInStatusOperation
{
    /// <summary>Starts the request.</summary>
    public ProductLineSignInStatusOperation(string? productLine, IAccountWebServerConfig? webServerConfig) : base(webServerConfig)
    {
        ProductLine = productLine;
        RunOperationWithAuth();
    }

    /// <summary>What is asked about.</summary>
    public string? ProductLine { get; }

    public ProductLineSignInStatus ProductLineSignInStatus { get; private set; }

    protected override IEnumerator RunOperationImpl() => SendAuthorized(
        CreateRequest("GET", $"/account/loggedin?productLine={ProductLine}", AccountWebServerConfig.AuthorizationType.Bearer),
        text =>
        {
            ProductLineSignInStatus = !PlainJson.TryRead(text, out ResponseJson reply) ? ProductLineSignInStatus.Unknown
                : reply.has_logged_in ? ProductLineSignInStatus.HasSignedIn
                : ProductLineSignInStatus.HasNeverSignedIn;
            return true;
        });

    /// <summary>The answer as the service sends it.</summary>
    public sealed class ResponseJson
    {
        public bool has_logged_in;
    }
}
