/*
 * Tests the gate that asks for a year of birth, opened through the facade or as a coordinator on
 * the runner. The constructor fixes the date and registers the age view as the template for the
 * parental lock. Tests feed digits straight to the view with Type, step until the runner settles,
 * then compare the callbacks in Calls and the analytics in m_Events.
 */
using VantoStore;
using Gate = VantoStore.AgeVerificationParentalLockView;

namespace Tests.Overlay;

public sealed class ParentalGateTests : OverlayTest
{
    private readonly AnalyticsRecorder m_Events = new();

    public ParentalGateTests()
    {
        // Fixes the current year at 2030, from which the years in the tests are reckoned: 2012
        // gives 18 and passes, 2013 gives 17 and fails, 1900 gives 130 and passes, 1899 gives 131
        // and fails.
        Host.SetClock(new(2030, 6, 15));
        var template = Template<Gate>("Gate", gate => gate.m_ShakeContainer = gate.Child<CanvasRect>().Transform);
        Prefs.Views.m_ViewReferences.Add(
            new() { m_AssemblyQualifiedName = typeof(ParentalLockView).FullName, m_ResourceGuid = template.Guid });
    }

    private static Gate Gate => Assert.IsType<Gate>(World.FindFirst<Gate>());

    /// <summary>
    /// A '&lt;' stands for backspace. "&lt;13&lt;980" ignores the first one and ends as 1980, and
    /// "19807" is decided before its 7. "2029&lt;&lt;00" has failed at the 9, so the correction to
    /// 2000 comes too late.
    /// </summary>
    [Theory]
    [InlineData("2012", "pass")]
    [InlineData("2013", "fail")]
    [InlineData("1900", "pass")]
    [InlineData("1899", "fail")]
    [InlineData("0000", "fail")]
    [InlineData("2050", "fail")]
    [InlineData("<13<980", "pass")]
    [InlineData("19807", "pass")]
    [InlineData("2029<<00", "fail")]
    public void The_fourth_digit_decides_and_the_callback_runs_once_the_gate_has_gone(string keys, string outcome)
    {
        // The callbacks note whether the runner is still open; the False expected below shows that
        // the view was gone before they ran.
        Facade.OpenAndGotoParentalLock(
            "Shop", () => Calls.Add($"pass {Runner.IsOpen}"), () => Calls.Add($"fail {Runner.IsOpen}"), Note("cancel"));
        Settle();

        Type(keys);
        Host.StepUntil(() => Facade.IsReady);

        Assert.Equal([$"{outcome} False"], Calls);
        Assert.Equal(outcome == "pass" ? ["Store Parental Lock Result Action=Shop Status=Yes"] : [], m_Events);
        // The pass lasts for one visit and is forgotten once the gate has closed.
        Assert.False(ParentalLockCoordinator.HasPassedParentalLock);
    }

    [Fact]
    public void Without_a_fail_action_a_wrong_year_shakes_and_clears_for_another_try()
    {
        OpenGate();
        var card = Assert.IsType<Transform>(Gate.m_ShakeContainer);

        Type("2027");
        var swing = new List<float>();
        // The wrong year stays in place while the card shakes and is then cleared, which ends the
        // loop; the cap of 60 frames stops it if that does not happen.
        while (Gate.Year > 0 && swing.Count < 60)
        {
            Host.Step();
            swing.Add(card.LocalPosition.X);
        }

        Assert.Equal([-10f, 10f, -10f, 10f, -10f], swing.Where(x => MathF.Abs(x) == 10f));
        // The card rests at its starting point again, and -1 marks a digit that is not filled in.
        Assert.Equal((0f, -1), (swing[^1], Gate.ValueAt(0)));
        Type("1990");
        Settle();
        Assert.Equal(["pass"], Calls);
    }

    [Theory]
    [InlineData("https://example.com/a?b=c", true)]
    [InlineData("http://example.com/", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/usr/bin/xterm", false)]
    [InlineData(@"\\example.com\share\run.exe", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData(null, false)]
    public void A_link_opens_only_behind_the_gate_and_only_over_http_or_https(string? url, bool opens)
    {
        Facade.OpenAndGoToURL("Menu", "Link", url, Note("closed"));
        Settle();
        // Nothing may reach the browser until the year has been accepted, not even a permitted
        // address.
        Assert.Empty(Browser.Opened);

        Type("1990");
        Settle();

        Assert.Equal(opens ? [$"{url}"] : [], Browser.Opened);
        Assert.Equal(!opens, TakeWarnings().Exists(warning => warning.StartsWith("Refused", StringComparison.Ordinal)));
        Assert.Equal("Link Context=Menu", m_Events[^1]);
        Assert.Empty(Calls);
        Assert.True(Facade.IsReady);
    }

    [Fact]
    public void Escape_cancels_even_in_the_middle_of_a_shake()
    {
        OpenGate();
        Type("2027");

        Host.Press(KeyboardKey.Escape);
        Host.Step(60);

        Assert.Equal(["cancel"], Calls);
        // The empty action name that OpenGate passes is reported as "Unknown".
        Assert.Equal(["Store Parental Lock Result Action=Unknown Status=No"], m_Events);
    }

    [Fact]
    public void The_time_out_counts_from_the_last_touch()
    {
        Prefs.StoreParentalLockPrefs.m_TimeoutInSeconds = 1f;
        OpenGate();
        Host.Step(50);

        Host.Press(Vector2.One).Hold(90).Release();

        // One second is about 60 frames, counted from the release. A count from the opening would
        // come out well short of this, because 50 frames had passed before the touch.
        Assert.InRange(Host.StepUntil(() => Runner.IsBusy), 59, 63);
        Settle();
        Assert.Equal(["cancel"], Calls);
    }

    [Theory]
    [InlineData(false, new[] { "first", "second" })]
    [InlineData(true, new[] { "first" })]
    public void A_second_gate_in_one_visit_is_skipped_unless_it_is_forced(bool isForced, string[] passed)
    {
        Runner.RunNext(new ParentalLockCoordinator { PassAction = Note("first") });
        Settle();
        Type("1990");

        // Unforced, the earlier pass still holds and the action runs without a gate or a second
        // event. Forced, a new gate waits for a year, so "second" is not noted.
        Runner.RunNext(new ParentalLockCoordinator { PassAction = Note("second"), IsForced = isForced });
        Settle();

        Assert.Equal(passed, Calls);
        Assert.Single(m_Events);
    }

    [Fact]
    public void With_impossible_ages_no_year_passes()
    {
        Prefs.StoreParentalLockPrefs.m_MinAge = -5;
        OpenGate();

        // 1990 passes with the normal limits; here it is turned down with a logged error, and no
        // callback runs.
        Type("1990");
        Host.Step(60);

        Assert.Empty(Calls);
        Assert.Equal(["Invalid MinAge or MaxAge"], TakeErrors());
    }

    private static void Type(string keys)
    {
        // The gate is looked up again for each key, so one must be open throughout; no frames pass
        // between keys.
        foreach (var key in keys) Gate.Add(key == '<' ? Gate.Backspace : key - '0');
    }

    private void OpenGate()
    {
        // Without a fail action a wrong year leaves the gate open for another try.
        Facade.OpenAndGotoParentalLock("", Note("pass"), null, Note("cancel"));
        Settle();
    }
}
