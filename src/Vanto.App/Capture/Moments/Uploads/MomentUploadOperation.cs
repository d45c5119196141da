using VantoStore;

namespace VantoMoments;

/// <summary>Creates a moment on the service, which answers with an address for each file that it wants.</summary>
public sealed class MomentUploadOperation : MomentOperation
{
    /// <summary>Starts the request.</summary>
    public MomentUploadOperation(byte[] momentBytes, IAccountWebServerConfig? webServerConfig) : base(webServerConfig)
    {
        MomentBytes = momentBytes;
        RunOperationWithAuth();
    }

    /// <summary>The moment's document, as it is stored.</summary>
    public byte[] MomentBytes { get; }

    /// <summary>What the service calls the moment.</summary>
    public string MomentId { get; private set; } = "";

    /// <summary>The files that the service wants, in its order.</summary>
    public AssetUploadInfo[] AssetUploadInfos { get; private set; } = [];

    protected override bool HasSecretReply => true;

    /// <inheritdoc cref="IMomentsAdaptor.GetUploadUrl"/>
    public static string? GetUploadUrl() => MomentsAdaptor.GetUploadUrl();

    protected override IEnumerator RunOperationImpl() => Send("POST", GetUploadUrl(), MomentBytes, Read);

    /// <summary>A reply without an id has created nothing, and must not lead to the moment's deletion.</summary>
    private bool Read(string text)
    {
        if (!PlainJson.TryRead(text, out JsonResponsePostMoment reply) || string.IsNullOrEmpty(reply.moment_id)) return false;
        MomentId = reply.moment_id;
        AssetUploadInfos = Array.ConvertAll(reply.asset_upload_urls ?? [], asset => new AssetUploadInfo(asset.filename, asset.url));
        return true;
    }

    /// <summary>A file of the moment and where to put it. The address carries a right to write: keep it out of the log.</summary>
    public readonly record struct AssetUploadInfo(string? Filename, string? Url);

    /// <summary>The service's reply.</summary>
    public struct JsonResponsePostMoment
    {
        public string? moment_id;
        public JsonResponsePostMomentAsset[]? asset_upload_urls;
    }

    /// <summary>One file in that reply.</summary>
    public struct JsonResponsePostMomentAsset
    {
        public string? filename;
        public string? url;
    }
}
