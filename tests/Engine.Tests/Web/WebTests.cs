/*
 * Checks WebCall over real connections to LocalServer, which gives a canned answer and exposes the
 * request it received, and checks which addresses Browser opens. Finish steps Host until a sent
 * call is done, because an answer is handed over with a frame; s_Patience bounds the waits. Served
 * tells a test that the server's side has finished, which lets it look at a call between the
 * answer's departure and the next frame.
 */
using System.Threading;
using System.Threading.Tasks;

namespace Tests.Web;

public sealed class WebTests : GameTest
{
    /// <summary>
    /// Promises eight bytes and sends four, so progress stands at 0.5. If the server then hangs up,
    /// the reply is broken; with staysOnLine it stalls.
    /// </summary>
    private const string HalfAnAnswer = "HTTP/1.1 200 OK\r\nContent-Length: 8\r\n\r\nhalf";

    /// <summary>Only keeps a broken test from hanging.</summary>
    private static readonly TimeSpan s_Patience = TimeSpan.FromSeconds(30);

    [Theory]
    [InlineData("PUT", "{\"toy\":1}")]
    [InlineData("GET", null)]
    public async Task A_call_sends_what_it_holds_and_its_answer_comes_with_a_frame_and_outlasts_it(string method, string? body)
    {
        using var server = new LocalServer(LocalServer.Answer("201 Created", "grüß dich"));
        var call = new WebCall(server.Address, method)
        {
            Body = body?.Select(letter => (byte)letter).ToArray(),
            Headers = { ["Content-Type"] = "application/json", ["Accept"] = "text/plain", ["accept"] = "text/html" },
        }.Send();

        await server.Served.WaitAsync(s_Patience);
        // The server is through with its answer, yet no frame has run, so the call must still be
        // waiting.
        Assert.True(call.KeepWaiting);
        // Disposed before the checks below, which shows that the result stays readable afterwards.
        Finish(call).Dispose();

        var request = await server.Request;
        Assert.StartsWith($"{method} /toys?key=secret HTTP/1.1\n", request);
        // Header names ignore case, so the later accept replaces Accept instead of adding a second
        // value.
        Assert.Contains("\nAccept: text/html\n", request);
        Assert.Contains("\nContent-Type: application/json\n", request);
        Assert.EndsWith($"\n\n{body}", request);
        Assert.Equal((WebOutcome.Success, 201, "grüß dich"), (call.Outcome, call.StatusCode, call.Text));
        Assert.Equal((null, 1f), (call.Error, call.Progress));
    }

    [Theory]
    [InlineData("HTTP/1.1 404 No key=secret\r\nContent-Length: 4\r\n\r\ngone", WebOutcome.ProtocolError, 404, "gone")]
    [InlineData("HTTP/1.1 302 Found\r\nContent-Length: 0\r\n\r\n", WebOutcome.ProtocolError, 302, "")]
    [InlineData(HalfAnAnswer, WebOutcome.ConnectionError, 0, "")]
    [InlineData("key=secret\r\n\r\n", WebOutcome.ConnectionError, 0, "")]
    public void A_bad_answer_is_told_from_no_answer_and_neither_error_shows_the_address(
        string answer, WebOutcome outcome, int status, string text)
    {
        using var server = new LocalServer(answer);

        var call = Finish(new WebCall(server.Address).Send());

        Assert.Equal((outcome, status, text), (call.Outcome, call.StatusCode, call.Text));
        // The ^$ alternative also rejects an empty error, and null is turned into one, so a
        // missing message fails here too.
        Assert.DoesNotMatch(@"^$|secret|127\.0\.0\.1", call.Error ?? "");
    }

    /// <summary>
    /// Nothing is expected to listen on port 1. The row with a line break in its header goes there
    /// as well, yet it reports a malformed request, so headers are judged before a failed
    /// connection can be.
    /// </summary>
    [Theory]
    [InlineData("http://127.0.0.1:1/", "", "Cannot connect to the host")]
    [InlineData("http://127.0.0.1:1/", "de\r\nAuthorization: forged", "Malformed request")]
    [InlineData("file:///etc/passwd", "", "Malformed address")]
    [InlineData("https://service.invalid/", "", "Cannot leave this machine in a headless run")]
    public void A_call_that_cannot_go_out_ends_in_a_connection_error(string address, string header, string error)
    {
        var call = Finish(new WebCall(address) { Headers = { ["Accept-Language"] = header } }.Send());

        Assert.Equal((WebOutcome.ConnectionError, error), (call.Outcome, call.Error));
    }

    [Fact]
    public void The_time_limit_also_ends_an_answer_that_stalls_halfway()
    {
        using var server = new LocalServer(HalfAnAnswer, staysOnLine: true);

        Assert.Equal("Request timed out", Finish(new WebCall(server.Address) { TimeoutSeconds = 0.2f }.Send()).Error);
    }

    [Fact]
    public async Task Disposing_a_running_call_ends_it_at_once_and_hangs_up()
    {
        using var server = new LocalServer(HalfAnAnswer, staysOnLine: true);
        var call = new WebCall(server.Address).Send();
        // Waits without stepping Host: progress moves on between frames, and at one half the
        // answer is certainly under way.
        Assert.True(SpinWait.SpinUntil(() => call.Progress == 0.5f, s_Patience));

        call.Dispose();

        Assert.False(call.KeepWaiting);
        await server.Served.WaitAsync(s_Patience);
        // A later frame must not replace the aborted outcome.
        Host.Step();
        Assert.Equal((WebOutcome.ConnectionError, "Request aborted"), (call.Outcome, call.Error));
    }

    [Fact]
    public async Task A_redirect_is_followed_without_the_authorization()
    {
        using var stranger = new LocalServer(LocalServer.Answer("200 OK", "here"));
        using var server = new LocalServer(LocalServer.Answer("307 Moved", headers: $"Location: {stranger.Address}\r\n"));

        var call = Finish(new WebCall(server.Address) { Headers = { ["Authorization"] = "Bearer token" } }.Send());

        Assert.Equal("here", call.Text);
        Assert.Contains("Bearer token", await server.Request);
        Assert.DoesNotContain("Bearer token", await stranger.Request);
    }

    [Theory]
    [InlineData("HTTPS://Example.test/a b", "https://example.test/a%20b")]
    [InlineData("/bin/sh", null)]
    [InlineData("calc.exe", null)]
    [InlineData("javascript:alert(1)", null)]
    [InlineData(null, null)]
    public void The_browser_opens_web_pages_and_nothing_else(string? address, string? opened)
    {
        Assert.Equal(opened is not null, Browser.Open(address));
        // SingleOrDefault gives null when nothing was opened and throws on more than one entry, so
        // a row needs the list to be empty when it starts.
        Assert.Equal(opened, Browser.Opened.SingleOrDefault());
    }

    private WebCall Finish(WebCall call)
    {
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                Host.Step();
                return call.IsDone;
            },
            s_Patience));
        return call;
    }
}
