/*
 * Carries out one web call over HTTP and turns each way it can end into a WebAnswer. Run sends the
 * request, follows redirects hop by hop through NextHop, and hands the last response to Receive,
 * which puts the body in memory or, through Save, in a file; both go through Copy. Two linked
 * timers, one for the whole call and one for silence, end the work by cancellation, and failures
 * travel as exceptions up to Run, where Describe words them. An instance serves one Run, because
 * the body is disposed with the first request.
 */
using System.IO;
using System.Net;
using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;

namespace Engine;

/// <summary>The half of a <see cref="WebCall"/> that runs off the main thread, on a copy of what the call held when it was sent.</summary>
internal sealed class WebTransfer(WebCall call, HttpContent? body, Action<float> reportProgress)
{
    private const int MostRedirects = 8;

    /// <summary>
    /// Shared by the calls of the whole process, so that connections are reused. Run picks one for
    /// each hop: a loopback address is reached without the system's proxy.
    /// </summary>
    private static readonly Lazy<HttpClient> s_Remote = new(() => MakeClient(useProxy: true));
    private static readonly Lazy<HttpClient> s_Local = new(() => MakeClient(useProxy: false));

    /// <summary>
    /// The call is read only here, while the object is constructed, so later changes to it do not
    /// reach a transfer under way.
    /// </summary>
    private readonly HttpMethod m_Method = HttpMethod.Parse(call.Method);
    private readonly KeyValuePair<string, string>[] m_Headers = [.. call.Headers];
    private readonly string? m_ReplyFile = call.ReplyFile;
    private readonly long m_ReplyLimit = call.ReplyLimit;
    private readonly float m_TimeoutSeconds = call.TimeoutSeconds;
    private readonly float m_StallSeconds = call.StallSeconds;
    private readonly bool m_IsSandboxed = Host.IsSandboxed;

    /// <summary>Why an address may not be called, or null if it may.</summary>
    public static string? Refusal(Uri address, bool isSandboxed) =>
        address.IsLoopback ? null
        : isSandboxed ? "Cannot leave this machine in a headless run"
        : address.Scheme != Uri.UriSchemeHttps ? "Only https may leave this machine"
        : null;

