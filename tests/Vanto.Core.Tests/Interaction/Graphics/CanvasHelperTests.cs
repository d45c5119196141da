/*
 * Checks four helpers one at a time: a resizer that fits a root rectangle to the safe area, its
 * error without a canvas, a spacing animation and a list pool. The first and third build children
 * on the shared 640 by 360 canvas and advance the host before they look at the result.
 */
using VantoUI;

namespace Tests.Graphics;

public sealed class CanvasHelperTests : GameTest
{
    private readonly Canvas m_Canvas = TestCanvas.Overlay(new(640f, 360f));

    [Fact]
    public void The_root_follows_the_safe_area_until_it_is_reset()
    {
        var root = m_Canvas.Child<CanvasRect>().Stretch();
        var resizer = root.Object.Author<SafeAreaCanvasResizer>(resizer => resizer.m_RootRectTransform = root);
        Host.Step();

        Host.Resize(1280, 720, safeArea: new(160f, 90f, 960f, 630f));
        // The safe area ends at 90 + 630 = 720, the full window height, so with y counted from the
        // opposite edge the rectangle starts at 0.
        Assert.Equal(new(160f, 0f, 960f, 630f), m_Canvas.GetScreenRect(root));

        resizer.ResetRootToNotUseSafeArea();
        Host.Resize(1280, 720, safeArea: new(10f, 10f, 500f, 500f));
        Assert.Equal(new(0f, 0f, 1280f, 720f), m_Canvas.GetScreenRect(root));
    }

    [Fact]
    public void A_resizer_without_a_canvas_says_so_and_leaves_the_root_alone()
    {
        var root = new SceneObject("Root").Add<CanvasRect>();
        root.Object.Author<SafeAreaCanvasResizer>(resizer => resizer.m_RootRectTransform = root);

        Host.Step();

        Assert.Equal(["Failed to find Canvas that was attached or attached to the parent."], TakeErrors());
        Assert.Equal(new(0.5f), root.AnchorMin);
    }

    [Fact]
    public void The_spacing_bounces_for_a_second_after_every_six()
    {
        var row = m_Canvas.Child<StackLayout>();
        row.Spacing = 4f;
        // The curve is 1 from start to end, so the spacing jumps from 4 to 14 and holds there. The
        // 360 and 60 steps below are six seconds and one second at 60 steps a second.
        row.Object.Author<LayoutGroupAnimationBehaviour>(bounce => bounce.m_AnimationCurve = KeyCurve.Line(0f, 1f, 1f, 1f));

        Assert.InRange(Host.StepUntil(() => row.Spacing == 14f), 360, 362);
        Assert.InRange(Host.StepUntil(() => row.Spacing == 4f), 60, 61);
        Assert.InRange(Host.StepUntil(() => row.Spacing == 14f), 360, 362);
    }

    [Fact]
    public void A_list_that_is_put_back_twice_in_a_row_comes_out_once_and_empty()
    {
        var list = ListPool<Guid>.Get();
        list.Add(default);

        ListPool<Guid>.Put(list);
        ListPool<Guid>.Put(list);

        // If the second Put had stored the list again, the last Get would hand it out while it is
        // still in use here.
        Assert.Same(list, ListPool<Guid>.Get());
        Assert.Empty(list);
        Assert.NotSame(list, ListPool<Guid>.Get());
    }
}
