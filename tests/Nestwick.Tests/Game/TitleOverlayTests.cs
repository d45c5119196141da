using Nestwick.Desktop;
using VantoApp.Project;
using VantoStore;
using VantoTouch;
using Gate = VantoStore.AgeVerificationParentalLockView;

namespace Tests.Game;

public sealed class TitleOverlayTests : RoadTest
{
    private const string Impression = "Not First Title Screen Impression";

    private readonly AnalyticsRecorder m_Events = new();

    [Theory]
    [InlineData(false, "parents", "For Parents - Clicked on Home Screen")]
    [InlineData(true, "privacy", "Title Open Privacy Policy Link")]
    public void A_parent_reaches_a_link_through_the_gate_each_time(bool privacy, string page, string opened)
    {
        Start();
        for (var round = 1; round <= 2; round++)
        {
            var link = privacy ? Await<TitleView>().PrivacyPolicyButton : Await<TitleView>().ForParentsButton;

            // Each time on another end of the pill, once that has sprung up to its size.
            Host.Step(60);
            var reach = link?.Face?.Area.Rect.Width / 2f - 5f ?? 0f;
            Host.Tap(PlaceOf(link?.Face) + new Vector2(round == 1 ? -reach : reach, 0f));
            var gate = Await<Gate>();
            Tap(gate.m_KeypadButton2, gate.m_KeypadButton3, gate.m_KeypadButton4, gate.m_KeypadButton5);
            Host.Step(30);
            Assert.Equal(gate.m_YearText0?.Color, gate.m_KeypadButton7?.Face?.Color);
            Tap(gate.m_KeypadButton1, gate.m_KeypadButton6, gate.m_BackspaceButton, gate.m_KeypadButton9, gate.m_KeypadButton8);
            Assert.Equal("198·", $"{gate.m_YearText0?.Text}{gate.m_YearText1?.Text}{gate.m_YearText2?.Text}{gate.m_YearText3?.Text}");
            Assert.Equal(round - 1, Browser.Opened.Count);
            Tap(gate.m_KeypadButton0);
            Await<TitleView>();
        }

        Assert.Equal(Enumerable.Repeat($"https://www.example.com/nestwick/{page}", 2), Browser.Opened);
        Assert.Equal(["Store Parental Lock Result Action=Onboarding Status=Yes", opened, Impression], m_Events[^3..]);
        Assert.Equal(1f, SoundListener.Volume);
        Assert.Equal(privacy ? 2 : 0, m_Events.Count(name => name == "Not First Title Screen Result Action=Privacy Policy"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Escape_or_a_tap_beside_the_card_leads_back_to_the_title_and_minimises_nothing(bool byKey)
    {
        Tap(Start().ForParentsButton);
        Tap(Await<Gate>().m_TitleText);

        if (byKey) Host.Press(KeyboardKey.Escape);
        else Host.Tap(new(100f, 400f));
        Await<TitleView>();

        Assert.Equal([Impression, "Store Parental Lock Result Action=Onboarding Status=No", Impression], m_Events);
        Assert.False(GameLoop.IsPaused);
    }

    [Fact]
    public void An_open_view_keeps_its_presses_from_the_scene_under_it_and_only_while_it_is_open()
    {
        Tap(Start().ForParentsButton);
        var card = PlaceOf(Await<Gate>().m_TitleText);
        var toy = new Toy();
        TouchDispatcher.Instance?.Add(toy, priority: 100_000);

        Host.Tap(card);
        Assert.Equal(0, toy.Touches);

        Host.Press(KeyboardKey.Escape);
        Tap(Await<TitleView>().ContinueButton);
        Host.StepUntil(() => IsPlaying);
        Host.Tap(card);
        Assert.Equal(1, toy.Touches);
    }

    [Fact]
    public void Continue_sounds_counts_once_and_moves_on_only_when_the_view_has_gone()
    {
        var title = Start();
        Assert.InRange(FrameClock.Frame, 1, 10);

        // The second and the third tap fall into the one frame that the view takes to go.
        Host.Press(Doorway).Release();
        Host.Step();
        Host.Press(Doorway).Release();
        Tap(title.ForParentsButton);
        Assert.Contains(World.FindAll<SoundSource>(), source => source is { IsPlaying: true, Clip.Name: "Select" });
        Assert.False(ProjectNavigator.Instance?.IsBusy);
        Host.StepUntil(() => ProjectNavigator.Instance is { IsBusy: true });

        Assert.False(title.IsAlive() || StandaloneStore.IsOverlayOpen);
        Assert.Equal([Impression, "Not First Title Screen Result Action=Play"], m_Events.Where(name => name.Contains("Title Screen")));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Mashing_fingers_and_keys_never_leaves_a_dead_title(int seed)
    {
        var (dice, fingers) = (new Random(seed), new Queue<ScriptedPointer>());
        Start();
        for (var frame = 0; frame < 4000; frame++)
        {
            // Continue would end the mashing, and some of the gate's keys lie where it does.
            var targets = World.FindAll<CanvasButton>().FindAll(button => button.Object.Name is not ("Continue" or "Dusk"));
            World.FindFirst<TitleView>()?.ContinueAction = null;
            for (var i = dice.Next(4); i > 0 && targets.Count > 0; i--)
                fingers.Enqueue(Host.Press(PlaceOf(targets[dice.Next(targets.Count)])));
            while (fingers.Count > dice.Next(4)) fingers.Dequeue().Release();
            if (dice.Next(50) == 0) Host.Press(KeyboardKey.Escape);
            Host.Step();
        }

        while (fingers.TryDequeue(out var finger)) finger.Cancel();
        Host.Step(90);
        if (World.FindFirst<TitleView>() is { } muted) Tap(muted.ForParentsButton);
        Await<Gate>();
        Host.Press(KeyboardKey.Escape);
        Tap(Await<TitleView>().ContinueButton);

        Host.StepUntil(() => ProjectNavigator.Instance is { IsBusy: true });
        Assert.InRange(m_Events.Count(name => name == Impression), 20, 200);
    }

    [Theory]
    [InlineData("de-DE", "Datenschutzerklärung")]
    [InlineData("ru-RU", "Конфиденциальность")]
    [InlineData("ja-JP", "プライバシーポリシー")]
    public void The_views_speak_the_players_language(string culture, string privacy)
    {
        SystemLocale.Current = SystemLocale.From(culture, null);
        var title = Start();
        Assert.Equal(privacy, title.PrivacyPolicyButton?.Get<CanvasText>()?.Text);
        Assert.NotEqual("For Parents", title.ForParentsButtonText?.Text);

        Tap(title.PrivacyPolicyButton);

        var texts = Await<Gate>().Object.GetAllInChildren<CanvasText>();
        Assert.DoesNotContain(texts, text => text.Text is "" or "Parents" || text.UsedFontSize < 16);
    }

    [Fact]
    public void The_waiting_title_and_gate_allocate_nothing()
    {
        var title = Start();

        // Past the one refresh of the contents.
        Host.Step(6 * 60);
        Assert.Equal(0, AllocatedBy(() => Host.Step(60)));

        Tap(title.ForParentsButton);
        Await<Gate>();
        Host.Step(90);
        Assert.Equal(0, AllocatedBy(() => Host.Step(60)));
    }

    private TitleView Start()
    {
        StartUp.Begin("Shell/Title");
        return Await<TitleView>();
    }

    private T Await<T>() where T : View
    {
        Host.StepUntil(Shows<T>);
        return Assert.IsType<T>(World.FindFirst<T>());
    }

    private void Tap(params CanvasPart?[] parts)
    {
        foreach (var part in parts) Host.Tap(PlaceOf(part));
    }

    private sealed class Toy : ISingleTouchObserver
    {
        public int Touches { get; private set; }

        public bool OnTouchBegan(Touch touch) => ++Touches > 0;

        public void OnTouchMoved(Touch touch) { }

        public void OnTouchEnded(Touch touch) { }

        public void OnTouchCancelled(Touch touch) { }
    }
}
