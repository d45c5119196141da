using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace Engine;

/// <summary>One HTTP request, which a routine can wait for. Its answer appears at the start of a frame, and outlasts disposal.</summary>
/// <remarks>Headless, only this machine can be reached, so that no test ever calls a real service.</remarks>
/// <param name="address">An http or https address; any other ends in a connection error.</param>
/// <param name="method">The HTTP method.</param>
public sealed class WebCall(string address, string method = "GET") : IWaitable, IDisposable
{
    private WebAnswer m_Answer = WebAnswer.Pending;
    private CancellationTokenSource? m_Abort;
    private volatile float m_Progress;

    /// <summary>Where the request goes. It may hold a key, so keep it out of the log.</summary>
    public string Address => address;

    /// <summary>The HTTP method.</summary>
    public string Method => method;

    /// <summary>The headers to send, "Content-Type" among them; a redirect drops "Authorization".</summary>
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The bytes to send, if any.</summary>
    public byte[]? Body { get; set; }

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

        var abort = (m_Abort = new()).Token;
        var transfer = new WebTransfer(this, progress => m_Progress = progress);
        Task.Run(async () =>
        {
            var answer = await transfer.Run(abort);
            GameLoop.Post(() => End(answer));
        });
        return this;
    }

    /// <summary>Breaks the call off if it has not ended, which ends it at once with a connection error.</summary>
    public void Dispose()
    {
        End(WebAnswer.None("Request aborted"));
        m_Abort?.Cancel();
    }

    private void End(WebAnswer answer)
    {
        if (!IsDone) m_Answer = answer;
    }
}
