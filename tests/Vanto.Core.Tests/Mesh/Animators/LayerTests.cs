/*
 * Checks how an animator creates, reuses and drops the child objects that show its layers, and
 * what it shows and measures through them. Layers are matched to children by name, and dropped
 * children vanish only with the next step, so most tests step the host before they count what is
 * left.
 */
using VantoMesh;

namespace Tests.Animators;

public sealed class LayerTests : AnimatorTest
{
    [Fact]
    public void Children_that_fit_by_name_are_kept_and_the_later_of_two_wins()
    {
        var item = new SceneObject("Animator");
        // For three layers, L0005 is out of range, and L1, the small l and the trailing space are
        // no exact match, so these go.
        var given = ((string[])["L0000", "L0002", "L0002", "L0005", "L1", "l0001", "L0001 "])
            .Select(name => new SceneObject(name, item.Transform).Add<MeshAnimatorLayer>()).ToList();
        // Without a layer component this child is none of the animator's business and stays.
        _ = new SceneObject("Extra", item.Transform);

        var animator = Animator(Book(layers: 3), on: item);
        Host.Step();

        Assert.Equal(["L0000", "L0002", "Extra", "L0001"], item.Transform.Children.ToArray().Select(child => child.Object.Name));
        // The missing L0001 is made new and comes last among the children, though it is second
        // among the layers.
        Assert.Equal([given[0], item.Transform.GetChild(3).Object.Get<MeshAnimatorLayer>(), given[2]], animator.Layers);
    }

    [Fact]
    public void Two_changes_of_animation_in_one_frame_leave_all_layers_standing()
    {
        var animator = Animator(Book(layers: 2));

        // The second layer is dropped here and wanted again before the frame is over. Taking back
        // the object that is about to vanish would leave a dead layer.
        animator.Get<MeshAnimationSource>()?.Animation = Book(layers: 1);
        animator.Get<MeshAnimationSource>()?.Animation = Book(layers: 2);
        Host.Step();

        Assert.Equal([true, true], animator.Layers?.Select(layer => layer.IsAlive()));
        Assert.Equal(2, animator.Transform.ChildCount);
    }

    [Fact]
    public void A_locked_animator_shows_a_new_animation_on_its_old_layers()
    {
        var animator = Animator(Book(layers: 2));
        animator.Jump(9);
        animator.Locked = true;
        var shorter = Book(4);

        animator.Get<MeshAnimationSource>()?.Animation = shorter;

        // Frame 9 does not exist in the shorter animation, so its last frame, 3, is shown. The old
        // second layer stays but has its mesh taken away.
        Assert.Equal([shorter.GetMesh(3, 0), null], animator.Object.GetAllInChildren<MeshHolder>().Select(holder => holder.Mesh));
    }

    [Fact]
    public void The_bounds_reach_around_all_layers_and_an_empty_one_counts_as_its_place()
    {
        var animator = Animator(Book(layers: 3));
        animator.Transform.Position = new(10f, 20f, 3f);
        animator.Animation?.GetFrame(1)?.Meshes?[0] = null;
        animator.Layers?[0]?.Transform.LocalXY = new(-1f, -2f);

        animator.Jump(1);

        // Layers 1 and 2 of frame 1 cover x from 11 to 13 and y from 20 to 22. The empty layer
        // adds its place, (9, 18), which makes 9 to 13 by 18 to 22: centre (11, 20), size 4 by 4.
        Assert.Equal(new Box3(new(11f, 20f, 3f), new(4f, 4f, 0f)), animator.Bounds);
        Assert.Equal(default, Animator(null).Bounds);
    }

    /// <summary>
    /// The object lies under a canvas, so Auto picks the canvas layer. Default keeps the plain
    /// layer and gets no canvas, although one is asked for.
    /// </summary>
    [Theory]
    [InlineData(MeshAnimatorRenderMode.Auto, true, "MeshAnimatorCanvasLayer Canvas CanvasHitTester")]
    [InlineData(MeshAnimatorRenderMode.Auto, false, "MeshAnimatorCanvasLayer Canvas")]
    [InlineData(MeshAnimatorRenderMode.Default, true, "MeshAnimatorLayer")]
    public void Canvas_layers_get_a_canvas_of_their_own_while_that_is_asked_for(MeshAnimatorRenderMode mode, bool touch, string parts)
    {
        var item = TestCanvas.Overlay().Child<CanvasRect>().Object;
        var animator = Animator(Book(), a => (a.m_RenderMode, a.m_RaycastTarget, a.m_EnableCanvasOptimization) = (mode, touch, true), item);
        Assert.Equal(parts, Parts());

        animator.m_EnableCanvasOptimization = false;
        animator.Pull(force: true);
        Host.Step();

        // Without the option only the layer, the first word, may remain.
        Assert.Equal(parts.Split(' ')[0], Parts());

        string Parts() => string.Join(' ', item.GetAllInChildren<AbstractMeshAnimatorLayer>()
            .Concat(item.GetAll<Component>().Where(part => part is Canvas or CanvasHitTester)).Select(part => part.GetType().Name));
    }
}
