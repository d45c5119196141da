using System.Text;
using VantoStore;

namespace VantoMoments;

/// <summary>Tells the service whether all files of a moment have arrived.</summary>
public sealed class MomentUploadCompleteOperation : MomentOperation
{
    /// <summary>Starts the request.</summary>
    public MomentUploadCompleteOperation(string momentId, bool success, IAccountWebServerConfig? webServerConfig) : base(webServerConfig)
    {
        (MomentId, Success) = (momentId, success);
        RunOperationWithAuth();
    }

    /// <summary>What the service calls the moment.</summary>
    public string MomentId { get; }

    /// <summary>Whether no upload of a file has failed.</summary>
    public bool Success { get; }

    protected override bool HasSecretReply => true;

    /// <inheritdoc cref="IMomentsAdaptor.GetUploadConfirmUrl"/>
    public static string? GetUploadConfirmUrl(string momentId) => MomentsAdaptor.GetUploadConfirmUrl(momentId);

    /// <summary>The body of the request.</summary>
    public static string GetConfirmJson(bool success) => PlainJson.Write(new JsonUploadComplete { result = success ? "DONE" : "FAIL" });

    protected override IEnumerator RunOperationImpl() =>
        Send("PUT", GetUploadConfirmUrl(MomentId), Encoding.UTF8.GetBytes(GetConfirmJson(Success)), _ => true);

    /// <summary>The record of that body.</summary>
    public struct JsonUploadComplete
    {
        public string? result;
    }
}
