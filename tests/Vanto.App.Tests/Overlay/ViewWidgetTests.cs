using SandaloneStore;
using VantoLocalization;
using VantoStore;
using VantoUI;

namespace Tests.Overlay;

public sealed class ViewWidgetTests : GameTest
{
    private const string Long = "A label that is a good deal longer than its room";

    private static readonly Vector2 s_Middle = new(640f, 360f);

    private readonly View m_View;

    public ViewWidgetTests() => m_View = TestCanvas.Overlay().Child<View>();

    [Fact]
    public void Each_single_line_shrinks_to_its_own_width_wraps_at_the_least_size_and_grows_back()
    {
        var (wide, narrow) = (Text(900f, 80), Text(200f, 80));
        wide.Object.Add<SingleLineBestFit>();
        narrow.Object.Add<SingleLineBestFit>();
        Host.Step();

        wide.Text = narrow.Text = Long;
        Host.Step();
        Assert.Equal(59, wide.FontSize);
        Host.Step(3);
        Assert.InRange(wide.PreferredWidth, 860f, 900f);
        Assert.Equal((false, true, 24), (wide.Wraps, narrow.Wraps, narrow.FontSize));

        narrow.Text = "Ok";
        Host.Step();
        Assert.Equal((false, 80), (narrow.Wraps, narrow.FontSize));
    }

    [Fact]
    public void A_group_of_texts_takes_the_size_that_the_longest_needs_and_then_rests()
    {
        var (first, second) = (Text(300f, 20, "Ok"), Text(300f, 20, "Ok"));
        (second.MinFontSize, second.MaxFontSize) = (14, 30);
        m_View.Object.Add<TextSizeFitter>().Add([first, second]);
        Host.Step(4);
        Assert.Equal((40, 40), (first.FontSize, second.FontSize));

        second.Text = Long;
        Host.Step(4);

        Assert.InRange(first.FontSize, 10, 39);
        Assert.Equal(first.FontSize, second.FontSize);
        Assert.Equal(0, AllocatedBy(() => Host.Step(10)));
    }

    [Fact]
    public void The_least_width_of_a_text_grows_with_its_words()
    {
        var text = Text(100f, 20);
        var layout = text.Object.Add<LayoutHint>();
        text.Object.Add<SetMinWidthToPreferredWidth>();

        foreach (var words in new[] { "Ok", Long })
        {
            text.Text = words;
            Host.Step(2);
            Assert.Equal(text.PreferredWidth, layout.Width.Min);
        }
    }

    [Fact]
    public void A_graphic_starts_in_the_colour_of_its_toggle_and_follows_it()
    {
        var (toggle, image) = (m_View.Child<CanvasToggle>(), m_View.Child<CanvasImage>());
        toggle.IsChecked = true;
        var colors = toggle.Object.Add<SetGraphicColorOnToggleValueChanged>();
        (colors.m_Graphic, colors.m_OnColor) = (image, Rgba.Black);
        toggle.Changed.Store(colors.OnToggleValueChanged);
        Host.Step();
        Assert.Equal(Rgba.Black, image.Color);

        toggle.IsChecked = false;

        Assert.Equal(colors.m_OffColor, image.Color);
    }

    [Fact]
    public void A_view_takes_its_common_size_from_the_longest_text_that_shows()
    {
        CanvasText[] texts = [Text(300f, 20, "Ok"), Text(300f, 20, Long), Text(300f, 20, Long + Long)];
        texts[1].BestFit = texts[2].BestFit = true;
        texts[2].Object.SetActive(false);
        var spacer = m_View.Child<LayoutHint>();
        var resizer = m_View.Object.Author<ViewEqualTextResizerComponent>(resizer =>
        {
            (resizer.m_DefaultFontSize, resizer.m_DefaultTextSpacing) = (40, 80f);
            resizer.m_SpacingLayoutElements = [spacer];
            resizer.m_TextResizerDatas =
                [.. texts.Select(text => new TextResizerData { m_LocalizedTextComponent = Manual(text), m_FontSizeOffset = -2 })];
        });

        m_View.Repaint();
        Host.Step(3);

        Assert.InRange(resizer.FontSize, 10f, 39f);
        Assert.Equal((texts[1].UsedFontSize - 2, texts[1].UsedFontSize * 2f), (texts[0].FontSize, spacer.Width.Preferred));

        static LocalizedTextComponent Manual(CanvasText text) =>
            text.Object.Author<LocalizedTextComponent>(label => label.m_ExecutionMode = LocalizedTextComponent.ExecutionMode.Manual);
    }

