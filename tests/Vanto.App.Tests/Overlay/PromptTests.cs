/*
 * Covers the prompts for app updates and for sharing, together with invitation links and the
 * network check. The constructor registers a template for each view a flow may open and makes the
 * test itself the share platform, so a share sheet becomes an entry in Calls and m_Shares decides
 * its answer. Update replies come from a local test service or from a mocked flow. Tests call the
 * actions of the view that is showing, settle the runner, and compare callbacks, analytics and
 * opened pages.
 */
using VantoPlatform;
using VantoShareInvite;
using VantoSocialShare;
using VantoStore;
using Gate = VantoStore.AgeVerificationParentalLockView;

namespace Tests.Overlay;

public sealed class PromptTests : OverlayTest, ISocialSharePlatform, IShareInviteUrlPlatform
{
    private readonly AnalyticsRecorder m_Events = new();
    /// <summary>
    /// The answer the pretended share sheet gives: true for shared, false for dismissed.
    /// </summary>
    private bool m_Shares;

    public PromptTests()
    {
        List<AppUpdateView>(Template<AppUpdateView>("Update"));
        List<ActivityIndicatorView>(Template<ActivityIndicatorView>("Activity"));
        List<SocialShareView>(Template<SocialShareView>("Share"));
        List<ParentalLockView>(Template<Gate>("Gate", gate => gate.m_ShakeContainer = gate.Child<CanvasRect>().Transform));
        SocialShareUtil.Platform = this;

        // Keyed by the type that is asked for, not by that of the template: the age gate is listed
        // under ParentalLockView.
        void List<T>(VantoCore.Resources.ResourceReference template) =>
            Prefs.Views.m_ViewReferences.Add(new() { m_AssemblyQualifiedName = typeof(T).FullName, m_ResourceGuid = template.Guid });
    }

    private IConfigModel Config => Facade.StoreModel!.Config;

    /// <summary>Without product information the app is 0.0.0.</summary>
    [Theory]
    [InlineData("""{"major":1,"minor":4,"build":21}""", null, true, "1.4.21")]
    [InlineData("""{"major":1,"minor":4,"build":21}""", "1.4.21", false, "1.4.21")]
    [InlineData("""{"major":1,"minor":10,"build":0}""", "1.4.21", true, "1.10.0")]
    [InlineData("""{"major":0,"minor":0,"build":0}""", "1.4.21", false, null)]
    [InlineData("""{"major":1,"minor":-1,"build":0}""", "1.4.21", false, null)]
    [InlineData("<html>", "1.4.21", false, null)]
    [InlineData("""{"major":1,"minor":0,"build":0}""", "soon", true, "1.0.0")]
    public void Each_newer_version_is_announced_once(string reply, string? last, bool shows, string? remembered)
    {
        using var service = new TestService(Host);
        service.On("GET", "/version", TestService.Text(reply));
        ServiceSettings.Current = new() { UpdateAddress = $"{service.Address}/version" };
        // Versions compare number by number, so 1.10.0 is newer than 1.4.21 although it sorts
        // before it as text. A reply of 0.0.0, with a negative part or without JSON shows nothing
        // and clears the remembered version. A remembered "soon" cannot be parsed, logs one error
        // and does not hold the prompt back.
        Config.LastUpdateVersionDisplayed = last;

        Facade.OpenAndGoToAppUpdate("Start", Note("shown"), Note("exit"), Note("close"), showActivityIndicator: true);
        Settle();

        // Exactly one callback: "shown" with the view still open, or "exit" with nothing on
        // screen.
        Assert.Equal([shows ? "shown" : "exit"], Calls);
        Assert.Equal((shows, shows), (Runner.IsOpen, World.FindFirst<AppUpdateView>() is not null));
        Assert.Equal(remembered, Config.LastUpdateVersionDisplayed);
        Assert.Equal(last == "soon" ? 1 : 0, TakeErrors().Count);
    }

    [Theory]
    [InlineData(false, "https://example.com/store", "No", 0)]
    [InlineData(true, "https://example.com/store", "Yes", 1)]
    [InlineData(true, "file:///bin/sh", "Yes", 0)]
    [InlineData(true, "", "Yes", 0)]
    public void The_update_button_opens_only_a_web_page_and_closing_tells_whether_it_was_tapped(
        bool taps, string page, string status, int opened)
    {
        ServiceSettings.Current = new() { StoreAddress = page };
        // The mocked flow reports an update without asking a service, so no address for updates is
        // needed.
        Assert.IsType<ConfigModel>(Config).MockFlow = UpdateVersionFlow.UpdateAvailable;
        Facade.OpenAndGoToAppUpdate("Start", null, Note("exit"), Note("close"), showActivityIndicator: false);
        Settle();
        var view = World.FindFirst<AppUpdateView>()!;

        // The tap is remembered until the view closes. It counts as "Yes" even when the page is
        // refused, so the status and the number of opened pages are checked separately.
        if (taps) view.PrimaryAction!();
        view.CloseAction!();
        Host.StepUntil(() => Facade.IsReady);

        Assert.Equal(["close"], Calls);
        Assert.Equal([$"Store App Update Result Context=Start Status={status}"], m_Events);
        Assert.Equal(opened, Browser.Opened.Count);
    }

