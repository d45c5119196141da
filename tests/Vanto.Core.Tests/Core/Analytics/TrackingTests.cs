/*
 * Runs the analytics from the build settings through to what is stored or sent. Start configures a
 * mode and registers the tracker; after that, events are appended as lines of JSON to files in the
 * data folder, where the tests read them back. Crashes take the same way, and one that cannot be
 * written is kept in exception.txt until the next start. The last test goes round the plug-in and
 * checks the web request of DefaultMixpanelPlatform against a local service.
 */
using System.IO;
using System.Text;
using System.Text.Json.Nodes;
using System.Threading;
using System.Web;
using VantoAppLifecycle;
using VantoCore.Analytics;
using VantoMixpanelBinding;
using VantoPlatform;

namespace Tests.Core;

public sealed class TrackingTests : GameTest
{
    private const string Token = "token-of-the-test";
    /// <summary>
    /// All three fields are present; a record that lacks one is not reported.
    /// </summary>
    private const string WholeRecord = """{"type":"T","message":"M","stackTrace":"S"}""";

    private static string CrashFile => Path.Combine(AppFolders.Data, "exception.txt");

    private static string[] EventFiles => Directory.GetFiles(AppFolders.Data, "analytics-*.jsonl");

    /// <summary>
    /// The files are read afresh at each use, one JSON object per line, so a half-written line
    /// would fail the test that reads it.
    /// </summary>
    private static List<JsonNode> Events => [.. EventFiles.SelectMany(File.ReadLines).Select(line => JsonNode.Parse(line)!)];

    /// <summary>
    /// An empty text, a word and a number that is no mode all switch tracking off. The exception is
    /// still logged as an error, but it is not reported, and the crash record laid out before the
    /// start stays the only file.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("Disabled")]
    [InlineData("7")]
    public void Unless_the_settings_name_a_mode_nothing_is_tracked_logged_or_touched(string mode)
    {
        File.WriteAllText(CrashFile, WholeRecord);
        Start(mode);

        AnalyticsService.TrackEvent("Played");
        AnalyticsService.SetProperty("Age", 3);
        Log.Exception(new InvalidOperationException());

        Assert.Single(TakeErrors());
        Assert.Empty(TakeInfos());
        Assert.Equal([CrashFile], Directory.GetFiles(AppFolders.Data));
    }

    /// <summary>
    /// The counter goes from 4 to 5 although TrackAppStart is called twice, and one event is
    /// written. The loop runs 120 frames, then 60, which count as 2 and 1 seconds. The hour spent
    /// minimised enters neither duration, and each exit carries the Room set last.
    /// </summary>
    [Fact]
    public void Launches_are_counted_and_each_period_of_use_is_timed_with_the_latest_super_properties()
    {
        AppLifecycleAnalytics.AppLaunchCounter = 4;
        Start();
        AppLifecycleAnalytics.TrackAppStart();
        AppLifecycleAnalytics.TrackAppStart();

        foreach (var seconds in new[] { 2, 1 })
        {
            AnalyticsService.SetProperty("Room", seconds);
            Host.Step(seconds * 60);
            Host.Minimise();
            Host.SetClock(FrameClock.UtcNow.AddHours(1));
            Host.Restore();
        }

        Assert.Equal(["App Start  5 ", "App Exit 2  2", "App Exit 1  1"],
            Events.Select(one => $"{one["event"]} {one["duration"]} {one["properties"]!["count"]} {one["properties"]!["Room"]}"));
        Assert.StartsWith("""{"App Name":"ToysGooglePlay","App Id":""", Events[0]["properties"]!.ToJsonString());
        Assert.Equal((1906545600, 0), (AppLifecycleAnalytics.AppInstallTime, WebCall.SentCount));
        // The token must not show up in the log, in the file names or in the stored events.
        Assert.DoesNotContain(Token, string.Concat([.. TakeInfos(), .. EventFiles, File.ReadAllText(EventFiles[0])]));
    }

    /// <summary>
    /// Twelve events of 1 MiB each exceed the upper bound of 10 MiB, so older data must have been
    /// dropped. The lower bound shows that a good part is still kept.
    /// </summary>
    [Fact]
    public void The_file_of_events_never_grows_without_end()
    {
        Start();

        for (var i = 0; i < 12; i++) AnalyticsService.TrackEvent("Large", new() { ["Text"] = new string('x', 1024 * 1024) });

        Assert.InRange(new DirectoryInfo(AppFolders.Data).GetFiles().Sum(file => file.Length), Mixpanel.LargestFile, 10 * 1024 * 1024);
    }

