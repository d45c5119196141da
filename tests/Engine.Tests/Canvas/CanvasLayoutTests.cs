/*
 * Checks how stack layouts share out space, how a fitted parent follows its content and how little
 * an idle canvas works. The tests hang layouts under one overlay canvas, give them members through
 * `Member`, and read sizes after `Host.Step()` has run the layout. `RebuildNow` is the way to get
 * sizes without a step.
 */
namespace Engine.Tests;

public sealed class CanvasLayoutTests : GameTest
{
    private readonly Canvas m_Canvas = TestCanvas.Overlay();

    /// <summary>
    /// Padding takes 20 and spacing 10. At 430 that leaves 400 for preferred widths of 100 and 200;
    /// the spare 100 goes to the weighted member, or without weight is split around the centred row
    /// (10 + 50 = 60). At 230 the 200 left cover the least, 60 and 40, and half of what each still
    /// lacks: 80 and 120. At 110 the members keep their least and overflow evenly, so the left edge
    /// is 10 - 10 = 0.
    /// </summary>
    [Theory]
    [InlineData(330f, 0f, 100f, 200f, 10f)]
    [InlineData(430f, 0f, 100f, 200f, 60f)]
    [InlineData(430f, 1f, 100f, 300f, 10f)]
    [InlineData(230f, 1f, 80f, 120f, 10f)]
    [InlineData(110f, 0f, 60f, 40f, 0f)]
    public void A_row_grants_the_least_then_the_preferred_then_shares_the_rest(
        float width, float weight, float first, float second, float left)
    {
        var row = m_Canvas.Child<StackLayout>(width);
        (row.Padding, row.Spacing) = (new(10f), 10f);
        var (a, b) = (Member(row, new(60f, 100f)), Member(row, new(40f, 200f, weight)));
        // An inactive member and one that stays out must take neither width nor spacing; with a
        // least width of 500 either would upset the sums.
        Member(row, new(500f)).Object.SetActive(false);
        Member(row, new(500f)).StaysOut = true;

        Host.Step();

        Assert.Equal((first, second), (a.Area.Size.X, b.Area.Size.X));
        Assert.Equal((left, left + first + 10f), (a.Area.OffsetMin.X, b.Area.OffsetMin.X));
    }

    [Fact]
    public void A_fitted_column_follows_a_change_deep_inside_it_at_the_next_frame()
    {
        var column = m_Canvas.Child<StackLayout>();
        (column.Direction, column.Alignment, column.Spacing) = (LayoutAxis.Vertical, CanvasAlignment.UpperRight, 5f);
        column.Object.Add<ContentFitter>();
        var top = Member(column, new(Preferred: 50f));
        var row = column.Child<StackLayout>();
        Member(row, new(Preferred: 80f));
        Host.Step();

        // The padding widens the row to 80 + 20 = 100, and the column must follow: 100 wide, 20 +
        // 5 + 20 = 45 high. The upper member, 50 by 20, then has its centre at 50 - 25 = 25 and
        // 22.5 - 10 = 12.5.
        row.Padding = new(10f, 0f);
        Host.Step();

        Assert.Equal(new(100f, 45f), column.Area.Size);
        Assert.Equal(new(25f, 12.5f), top.Transform.LocalXY);
    }

    [Fact]
    public void A_view_that_is_not_shown_yet_can_be_laid_out_and_measured_at_once()
    {
        var row = m_Canvas.Child<StackLayout>(500f);
        row.Object.SetActive(false);
        var button = row.Child<StackLayout>();
        Member(button, new(Preferred: 100f));
        button.Padding = new(21f, 0f);

        CanvasLayout.RebuildNow(row.Transform);

        Assert.Equal(142f, button.Area.Size.X);
    }

    [Fact]
    public void A_resting_canvas_allocates_nothing_and_populates_nothing_again()
    {
        var row = m_Canvas.Child<StackLayout>(500f);
        var (text, effect) = (row.Child<CanvasText>(), row.Child<CanvasImage>().Object.Add<CountingEffect>());
        (text.Text, text.BestFit) = ("Hello", true);
        // The finger stays down during the measurement, so a resting press must not allocate
        // either. These steps also do the first build beforehand.
        Host.Press(Display.Size / 2f).Hold(3);
        var size = text.UsedFontSize;

        Assert.Equal(0, AllocatedBy(() =>
        {
            // Writing equal text must not mark the graphic as changed, or the effect would run a
            // second time.
            text.Text = "Hello";
            Host.Step(10);
            size = text.UsedFontSize;
        }));
        Assert.Equal(1, effect.Runs);
    }

    private static LayoutHint Member(Component group, LayoutWish width)
    {
        var hint = group.Child<LayoutHint>();
        (hint.Width, hint.Height) = (width, new(Preferred: 20f));
        return hint;
    }

    private sealed class CountingEffect : MeshEffect
    {
        public int Runs { get; private set; }

        public override void ModifyMesh(VertexStream stream) => Runs++;
    }
}
