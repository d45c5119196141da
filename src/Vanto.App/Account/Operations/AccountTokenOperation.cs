using System.Text;

namespace VantoStore;

/// <summary>A call that ends with a pair of tokens in its configuration, or with the service's reason for refusing.</summary>
/// <typeparam name="TError">Those reasons, of which the first is none.</typeparam>
/// <param name="webServerConfig">The way to the service.</param>
public abstract class AccountTokenOperation<TError>(IAccountWebServerConfig webServerConfig) : AccountOperation(webServerConfig)
    where TError : struct, Enum
{
    private const int InvalidInput = 422;

    /// <summary>More than any card holds: laying out a text takes ever longer the longer it is.</summary>
    private const int LongestMessage = 1000;

    /// <summary>A shorter password may just as well be a word or a number of the message, unless that puts it in quotes.</summary>
    private const int ShortestPassword = 4;

    /// <summary>Why the service refused.</summary>
    public TError RequestError { get; private set; }

    /// <summary>What it said about input that it did not like.</summary>
    public string? ErrorResponseText { get; private set; }

    protected override bool HasSecretReply => true;

    protected override bool SendsPassword => true;

    /// <summary>The reason that a failing status stands for, if any.</summary>
    protected abstract TError? ReasonOf(long status);

    /// <summary>Posts an e-mail address and a password.</summary>
    protected IEnumerator Post<TJson>(string path, string? emailAddress, string? password) where TJson : CredentialsJson, new() =>
        Post(path, password, secret => new TJson { email = emailAddress, password = secret });

    /// <summary>Posts a record, which is made twice: with its secret for the service, and without for the log.</summary>
    protected IEnumerator Post(string path, string? secret, Func<string?, object> record)
    {
        var (signOuts, token) = (AccountSignOutOperation.Count, Config.RefreshToken);
        var request = CreateRequest("POST", path, AccountWebServerConfig.AuthorizationType.Basic);
        LogRequestData(PlainJson.Write(record(WebExcerpt.Mask)));
        request.Body = Encoding.UTF8.GetBytes(PlainJson.Write(record(secret)));
        yield return Exchange(request, secret);

        // A parent who was told that this had failed may have signed in otherwise since, also in another window.
        Preferences.Refresh();
        var isOutdated = signOuts != AccountSignOutOperation.Count || (!KeepWaiting && Config.RefreshToken != token);
        if (!AccountWebServerConfig.IsRequestSuccessful(request)) End(Refusal(request, secret));
        else if (isOutdated) End(AccountOperationError.Cancelled);
        else End(ResponseJson.Store<ResponseJson>(request.Text, Config));
        LogState();
    }

    /// <summary>What may be shown of a message, which could quote what was typed as a password.</summary>
    private static string ForParent(string message, string secret)
    {
        return WebExcerpt.Of(message, LongestMessage, at =>
            WebExcerpt.SpellingAt(message, at, secret) is > 0 and var length && Ends(at - 1) && Ends(at + length) ? length : 0);

        bool Ends(int place) => place < 0 || place >= message.Length
            || (!char.IsLetterOrDigit(message[place]) && (secret.Length >= ShortestPassword || message[place] != ' '));
    }

    private AccountOperationError Refusal(WebCall request, string? secret)
    {
        if (ReasonOf(request.StatusCode) is not { } reason) return AccountOperationError.Unknown;
        if (request.StatusCode == InvalidInput)
        {
            if (!PlainJson.TryRead(request.Text, out ErrorResponseJson reply)) return AccountOperationError.ResponseParsingFailed;
            ErrorResponseText = ForParent(reply.message ?? "", secret ?? "");
        }

        RequestError = reason;
        return AccountOperationError.RequestError;
    }

    /// <summary>What the service says with a 422.</summary>
    public sealed class ErrorResponseJson
    {
        public string? message;
    }

    /// <summary>What it says with a success: the same as to a refresh.</summary>
    public sealed class ResponseJson : AccountWebServerConfig.FetchTokenResponseJson;

    /// <summary>An address and a password, with the device that they come from.</summary>
    public abstract class CredentialsJson
    {
        public string? email;
        public string? password;
        public string locale = AccountWebServerConfig.DeviceLocale;
        public string device_name = AccountWebServerConfig.DeviceName;
        public string device_platform = AccountWebServerConfig.Platform;
        public string device_push_token = "";
    }
}