    [Theory]
    [InlineData("close", "https://example.com/app", true, "close")]
    [InlineData("cancel", "https://example.com/app", true, "close")]
    [InlineData("pass", "https://example.com/app", true, "sheet https://example.com/app,success")]
    [InlineData("pass", "https://example.com/app", false, "sheet https://example.com/app,close")]
    [InlineData("pass", "", true, "close")]
    [InlineData("pass", "file:///etc/passwd", true, "close")]
    public void Sharing_lies_behind_the_gate_and_reports_one_result(string road, string link, bool shares, string calls)
    {
        (Prefs.SocialSharePrefs.m_DefaultShareInviteUrl, m_Shares) = (link, shares);
        Facade.OpenAndGoToSocialShare("Shop", Note("close"), Note("success"));
        // The pitch is showing now. Its close action ends the flow there, while its primary action
        // leads to the gate, where "cancel" presses Escape and "pass" enters 1980.
        Settle();

        var pitch = World.FindFirst<SocialShareView>()!;
        (road == "close" ? pitch.CloseAction : pitch.PrimaryAction)!();
        Settle();
        if (road == "cancel") Host.Press(KeyboardKey.Escape);
        foreach (var digit in road == "pass" ? "1980" : "") World.FindFirst<Gate>()!.Add(digit - '0');
        Host.StepUntil(() => Facade.IsReady);

        // An empty or non-web link ends in "close" without a sheet, even after the gate was
        // passed.
        Assert.Equal(calls.Split(','), Calls);
        Assert.Equal($"Store Social Share Result Status={(calls.EndsWith("success") ? "Yes" : "No")}", m_Events[^1]);
        // Closing the pitch logs the share result alone; the other roads log the result of the
        // gate before it.
        Assert.Equal(road == "close" ? 1 : 2, m_Events.Count);
    }

    [Theory]
    [InlineData(true, "x1", "https://example.com/mail/spring/x1")]
    [InlineData(true, "", "https://example.com/app")]
    [InlineData(false, "x1", "https://example.com/app")]
    public void An_invitation_gets_a_link_of_its_own_only_with_an_id_and_the_settings_leave(bool generates, string id, string link)
    {
        ShareInviteUrlUtil.Platform = this;
        Prefs.SocialSharePrefs.m_DefaultShareInviteUrl = "https://example.com/app";
        Prefs.SocialSharePrefs.m_IsShareInviteGenerationEnabled = generates;

        // The first argument is the campaign and the fourth the channel, as the expected
        // "mail/spring/x1" shows. Without text the sheet's entry holds just the link, and it is
        // there before the call returns, so no frame is stepped.
        SocialShareCoordinator.SocialShare("spring", includeText: false, null, "mail", id);

        Assert.Equal([$"sheet {link}"], Calls);
    }

    [Theory]
    [InlineData(Reachability.None, 0, InternetReachability.NotReachable)]
    [InlineData(Reachability.CarrierData, 1, InternetReachability.ReachableViaCarrierDataNetwork)]
    public void The_check_for_a_network_takes_a_frame_only_if_there_is_one(Reachability network, int frames, InternetReachability found)
    {
        Connectivity.Pretended = network;

        var check = Facade.StoreModel!.CheckInternetReachability();

        // Compared before any frame passes: a check still under way is shared with the next
        // caller, whereas one that ended at once is not handed out again.
        Assert.Equal(frames > 0, check == Facade.StoreModel.CheckInternetReachability());
        Assert.Equal((frames, found, frames > 0), (Host.StepUntil(() => !check.KeepWaiting), check.Reachability, check.IsReachable));
    }

    /// <summary>
    /// Answers within the call, so the link is ready without waiting for a frame.
    /// </summary>
    void IShareInviteUrlPlatform.GenerateShareInviteUrl(string? channel, string? campaign, string? oneLinkId, Action<string>? handler) =>
        handler?.Invoke($"https://example.com/{channel}/{campaign}/{oneLinkId}");

    void ISocialSharePlatform.SocialShare(string url, string? text, Action<bool>? completionHandler)
    {
        Calls.Add($"sheet {url}{text}");
        // The sheet is noted immediately but its answer is posted to the game loop, so the
        // completion handler runs after this method has returned.
        GameLoop.Post(() => completionHandler?.Invoke(m_Shares));
    }
}