    [Theory]
    [InlineData(44, 5, 1f)]
    [InlineData(33, 6, 1.1f)]
    [InlineData(12, 3, 1.1f)]
    public void A_text_box_follows_the_nearest_row_of_the_table(int size, int padding, float spacing)
    {
        var text = Text(300f, 20, Long);
        var hint = text.Object.Add<LayoutHint>();
        text.Object.Add<DesignToolTextfieldComponent>();

        text.FontSize = size;

        Assert.Equal((spacing, text.PreferredHeight + 2 * padding), (text.LineSpacing, hint.Height.Preferred));
    }

    [Fact]
    public void The_mesh_of_the_latest_language_wins_and_a_missing_one_hides_or_changes_nothing()
    {
        var (german, french, meshes) = (new TriangleMesh(), new TriangleMesh(), new LocalizedMeshReference());
        meshes.SetEntries([("de", TestContent.AddResource("De", german).Guid), ("fr", TestContent.AddResource("Fr", french).Guid)]);
        meshes.AfterLoad();
        var (follower, forStore) = (m_View.Child<MeshGraphic>(), m_View.Child<MeshGraphic>());
        follower.Object.Author<LocalizedMeshGraphicLoader>(loader => loader.m_LocalizedMeshReference = meshes);
        var store = m_View.Object.Author<PlatformLocalizedMeshComponent>(store =>
            (store.m_MeshGraphic, store.m_GooglePlayLocalizedMeshReference) = (forStore, meshes));
        var title = m_View.Child<MeshGraphic>();
        var welcome = title.Object.Author<AccountGettingStartedView>(view =>
            (view.m_LocalizedTitleMeshGraphic, view.m_LocalizedTitleMeshReference) = (title, meshes));

        Locale.Current = new("de", [new("de")]);
        welcome.Repaint();
        Locale.Current = new("fr", [new("fr")]);
        welcome.Repaint();
        m_View.Repaint();
        Host.Step(5);
        Assert.Equal((french, french, french), (follower.Mesh, forStore.Mesh, title.Mesh));

        store.m_GooglePlayLocalizedMeshReference = null;
        m_View.Repaint();
        Assert.False(forStore.Object.ActiveSelf);
    }

    [Theory]
    [InlineData(0f, 20f, true)]
    [InlineData(20f, 0f, false)]
    [InlineData(20f, 20f, false)]
    public void A_drag_is_passed_on_or_not_by_the_direction_in_which_it_begins(float x, float y, bool scrolls)
    {
        var view = m_View.Child<CanvasScrollView>();
        var inner = view.Child<CanvasImage>(100f, 1000f);
        view.Content = inner.Area;
        inner.Object.Author<PassThroughDragHandler>(handler =>
            (handler.m_ScrollRects, handler.m_AllowHorizontalPass) = ([null, view], false));
        var drags = 0;
        inner.Object.Add<ScrollRectObserver>().EndDragAction = () => drags++;
        Host.Step();

        Host.Press(s_Middle).Hold(1).DragTo(s_Middle + new Vector2(x, y), 1).DragTo(s_Middle + new Vector2(x, 80f), 3).Release();
        Host.Step();

        Assert.Equal((scrolls, 1), (inner.Area.AnchoredPosition.Y > 0f, drags));
    }