    /// <summary>
    /// A plain error is logged but not reported. The exception "There" is logged before the twenty
    /// crashes and yet comes after them, because it waits for Host.Step while a crash is written at
    /// once on its own thread. The names lack the [Shell] prefix, so these reports bypass the
    /// decoration of AnalyticsService.
    /// </summary>
    [Fact]
    public void Logged_exceptions_and_crashes_are_reported_from_any_thread_while_the_game_tracks()
    {
        Start();
        AnalyticsService.DecorateEventNameFunc = name => $"[Shell] {name}";
        var reporter = (MixpanelCrashReporterAndroidPlatform)MixpanelCrashReporter.CrashReporter!;
        Log.Error("Only an error");
        Log.Exception(new FormatException("Here"));
        var other = new Thread(() =>
        {
            Log.Exception(new FormatException("There"));
            for (var i = 0; i < 20; i++) reporter.OnUncaught(new TimeoutException());
        });

        other.Start();
        // Setting up to 500 different properties changes the shared set while the other thread
        // builds its reports from it.
        for (var i = 0; other.IsAlive; i++) AnalyticsService.SetProperty($"Key {i % 500}", i);
        Host.Step();

        Assert.Equal(
            [
                "App Unhandled Exception/FormatException: Here",
                .. Enumerable.Repeat("App Crashed/TimeoutException", 20),
                "App Unhandled Exception/FormatException: There",
            ],
            Events.Select(one => $"{one["event"]}/{one["properties"]!["Exception Type"]}"));
        Assert.Equal(3, TakeErrors().Count);
    }

    /// <summary>
    /// A directory takes the place of the event file under the same name, so the report cannot be
    /// written and goes to the crash file instead. The stack trace is null because the exception
    /// was never thrown.
    /// </summary>
    [Fact]
    public void A_crash_that_cannot_be_reported_is_kept()
    {
        Start();
        MixpanelUtil.ArchiveEvents();
        var blocked = EventFiles[0];
        File.Delete(blocked);
        Directory.CreateDirectory(blocked);

        ((MixpanelCrashReporterAndroidPlatform)MixpanelCrashReporter.CrashReporter!).OnUncaught(new TimeoutException("Late"));

        Assert.Equal("""{"type":"TimeoutException","message":"Late","stackTrace":null}""", File.ReadAllText(CrashFile));
    }

    /// <summary>
    /// The file goes even if its record is damaged or incomplete, so a bad record costs one error
    /// and is not met again at each start.
    /// </summary>
    [Theory]
    [InlineData(WholeRecord, true)]
    [InlineData("""{"type":"T","message":"M"}""", false)]
    [InlineData("{ damaged", false)]
    public void A_kept_crash_is_met_once_at_the_next_start(string record, bool isWhole)
    {
        File.WriteAllText(CrashFile, record);

        Start();

        Assert.False(File.Exists(CrashFile));
        Assert.Equal(isWhole ? ["App Crashed S"] : [],
            Events.Select(one => $"{one["event"]} {one["properties"]!["Exception StackTrace"]}"));
        Assert.Equal(isWhole ? 0 : 1, TakeErrors().Count);
    }

    /// <summary>
    /// Only the answer "1" with a good status counts as success. Another text warns even with
    /// status 200, and status 500 warns even when the text is "1".
    /// </summary>
    [Theory]
    [InlineData("1", 200, null)]
    [InlineData("\n0\n", 200, "Error on mixpanel processing event: \n0\n")]
    [InlineData("1", 500, "Error sending mixpanel event: HTTP 500 InternalServerError")]
    public void Without_the_plug_in_an_event_arrives_whole_in_one_request(string answer, int status, string? warning)
    {
        using var service = new TestService(Host);
        service.On("GET", "/track/", TestService.Text(answer, status));
        ServiceSettings.Current = new() { AnalyticsAddress = service.Address };
        var platform = new DefaultMixpanelPlatform(Token, "", enableLogging: true);
        platform.RegisterSuperProperties(new() { ["Density"] = 2.5f });

        // However they fall, these give plus signs in Base64.
        platform.TrackEvent(">>>>>", new() { ["Count"] = 3 });
        Host.Step(2);

        // ParseQueryString turns a bare plus sign into a space, so the Base64 survives only if the
        // sender escaped it.
        var data = HttpUtility.ParseQueryString(Assert.Single(service.Requests).Query)["data"]!;
        // A second platform object reports the same distinct_id, so the id outlives the instance.
        // Super properties such as Density stand before the event's own Count.
        Assert.Equal(
            $$"""{"event":">>>>>","properties":{"distinct_id":"{{new DefaultMixpanelPlatform(Token, null, false).MixpanelId}}","""
                + $$$"""
                    "token":"{{{Token}}}","Density":2.5,"$model":"Headless","mp_device_model":"Headless","$os":"Android","Count":3}}
                    """,
            Encoding.UTF8.GetString(Convert.FromBase64String(data)));
        Assert.Equal(warning, TakeWarnings().SingleOrDefault());
        Assert.DoesNotContain(Token, string.Concat(TakeInfos()));
    }

    /// <summary>
    /// The mode and the token are set before the tracker is created, so that it starts under them.
    /// A crash record must already be in place by then to be picked up.
    /// </summary>
    private static void Start(string mode = "production")
    {
        TestBuild.Configure(new() { AnalyticsMode = mode, AnalyticsProductionToken = Token });
        AnalyticsService.RegisterTracker(new MixpanelAnalyticsTracker());
    }
}
