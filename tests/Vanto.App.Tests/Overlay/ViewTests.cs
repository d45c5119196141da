using VantoAudio;
using VantoLocalization;
using VantoStore;
using static VantoStore.AnimatedViewBase;

namespace Tests.Overlay;

public sealed class ViewTests : GameTest
{
    private readonly Canvas m_Canvas = TestCanvas.Overlay();

    [Theory]
    [InlineData(TransitionType.Fade, true, 18, 0.875f, 1f, 0f)]
    [InlineData(TransitionType.Fade, false, 18, 0.125f, 1f, 0f)]
    [InlineData(TransitionType.Slide, true, 18, 0.985f, 1f, -5f)]
    [InlineData(TransitionType.Slide, false, 18, 0.984f, 1f, -5f)]
    [InlineData(TransitionType.Pop, true, 42, 1f, 1.002f, 0f)]
    [InlineData(TransitionType.Pop, false, 42, 1f, 0.698f, 0f)]
    public void A_transition_takes_its_time_in_the_middle_of_the_canvas(
        TransitionType type, bool comes, int frames, float alpha, float scale, float y)
    {
        var view = m_Canvas.Child<AnimatedView>(at: new(200f, 100f));
        var group = view.Object.Add<CanvasGroup>();
        view.Object.Author<AnimatedViewBase>(types => types.m_TransitionInType = types.m_TransitionOutType = type);
        Host.Step();

        var routine = view.StartRoutine(comes ? view.Appear(true) : view.Disappear(true));
        Host.Step(frames / 2 - 1);
        Assert.Equal(alpha, group.Alpha, 0.002f);
        Assert.Equal(scale, view.Transform.LocalScale.X, 0.002f);
        Assert.Equal(0f, Vector2.Distance(new(0f, y), view.Transform.LocalXY), 0.01f);

        Assert.InRange(Host.StepUntil(() => routine is { IsDone: true }), frames / 2 + 1, frames / 2 + 2);
        Assert.Equal(comes ? 1f : 0f, group.Alpha);
    }

    [Theory]
    [InlineData(0, "a0 b0")]
    [InlineData(2, "a1")]
    [InlineData(3, "b0")]
    [InlineData(6, "")]
    public void Preview_pages_run_through_the_listeners_in_their_order(int page, string expected)
    {
        var (view, shown) = (m_Canvas.Child<View>(), new List<string>());
        foreach (var (name, count) in new[] { ("a", 2), ("none", 0), ("b", 3) })
        {
            var listener = view.Child<ViewListener>();
            (listener.GetNumberOfPagesImpl, listener.ShowPageImpl) = (() => count, (_, index) => shown.Add($"{name}{index}"));
        }

        view.StartRoutine(view.ShowPage(page));

        Assert.Equal((6, expected), (view.NumberOfPages, string.Join(' ', shown)));
    }

    [Theory]
    [InlineData("ja", true)]
    [InlineData("zh-Hant", true)]
    [InlineData("it ru", true)]
    [InlineData("fr ja", false)]
    [InlineData("ko", false)]
    public void The_first_translated_language_decides_on_the_font_and_English_brings_it_back(string languages, bool swaps)
    {
        var (own, empty) = (new TextFont("Own"), new TextFont());
        TestContent.AddResource("Empty", empty, ZeroGlyphFont.m_ZeroGlyphFontGuid);
        var view = m_Canvas.Child<View>();
        var text = view.Child<CanvasText>();
        (text.Font, text.Weight) = (own, TextWeight.Bold);
        text.Object.SetActive(false);

        Locale.Current = new("en", languages.Split(' ').Select(language => new Language(language)));
        view.Repaint();
        view.Repaint();
        Assert.Equal(swaps ? (empty, TextWeight.Normal) : (own, TextWeight.Bold), (text.Font, text.Weight));

        Locale.Current = new("en");
        view.Repaint();
        Assert.Equal((own, TextWeight.Bold), (text.Font, text.Weight));
    }

    [Fact]
    public void An_action_view_evens_its_buttons_and_runs_each_action_once_however_often_it_repaints()
    {
        var (view, clicks) = (m_Canvas.Child<ActionView>(), 0);
        var row = view.Child<StackLayout>(600f);
        var parts = view.Object.Add<ActionViewBase>();
        var (narrow, wide, back) = (Button(100f), Button(141f), view.Child<CanvasButton>());
        (parts.m_PrimaryButton, parts.m_SecondaryButton, parts.m_BackButton) = (narrow, wide, back);
        view.PrimaryAction = () => clicks++;

        view.Repaint();
        view.Repaint();
        Host.Step();
        narrow.Clicked.Raise();
        view.IsBusy = true;
        narrow.Clicked.Raise();

        Assert.Equal((142f, 141f, 1, false), (narrow.Area.Size.X, wide.Area.Size.X, clicks, back.Object.ActiveSelf));

        CanvasButton Button(float width)
        {
            var layout = row.Child<StackLayout>();
            layout.Padding = new(7f);
            layout.Child<LayoutHint>().Width = LayoutWish.Exactly(width);
            return layout.Object.Add<CanvasButton>();
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_closing_view_ends_its_own_sound_and_never_that_of_a_later_user_of_its_player(bool loops)
    {
        var view = m_Canvas.Child<View>();
        var sound = view.Object.Author<ViewAudioComponent>(sound => (sound.m_AudioClip, sound.m_Loop) = (TestSounds.Level(5), loops));
        using var heard = new SoundRecorder();
        view.OnWillAppear(true);
        Host.Step(70);
        Assert.Equal(loops, sound.AudioPlayer is { IsPlaying: true, Volume: 1f });
        var other = AudioManager.Instance?.Play(TestSounds.Level(100));

        view.OnWillDisappear(true);
        Host.Step(40);

        Assert.Same(other, Assert.Single(World.FindAll<AudioPlayer>(), player => player.IsPlaying));
        Assert.Equal(1f, other?.Volume);
    }
}