    /// <summary>Never fails: whatever goes wrong is in the answer.</summary>
    public async Task<WebAnswer> Run(Uri address, CancellationToken abort)
    {
        try
        {
            using var whole = CancellationTokenSource.CreateLinkedTokenSource(abort);
            // Linked to the whole, which is linked to abort, so this one token fires for all three
            // reasons and is the only one passed on.
            using var stall = CancellationTokenSource.CreateLinkedTokenSource(whole.Token);
            Limit(whole, m_TimeoutSeconds);
            for (var redirects = 0; ; redirects++)
            {
                // Each hop gets a fresh allowance of silence, while the time for the whole call
                // runs on.
                Limit(stall, m_StallSeconds);
                using var request = MakeRequest(address, isRedirected: redirects > 0);
                var client = address.IsLoopback ? s_Local.Value : s_Remote.Value;
                using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, stall.Token);
                // At most 8 redirects are followed, which makes nine requests; the ninth response
                // is received as it is, even if it redirects again. The await must stay: without
                // it the response would be disposed while its body is still being read, and
                // failures would miss the catch below.
                if (redirects == MostRedirects || NextHop(address, response) is not { } next) return await Receive(response, stall);
                address = next;
            }
        }
        catch (Exception exception)
        {
            return WebAnswer.None(Describe(exception));
        }
    }

    /// <summary>
    /// Cookies are off because calls share the client and would otherwise see each other's.
    /// Redirects are off so that NextHop judges each one. Connections are renewed after five
    /// minutes, so that a changed DNS entry is noticed.
    /// </summary>
    private static HttpClient MakeClient(bool useProxy) => new(new SocketsHttpHandler
    {
        UseProxy = useProxy,
        UseCookies = false,
        AllowAutoRedirect = false,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
    })
    {
        // The client's default of 100 seconds would otherwise cut off a slow call whose own limits
        // are longer.
        Timeout = Timeout.InfiniteTimeSpan,
    };

    /// <summary>
    /// Starts the timer anew, replacing the time that was left; zero or less sets no limit. With 10
    /// seconds for a stall and 60 for the whole, a chunk every 9 seconds keeps a call alive, but
    /// only up to the 60.
    /// </summary>
    private static void Limit(CancellationTokenSource source, float seconds)
    {
        if (seconds > 0f) source.CancelAfter(TimeSpan.FromSeconds(seconds));
    }

    /// <summary>The network throws the same exceptions as the disk, so they are told apart by where they come from.</summary>
    private static void OnDisk(Action work)
    {
        try
        {
            work();
        }
        catch (Exception exception) when (exception.IsFileError())
        {
            throw new Refused("Cannot write the reply to the disk");
        }
    }

    /// <summary>Words of our own, since the framework's messages quote the address.</summary>
    private static string Describe(Exception exception) => exception switch
    {
        Refused => exception.Message,
        OperationCanceledException => "Request timed out",
        FormatException or ArgumentException => "Malformed request",
        HttpRequestException { HttpRequestError: HttpRequestError.NameResolutionError } => "Cannot find the host",
        HttpRequestException { HttpRequestError: HttpRequestError.ConnectionError } => "Cannot connect to the host",
        HttpRequestException { HttpRequestError: HttpRequestError.SecureConnectionError } => "Cannot make a secure connection",
        _ => "The connection broke off",
    };

    /// <summary>Only a GET is sent on, since a body may hold a password; and nobody outside may point the game at this machine.</summary>
    private Uri? NextHop(Uri from, HttpResponseMessage response) =>
        m_Method == HttpMethod.Get && (int)response.StatusCode is 301 or 302 or 303 or 307 or 308
        && Uri.TryCreate(from, response.Headers.Location, out var target) && response.Headers.Location is not null
        && WebAddress.Parse(target.AbsoluteUri) is { } next && Refusal(next, m_IsSandboxed) is null && (from.IsLoopback || !next.IsLoopback)
            ? next
            : null;

    private HttpRequestMessage MakeRequest(Uri address, bool isRedirected)
    {
        // Disposing a request disposes its content too, so the body can go out only with the first
        // one.
        var request = new HttpRequestMessage(m_Method, address) { Content = isRedirected ? null : body };
        foreach (var (name, value) in m_Headers)
        {
            // Caught in Run and told as "Malformed request", like the bad name below.
            if (value.AsSpan().ContainsAny('\r', '\n')) throw new FormatException("A header must not break its line.");
            if (isRedirected && name.Equals("Authorization", StringComparison.OrdinalIgnoreCase)) continue;
            if (request.Headers.TryAddWithoutValidation(name, value)) continue;

            // The framework takes "Content-Type" only on a body, so a request without one gets an empty one. A form keeps its own.
            request.Content ??= new ByteArrayContent([]);
            if (request.Content.Headers.NonValidated.Contains(name)) continue;
            if (!request.Content.Headers.TryAddWithoutValidation(name, value)) throw new FormatException("That is no name for a header.");
        }

        return request;
    }

    /// <summary>
    /// Only a 2xx reply goes to the file, and its answer then holds no bytes. The rest is kept in
    /// memory under the smaller of two limits. 304 lies outside 2xx but counts as success; 404
    /// gives "HTTP 404 NotFound" along with the body of the error page.
    /// </summary>
    private async Task<WebAnswer> Receive(HttpResponseMessage response, CancellationTokenSource stall)
    {
        var status = response.StatusCode;
        if (response.IsSuccessStatusCode && m_ReplyFile is not null)
        {
            await Save(response.Content, m_ReplyFile, stall);
            return new(WebOutcome.Success, null, (long)status, []);
        }

        // A redirect that comes through was not followed: it goes round in circles, or where the game may not go.
        var kept = new MemoryStream();
        await Copy(response.Content, kept, Math.Min(m_ReplyLimit, WebCall.LargestKeptReply), stall);
        return response.IsSuccessStatusCode || status == HttpStatusCode.NotModified
            ? new(WebOutcome.Success, null, (long)status, kept.ToArray())
            : new(WebOutcome.ProtocolError, $"HTTP {(int)status} {status}", (long)status, kept.ToArray());
    }

    /// <summary>
    /// Leaves a file behind only if the whole reply was written.
    /// </summary>
    private async Task Save(HttpContent content, string path, CancellationTokenSource stall)
    {
        var isWhole = false;
        try
        {
            FileStream? file = null;
            // Without a buffer each write reaches the file at once, so a full disk shows inside
            // OnDisk in Copy and not later, when the file is closed.
            OnDisk(() => file = new(path, FileMode.Create, FileAccess.Write, FileShare.Delete, bufferSize: 0));
            await using (file) await Copy(content, file!, m_ReplyLimit, stall);
            isWhole = !stall.IsCancellationRequested;
        }
        finally
        {
            if (!isWhole && File.Exists(path)) File.Delete(path);
        }

        // A timer may fire after the last read, when nothing is left to throw; this makes it a
        // timeout all the same.
        stall.Token.ThrowIfCancellationRequested();
    }

    private async Task Copy(HttpContent content, Stream into, long limit, CancellationTokenSource stall)
    {
        var length = content.Headers.ContentLength ?? 0;
        await using var stream = await content.ReadAsStreamAsync(stall.Token);
        var chunk = new byte[64 * 1024];
        // An announced length above the limit is refused before anything is read; without one, the
        // bytes are counted. A limit of 100,000 lets two full chunks of 65,536 through and then
        // refuses at 131,072, so the target can exceed the limit by up to one chunk.
        for (long total = 0; Math.Max(total, length) <= limit;)
        {
            var count = await stream.ReadAsync(chunk, stall.Token);
            if (count == 0) return;
            // Data came, so the wait for the next chunk starts from zero.
            Limit(stall, m_StallSeconds);
            OnDisk(() => into.Write(chunk, 0, count));
            total += count;
            if (length > 0) reportProgress((float)total / length);
        }

        throw new Refused("The reply is too large");
    }

    /// <summary>
    /// Its message is written for the player, and Describe passes it on unchanged.
    /// </summary>
    private sealed class Refused(string message) : Exception(message);
}
