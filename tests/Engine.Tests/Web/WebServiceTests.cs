/*
 * Runs web calls against a scripted local service and checks what was sent and how each call
 * ended. A test usually registers a reply with On, passes a WebCall to Finish and then compares
 * the call's outcome with the requests that the service recorded. Finish allows a single step of
 * Host, while the test with a held reply steps the frames itself. The service is built on Host, so
 * it is disposed before the base class.
 */
using System.IO;
using System.Threading.Tasks;
using static Tests.TestService;

namespace Tests.Web;

public sealed class WebServiceTests : GameTest
{
    private readonly TestService m_Service;

    public WebServiceTests() => m_Service = new(Host);

    /// <summary>
    /// The boundary has to match the body, so the form's content type wins over the header that the
    /// caller set. In the file name the quote and the line break become %22%0D%0A, which keeps them
    /// from ending the name or the header early.
    /// </summary>
    [Fact]
    public void A_form_goes_out_in_order_with_quoted_names_and_its_own_boundary()
    {
        m_Service.On("POST", "/form", Text("ok"));
        var form = WebBody.FromForm(new FormSection("note", "grüß"), new FormSection("log", [65], "a\"\r\n.txt", "text/plain"));

        Finish(new($"{m_Service.Address}/form", "POST") { Body = form, Headers = { ["Content-Type"] = "application/json" } });

        var request = Assert.Single(m_Service.Requests);
        Assert.StartsWith("multipart/form-data; boundary=", request.Headers["Content-Type"]);
        Assert.Matches("(?s)name=\"note\"\r\n\r\ngrüß.*name=\"log\"; filename=\"a%22%0D%0A.txt\".*text/plain\r\n\r\nA\r\n", request.Text);
    }

    [Fact]
    public void A_file_is_streamed_and_let_go_and_a_missing_one_is_an_error()
    {
        var file = Path.Combine(AppFolders.Data, "picture");
        File.WriteAllBytes(file, new byte[300_000]);

        Finish(new($"{m_Service.Address}/up", "PUT") { Body = WebBody.FromFile(file) });
        // FileShare.None makes this throw while the call still has the file open.
        File.Open(file, FileMode.Open, FileAccess.Write, FileShare.None).Dispose();
        File.Delete(file);

        Assert.Equal("Cannot read the file to send", Finish(new(m_Service.Address, "PUT") { Body = WebBody.FromFile(file) }).Error);
        Assert.Equal(300_000, Assert.Single(m_Service.Requests).Body.Length);
    }

    /// <summary>
    /// Nine requests are the first one and eight redirects followed; the call then ends with the
    /// last 307 as its result.
    /// </summary>
    [Theory]
    [InlineData("POST", "/elsewhere", 1)]
    [InlineData("GET", "/", 9)]
    [InlineData("GET", "https://service.invalid/", 1)]
    [InlineData("GET", "file:///etc/passwd", 1)]
    public void A_redirect_is_not_followed_with_a_body_in_circles_or_where_no_call_may_go(string method, string target, int requests)
    {
        m_Service.On(method, "/", Redirect(target));

        var call = Finish(new(m_Service.Address, method));

        Assert.Equal((WebOutcome.ProtocolError, 307, requests), (call.Outcome, call.StatusCode, m_Service.Requests.Count));
    }

    [Theory]
    [InlineData("flood", false, "The reply is too large")]
    [InlineData("flood", true, "The reply is too large")]
    [InlineData("cut", true, "The connection broke off")]
    [InlineData("stall", true, "Request timed out")]
    public void A_reply_that_goes_wrong_ends_the_call_and_leaves_no_file(string trouble, bool toFile, string error)
    {
        m_Service.On("GET", "/", trouble switch { "flood" => Flood(), "cut" => Cut(new byte[9000]), _ => Stall(new byte[9000]) });
        var file = toFile ? Path.Combine(AppFolders.Data, "reply") : null;

        var call = Finish(new(m_Service.Address) { ReplyFile = file, StallSeconds = trouble == "stall" ? 0.2f : 0f });

        Assert.Equal((WebOutcome.ConnectionError, error), (call.Outcome, call.Error));
        // File.Exists gives false for null, so the row without a file rests on the error alone.
        Assert.False(File.Exists(file));
    }

    [Fact]
    public void Frames_run_on_beside_a_slow_or_held_reply()
    {
        var gate = new TaskCompletionSource();
        m_Service.On("GET", "/", m_Service.Held(gate.Task, m_Service.Drip(new byte[10_000], pieces: 10)));
        var call = new WebCall(m_Service.Address).Send();
        Host.Step(100);
        Assert.Equal(0f, call.Progress);

        gate.SetResult();
        HashSet<float> steps = [];
        // The tuple adds the progress before it reads IsDone, so the final value is counted too.
        // Ten pieces and the zero at the start make eleven values, and fewer when one frame sees
        // several pieces arrive.
        Host.StepUntil(() => (steps.Add(call.Progress), call.IsDone).IsDone, limit: 20);

        Assert.InRange(steps.Count, 4, 11);
    }

    [Fact]
    public void Plain_http_never_leaves_this_machine() =>
        Assert.Equal([true, false, false], new[] { "http://service.invalid/", "https://service.invalid/", "http://localhost/" }
            .Select(address => WebTransfer.Refusal(new(address), isSandboxed: false) is not null));

    public override void Dispose()
    {
        m_Service.Dispose();
        base.Dispose();
    }

    private WebCall Finish(WebCall call)
    {
        call.Send();
        Host.Step();
        Assert.True(call.IsDone);
        return call;
    }
}
