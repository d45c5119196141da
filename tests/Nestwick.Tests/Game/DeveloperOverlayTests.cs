using Nestwick.Desktop;
using VantoDebug;
using VantoPlatform;
using VantoStore;

namespace Tests.Game;

public sealed class DeveloperOverlayTests : GameTest
{
    private const string Secret = "hush-hush";

    [Fact]
    public void A_link_opens_the_console_over_the_title_and_its_report_of_the_whole_start_holds_no_secret()
    {
        using var service = new TestService(Host);
        ServiceSettings.Current = new()
        {
            SupportAddress = service.Address,
            GeolocationAddress = service.Address,
            GeolocationKey = Secret,
            AnalyticsProductionToken = Secret,
            AnalyticsDevelopmentToken = Secret,
            PassPhrase = Secret,
            Salt = Secret,
        };
        (AppFacts.IsForDeveloper, AppFacts.LaunchAddress) = (true, "nestwick://open?navigateto=dev/Console");
        StartUp.Begin();
        Host.StepUntil(() => StandaloneStore.IsOverlayOpen, limit: 1200);

        Host.Click("Export");
        Host.StepUntil(() => !BugReporter.Instance.IsSendingBugReport);

        var report = Assert.Single(service.Requests, request => request.Method == "POST").Text;
        Assert.Contains("DevUI: Added Page: Crash Test", report);
        Assert.DoesNotContain(Secret, report);
        Assert.NotEqual(DevUI.Instance.Styles.LineOf(LogType.Log).TextColor, DevUI.Instance.Styles.LineOf(LogType.Error).TextColor);
    }
}
