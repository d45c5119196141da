using System.Net.Http;
using System.Runtime.CompilerServices;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace Engine;

/// <summary>One HTTP request, which a routine can wait for. Its answer appears at the start of a frame, and outlasts disposal.</summary>
/// <remarks>Headless, only this machine can be reached, so that no test ever calls a real service.</remarks>
/// <param name="address">An https address, or an http one on this machine; any other ends in a connection error.</param>
/// <param name="method">The HTTP method.</param>
public sealed class WebCall(string address, string method = "GET") : IWaitable, IDisposable
{
    /// <summary>The most bytes of a reply that are ever kept in memory.</summary>
    public const int LargestKeptReply = 4 * 1024 * 1024;

    private static readonly PerRun<StrongBox<int>> s_InFlight = new(() => new());
    private static readonly PerRun<int> s_Sent = new();

    private HttpContent? m_OpenBody;
    private WebAnswer m_Answer = WebAnswer.Pending;
    private CancellationTokenSource? m_Abort;
    private volatile float m_Progress;

    /// <summary>How many calls of this run have gone out to some host.</summary>
    public static int SentCount => s_Sent.Value;

    /// <summary>How many of them have not yet handed their answer to the main thread.</summary>
    public static int InFlightCount => Volatile.Read(ref s_InFlight.Value.Value);

    /// <summary>Where the request goes. It may hold a key, so keep it out of the log.</summary>
    public string Address => address;

    /// <summary>The HTTP method.</summary>
    public string Method => method;

    /// <summary>The headers to send, "Content-Type" among them. Only a GET follows redirects, and drops "Authorization" then.</summary>
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>What to send, if anything.</summary>
    public WebBody? Body { get; set; }

    /// <summary>A file to write a successful reply to as it comes, in place of <see cref="Bytes"/>. No half of one is left.</summary>
    public string? ReplyFile { get; set; }

    /// <summary>The size beyond which a reply ends in a connection error; only one that goes to a file can be given more.</summary>
    public long ReplyLimit { get; set; } = LargestKeptReply;

    /// <summary>The real seconds without a byte of the reply after which the call gives up; 0 for never.</summary>
    public float StallSeconds { get; set; }

    /// <summary>The real seconds after which the call gives up; 0 for never.</summary>
    public float TimeoutSeconds { get; set; }

    /// <summary>How the call has ended.</summary>
    public WebOutcome Outcome => m_Answer.Outcome;

    /// <summary>Whether the call has ended.</summary>
    public bool IsDone => Outcome != WebOutcome.Pending;

    /// <summary>How much of the answer has come, 0 to 1; it stays 0 meanwhile if the server tells no length.</summary>
    public float Progress => StatusCode != 0 ? 1f : m_Progress;

    /// <summary>The status of the answer; 0 without one.</summary>
    public long StatusCode => m_Answer.StatusCode;

    /// <summary>What went wrong, in words that never hold the address; null if nothing did.</summary>
    public string? Error => m_Answer.Error;

    /// <summary>The body of the answer, also of one with an error status.</summary>
    public byte[] Bytes => m_Answer.Body;

    /// <summary>The body of the answer, read as UTF-8.</summary>
    public string Text => Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');

    public bool KeepWaiting => m_Abort is not null && !IsDone;

    /// <summary>Starts the call and returns it, ready to be yielded.</summary>
    public WebCall Send()
    {
        if (m_Abort is not null || IsDone) throw new InvalidOperationException("A web call is sent only once, and not after its disposal.");

        m_Abort = new();
        if (Begin(m_Abort.Token) is { } refusal) GameLoop.Post(() => End(WebAnswer.None(refusal)));
        return this;
    }

    /// <summary>Breaks the call off if it has not ended, which ends it at once with a connection error.</summary>
    public void Dispose()
    {
        m_Abort?.Cancel();
        End(WebAnswer.None("Request aborted"));
    }

    /// <summary>Starts the transfer, or says why there is none.</summary>
    private string? Begin(CancellationToken abort)
    {
        if (WebAddress.Parse(address) is not { } target) return "Malformed address";
        if (WebTransfer.Refusal(target, Host.IsSandboxed) is { } refusal) return refusal;

        WebTransfer transfer;
        try
        {
            transfer = new(this, m_OpenBody = Body?.Open(), progress => m_Progress = progress);
        }
        catch (Exception exception) when (exception is FormatException or ArgumentException || exception.IsFileError())
        {
            return exception.IsFileError() ? "Cannot read the file to send" : "Malformed request";
        }

        var inFlight = s_InFlight.Value;
        Interlocked.Increment(ref inFlight.Value);
        s_Sent.Value++;
        Task.Run(async () =>
        {
            var answer = await transfer.Run(target, abort);
            GameLoop.Post(() => End(answer));
            Interlocked.Decrement(ref inFlight.Value);
        }, CancellationToken.None);
        return null;
    }

    private void End(WebAnswer answer)
    {
        if (!IsDone) m_Answer = answer;
        m_OpenBody?.Dispose();
    }
}
