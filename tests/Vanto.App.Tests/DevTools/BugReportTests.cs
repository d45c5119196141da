/*
 * Follows a console export from the Export button or SendBugReport to the request that a test
 * service receives and the line that the reply leaves in the log. The constructor points the
 * support address at that service, plants one secret in several settings and opens the Console
 * page, so each test starts with the button on screen. Sending goes on over several frames, so the
 * tests step the host until the button text or IsSendingBugReport shows the end. The last test
 * covers the report's own JSON text without any sending.
 */
using System.Text.Json.Nodes;
using VantoDebug;
using VantoPlatform;

namespace Tests.DevTools;

public sealed class BugReportTests : GameTest
{
    private const string UploadPath = "/api/1.0/support/uploadConsoleLog";
    private const string Secret = "hush-hush";

    private readonly TestService m_Service;

    public BugReportTests()
    {
        // The service comes first because the settings need its address.
        m_Service = new(Host);
        ServiceSettings.Current = new()
        {
            SupportAddress = m_Service.Address,
            GeolocationKey = Secret,
            AnalyticsProductionToken = Secret,
            PassPhrase = Secret,
            Salt = Secret,
        };
        DevUI.Instance.ShowPage("Console");
        Host.Step(2);
    }

    public override void Dispose()
    {
        m_Service.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Export_sends_the_whole_console_and_the_device_once_and_no_secret()
    {
        var answer = new System.Threading.Tasks.TaskCompletionSource();
        // The reply is held back until the test releases it, so the second click lands on the
        // button while it reads "Exporting..."; the single request asserted below shows that this
        // click sends nothing more.
        m_Service.On("POST", UploadPath, m_Service.Held(answer.Task, TestService.Text("""{"status":1}""")));
        Preferences.SetText("Token", Secret);
        for (var i = 0; i < 499; i++) Log.Info($"line {i}");
        // Quotes, umlauts, a line break and a backslash must survive the JSON escaping. With the
        // 499 lines before it this makes the 500 messages expected below, and it must be the last.
        Log.Warning("\"Grüße\"\n\\");
        Host.Step();

        Host.Click("Export", "Exporting...");
        answer.SetResult();
        Host.StepUntil(() => TestGui.Texts.Contains("Export"));

        var request = Assert.Single(m_Service.Requests);
        var info = JsonNode.Parse(request.Text)!["appInfo"]!.AsObject();
        var (lines, device) = (info["consoleMessages"]!.AsArray(), info["systemInfo"]!.AsObject());
        Assert.Equal("application/json", request.Headers["Content-Type"]);
        Assert.Equal(["productInfo", "dateTime", "systemInfo", "consoleMessages"], info.Select(member => member.Key));
        Assert.Equal("2030-06-01 12:00:00Z", $"{info["dateTime"]}");
        Assert.Equal(DeviceFacts.Current.SystemKind, $"{info["productInfo"]!["platform"]}");
        Assert.Equal((500, "\"Grüße\"\n\\", "Warning"), (lines.Count, $"{lines[^1]!["message"]}", $"{lines[^1]!["logType"]}"));
        Assert.Equal((31, DeviceFacts.Current.UniqueId), (device.Count, $"{device["deviceUniqueIdentifier"]}"));
        Assert.DoesNotContain(Secret, request.Text);
    }

    [Theory]
    [InlineData(200, """{"status":1}""", "Upload complete")]
    [InlineData(201, """{"status":1}""", """Request failed: data = {"status":1}""")]
    [InlineData(200, """{"status":0,"errorTitle":"Full","errorDescription":"No room"}""", "Request failed: error = Full: No room")]
    [InlineData(200, "<html>", "Request failed: data = <html>")]
    [InlineData(500, """{"status":1}""", "Upload failed: status = ")]
    public void Each_reply_ends_the_upload_with_its_line_in_the_log(int status, string reply, string line)
    {
        // A 201 counts as a failure although its body equals that of the successful 200.
        m_Service.On("POST", UploadPath, TestService.Text(reply, status));

        BugReporter.Instance.SendBugReport();
        Host.StepUntil(() => !BugReporter.Instance.IsSendingBugReport);

        // A status of 500 ends in a warning and the other rows in an info. The last entry is the
        // one that counts, and comparing its start leaves open what follows "status = ".
        Assert.StartsWith($"[Export] {line}", (status == 500 ? TakeWarnings() : TakeInfos())[^1]);
    }

    [Fact]
    public void Without_a_support_service_nothing_is_sent()
    {
        ServiceSettings.Current = new();

        Host.Click("Export");
        Host.StepUntil(() => !BugReporter.Instance.IsSendingBugReport);

        Assert.Equal((0, "[Export] Upload failed: status = Malformed address"), (WebCall.SentCount, Assert.Single(TakeWarnings())));
    }

    [Fact]
    public void Sections_keep_their_first_place_and_their_last_text()
    {
        var report = new BugReport();
        Assert.Equal("{\n}\n", report.ToJsonString());

        report.Add("a", new Section { value = 1 });
        report.Add("b", new Section { value = 2 });
        report.Add("a", new Section { value = 3 });

        // The second "a" replaces the text 1 by 3 but stays ahead of "b".
        Assert.Equal("{\n\"a\" : {\"value\":3}\n,\"b\" : {\"value\":2}\n}\n", report.ToJsonString());
    }

    private struct Section
    {
        public int value;
    }
}