    [Theory]
    [InlineData(174, 0)]
    [InlineData(400, 1)]
    public void A_long_press_fires_once_after_three_seconds_beside_a_button(int frames, int fired)
    {
        var (button, presses, clicks) = (m_View.Child<CanvasButton>(), 0, 0);
        button.Object.Add<CanvasImage>();
        button.Clicked.Add(() => clicks++);
        button.Object.Add<ButtonLongPress>().LongPressAction = () => presses++;
        Host.Step();

        Host.Press(s_Middle).Hold(frames).Release();
        Host.Step(60);

        Assert.Equal((fired, 1), (presses, clicks));
    }

    [Theory]
    [InlineData(true, 100f, 1280f)]
    [InlineData(false, -400f, 1700f)]
    public void A_video_spans_the_screen_and_its_still_stays_until_it_plays(bool isSound, float offset, float width)
    {
        var (image, still) = (m_View.Child<CanvasImage>(at: new(0f, offset)), m_View.Child<CanvasImage>());
        image.Object.Add<VideoPlayer>().Clip = isSound ? VideoClip.Of([Texture.White, new(1, 1, [Rgba.Black])], 0.1f) : new([1, 2, 3]);
        var video = image.Object.Author<VideoComponent>(video => (video.m_VideoImage, video.m_PreviewImage) = (image, still));
        image.Object.Author<VideoResizerComponent>(resizer =>
            (resizer.m_VideoComponent, resizer.m_VideoRectTransform) = (video, image.Area));

        m_View.Repaint();
        Host.Step();
        Assert.True(still.Object.ActiveSelf);
        Host.Step(5);

        Assert.Equal((isSound, !isSound), (video.VideoPlayer!.IsPlaying, still.Object.ActiveSelf));
        Assert.Equal(width, image.Area.Size.X, 1e-2f);
        Assert.Equal(isSound ? 0 : 1, TakeErrors().Count);
    }

    [Fact]
    public void One_dot_is_lit_at_a_time_also_after_being_switched_off_and_on()
    {
        CanvasGraphic[] dots = [m_View.Child<CanvasImage>(), m_View.Child<CanvasImage>(), m_View.Child<CanvasImage>()];
        var indicator = m_View.Object.Author<ActivityIndicator>(indicator =>
            (indicator.m_Dots, indicator.m_ActivateColors) = (dots, [Rgba.White, Rgba.White, Rgba.White]));
        Host.Step(4);
        indicator.Enabled = false;
        indicator.Enabled = true;

        var lit = new List<int>();
        for (var i = 0; i < 4; i++, Host.Step(3)) lit.Add(Array.IndexOf(dots, dots.Single(dot => dot.Color == Rgba.White)));

        Assert.Equal([0, 1, 2, 0], lit);
    }

    [Fact]
    public void The_spinner_is_unseen_until_it_is_given_an_alpha_and_repeats_after_thirteen_steps()
    {
        var spinner = new SceneObject("Spinner").Add<DownloadSpinner>();
        Host.Step();
        Assert.Equal(new float[12], Alphas());

        spinner.SetAlpha(1f);
        for (var i = 0; i < 13; i++) spinner.UpdateSpinner();

        Assert.Equal([1f, 0.9417f], Alphas()[..2]);

        float[] Alphas() => [.. spinner.Object.GetAllInChildren<MeshRenderer>().Select(AlphaOf)];

        static float AlphaOf(MeshRenderer segment)
        {
            var properties = new PropertyBlock();
            segment.GetProperties(properties);
            return MathF.Round(properties.GetColor(ShaderProperty.Color).A, 4);
        }
    }

    private CanvasText Text(float width, int size, string words = "")
    {
        var text = m_View.Child<CanvasText>(width, 70f);
        (text.FontSize, text.Text) = (size, words);
        return text;
    }
}
