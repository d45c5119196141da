/*
 * Checks the services between game and device: deep links, disk space, locale, installed apps,
 * sharing and menu paths. The tests replace what the system would report, such as the launch
 * address, the disk sizes or the share sheet, then call the static helpers. Much of that state is
 * static, so a test sets the values it depends on first.
 */
using System.Text.RegularExpressions;
using VantoCore.Menu;
using VantoDeepLinking;
using VantoDeviceInfo;
using VantoShareInvite;
using VantoSocialShare;
using VantoUtils;
using MenuNode = VantoCore.Menu.Node;

namespace Tests.Core;

public sealed class DeviceServiceTests : GameTest
{
    /// <summary>
    /// The parameter name ignores case and the value is URL-decoded. Repeats are joined by a comma,
    /// and the part after # is not read. An empty value, a missing one or a text that is no link
    /// falls back to the promotion's place.
    /// </summary>
    [Theory]
    [InlineData("toys://open?x=1&NavigateTo=Big+pond%2Fleft", "Big pond/left")]
    [InlineData("https://toys.example/?navigateto=a&=c&navigateto=b#navigateto=d", "a,b")]
    [InlineData("toys://open?navigateto=", "offer")]
    [InlineData("toys://open?navigateto", "offer")]
    [InlineData("no link?navigateto=a", "offer")]
    [InlineData(null, "offer")]
    public void A_link_names_its_place_until_it_is_cleared(string? link, string place)
    {
        (AppFacts.LaunchAddress, DeepLinkHandler.PromotionNavigateTo) = (link, "offer");
        Assert.Equal(place, DeepLinkHandler.NavigateTo);

        // Clearing must drop both sources, or the promotion's place would show up again.
        DeepLinkHandler.Clear();

        Assert.Equal("", DeepLinkHandler.NavigateTo);
    }

    [Fact]
    public void The_first_action_that_matches_anywhere_navigates()
    {
        DeepLinkNavigator.Initialize([new Road("gone")]);
        // A second Initialize replaces the first list, so "gone" finds no action, and the null
        // entry is passed over. "big pond" fails "^pond" and goes to "pond", which stands before
        // "d$".
        DeepLinkNavigator.Initialize([null, new Road("^pond"), new Road("pond"), new Road("d$")]);
        List<string> taken = [];

        foreach (var place in new[] { "pond", "big pond", "gone", "", null }) DeepLinkNavigator.NavigateTo(place, taken.Add, null, null);

        Assert.Equal(["^pond", "pond"], taken);
    }

    /// <summary>
    /// Of 7 billion free bytes, a request for 600 million leaves 6.4 billion, exactly a tenth of
    /// the total, and that already counts as low. A custom threshold of 1000 takes the default's
    /// place.
    /// </summary>
    [Theory]
    [InlineData(500_000_000, null, false)]
    [InlineData(600_000_000, null, true)]
    [InlineData(600_000_000, 1000L, false)]
    public void Space_is_low_when_no_more_than_the_threshold_would_be_left(long requested, long? threshold, bool isLow)
    {
        DiskSpace.Pretended = new(Total: 64_000_000_000, Free: 7_000_000_000);
        if (threshold is { } bytes) DeviceStorageUtil.LowDiskSpaceThresholdFunc = _ => bytes;

        Assert.Equal(isLow, DeviceStorageUtil.IsAvailableDiskSpaceLow(requested));
    }

    [Fact]
    public void A_drive_that_does_not_tell_is_never_low()
    {
        // Without a folder the disk query fails. The failure is logged, and even a huge request is
        // reported as fitting, so a failed query does not block the player.
        AppFolders.Data = "";

        Assert.False(DeviceStorageUtil.IsAvailableDiskSpaceLow(1L << 50));
        Assert.Equal(2, TakeErrors().Count(error => error.StartsWith("Failed to get disk space")));
    }

    /// <summary>
    /// The script part "Hant" is left out. A language without a country keeps its hyphen.
    /// </summary>
    [Theory]
    [InlineData("zh-Hant-TW", "zh-TW")]
    [InlineData("de", "de-")]
    public void The_locale_is_the_systems_language_and_country(string system, string locale)
    {
        SystemLocale.Current = new(system);

        Assert.Equal(locale, DeviceUtil.Locale);
    }

    [Fact]
    public void The_game_finds_no_app_but_itself()
    {
        var apps = DeviceUtil.CheckAppsAvailability(
            [new() { BundleId = "other", Installed = true }, new() { BundleId = AppFacts.Identifier }]);

        // The caller's claim that "other" is installed is overwritten with false; only the game's
        // own identifier is found. The log holds the list as it was passed in.
        Assert.Equal([false, true], apps.Select(app => app.Installed));
        Assert.Contains("""[{"bundle_id":"other","name":null,"installed":true,"url_scheme":null,"company_name":null},""", TakeInfos()[0]);
        Assert.Empty(DeviceUtil.GetInstalledAppsWithPackageNamePrefix("other"));
    }

    [Fact]
    public void Only_the_latest_share_is_answered_and_only_once_even_if_its_answer_begins_the_next()
    {
        List<SocialShareListenerProxy> sheets = [];
        List<string> answers = [];
        SocialShareUtil.Platform = new SocialShareAndroidPlatform((_, _, listener) => sheets.Add(listener));
        SocialShareUtil.SocialShare("first", null, _ => answers.Add("first"));
        SocialShareUtil.SocialShare("second", null, shared =>
        {
            answers.Add($"second {shared}");
            SocialShareUtil.SocialShare("third", null, _ => answers.Add("third"));
        });

        // Sheet 0 was replaced by the second share and stays silent. The first answer of sheet 1
        // starts the third share, which adds sheet 2 during this loop; its repeat must neither
        // answer again nor use up the third callback.
        foreach (var sheet in new[] { 0, 1, 1, 2 }) sheets[sheet].OnComplete(false);
        new ShareInviteUrlAndroidPlatform().GenerateShareInviteUrl("mail", "spring", null, answers.Add);

        Assert.Equal(["second False", "third", ""], answers);
    }

    [Fact]
    public void A_menu_makes_each_level_once()
    {
        var root = new MenuNode { Name = "root" };
        var item = new ItemAttribute("a/b", "%g");

        MenuNode.FindOrCreate(root, item.Path)!.HotKey = item.HotKey;

        Assert.Equal("a/b %g", MenuNode.FindOrCreate(root, "a/b")!.PathWithHotKey);
        Assert.Null(MenuNode.Find(root, "a/c/d"));
        // Creating "a/b" twice leaves one node per level, and the failed Find has not added "c" on
        // its way.
        Assert.Single(Assert.Single(root.Children).Children);
    }

    private sealed class Road(string pattern) : IDeepLinkNavigateAction
    {
        public Regex Test => new(pattern);

        /// <summary>
        /// Passes on the pattern instead of the place, so the test can tell which action was taken.
        /// </summary>
        public void NavigateTo(string navigateToValue, Action<string>? requestNavigate, Action? pauseAction, Action? resumeAction) =>
            requestNavigate?.Invoke(pattern);
    }
}
