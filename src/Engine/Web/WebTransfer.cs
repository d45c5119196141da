using System.IO;
using System.Net;
using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;

namespace Engine;

/// <summary>The half of a <see cref="WebCall"/> that runs off the main thread, on a copy of what the call held when it was sent.</summary>
internal sealed class WebTransfer(WebCall call, Action<float> reportProgress)
{
    private static readonly Lazy<HttpClient> s_Remote = new(() => MakeClient(useProxy: true));
    private static readonly Lazy<HttpClient> s_Local = new(() => MakeClient(useProxy: false));

    private readonly Uri? m_Address = WebAddress.Parse(call.Address);
    private readonly string m_Method = call.Method;
    private readonly KeyValuePair<string, string>[] m_Headers = [.. call.Headers];
    private readonly byte[]? m_Body = call.Body;
    private readonly float m_TimeoutSeconds = call.TimeoutSeconds;
    private readonly bool m_IsSandboxed = Host.IsSandboxed;

    /// <summary>Never fails: whatever goes wrong is in the answer.</summary>
    public async Task<WebAnswer> Run(CancellationToken abort)
    {
        if (m_Address is null) return WebAnswer.None("Malformed address");
        if (m_IsSandboxed && !m_Address.IsLoopback) return WebAnswer.None("Cannot leave this machine in a headless run");
        try
        {
            using var limit = CancellationTokenSource.CreateLinkedTokenSource(abort);
            if (m_TimeoutSeconds > 0f) limit.CancelAfter((int)(m_TimeoutSeconds * 1000f));

            using var request = MakeRequest();
            var client = m_Address.IsLoopback ? s_Local.Value : s_Remote.Value;
            using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, limit.Token);
            var body = await Receive(response.Content, limit.Token);

            // A redirect that comes through was not followed: it goes round in circles, or from https down to http.
            var status = response.StatusCode;
            return response.IsSuccessStatusCode || status == HttpStatusCode.NotModified
                ? new(WebOutcome.Success, null, (long)status, body)
                : new(WebOutcome.ProtocolError, $"HTTP {(int)status} {status}", (long)status, body);
        }
        catch (Exception exception)
        {
            return WebAnswer.None(Describe(exception));
        }
    }

    private static HttpClient MakeClient(bool useProxy) =>
        new(new SocketsHttpHandler { UseProxy = useProxy, UseCookies = false, PooledConnectionLifetime = TimeSpan.FromMinutes(5) })
        {
            Timeout = Timeout.InfiniteTimeSpan,
        };

    /// <summary>Words of our own, since the framework's messages quote the address.</summary>
    private static string Describe(Exception exception) => exception switch
    {
        OperationCanceledException => "Request timed out",
        FormatException or ArgumentException => "Malformed request",
        HttpRequestException { HttpRequestError: HttpRequestError.NameResolutionError } => "Cannot find the host",
        HttpRequestException { HttpRequestError: HttpRequestError.ConnectionError } => "Cannot connect to the host",
        HttpRequestException { HttpRequestError: HttpRequestError.SecureConnectionError } => "Cannot make a secure connection",
        _ => "The connection broke off",
    };

    private HttpRequestMessage MakeRequest()
    {
        var request = new HttpRequestMessage(HttpMethod.Parse(m_Method), m_Address);
        if (m_Body is not null) request.Content = new ByteArrayContent(m_Body);
        foreach (var (name, value) in m_Headers)
        {
            if (value.AsSpan().ContainsAny('\r', '\n')) throw new FormatException("A header must not break its line.");
            if (request.Headers.TryAddWithoutValidation(name, value)) continue;

            // The framework takes "Content-Type" only on a body, so a request without one gets an empty one.
            request.Content ??= new ByteArrayContent([]);
            if (!request.Content.Headers.TryAddWithoutValidation(name, value)) throw new FormatException("That is no name for a header.");
        }

        return request;
    }

    private async Task<byte[]> Receive(HttpContent content, CancellationToken limit)
    {
        await using var stream = await content.ReadAsStreamAsync(limit);
        var (body, chunk) = (new MemoryStream(), new byte[32 * 1024]);
        while (await stream.ReadAsync(chunk, limit) is > 0 and var count)
        {
            body.Write(chunk, 0, count);
            if (content.Headers.ContentLength is > 0 and var length) reportProgress((float)body.Length / length);
        }

        return body.ToArray();
    }
}
