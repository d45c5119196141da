/*
 * Checks geometry helpers on small scenes with known sizes: cutting segments, measuring and
 * matching bounds, and copying mesh data. The last test slides an object through a camera's view
 * and follows the switching of its behaviours. Square supplies a unit square at a given x, so
 * expected edges lie half a unit times the scale from its place.
 */
using VantoMesh;
using VantoPlayset.Core;
using VantoPlayset.Utils;
using VantoPlayset.Utils.Mesh;
using VantoPlayset.Utils.Renderer;

namespace Tests;

public sealed class BoundsAndVisibilityTests : GameTest
{
    /// <summary>
    /// The line from (-1, 2) to (2, -1) enters the unit box at (0, 1) and leaves it at (1, 0). The
    /// last one misses although its extent overlaps the box: at x = 0 it is already above 2. A miss
    /// leaves both ends as they were.
    /// </summary>
    [Theory]
    [InlineData(-1f, 0.5f, 2f, 0.5f, true, 0f, 0.5f, 1f, 0.5f)]
    [InlineData(-1f, 2f, 2f, -1f, true, 0f, 1f, 1f, 0f)]
    [InlineData(0.2f, 0.3f, 1f, 0.6f, true, 0.2f, 0.3f, 1f, 0.6f)]
    [InlineData(-1f, 2f, 2f, 2f, false, -1f, 2f, 2f, 2f)]
    [InlineData(-1f, 0.5f, 0.5f, 3f, false, -1f, 0.5f, 0.5f, 3f)]
    public void A_segment_is_cut_to_a_box_or_left_alone(float x0, float y0, float x1, float y1, bool meets, params float[] ends)
    {
        var (start, end) = (new Vector2(x0, y0), new Vector2(x1, y1));

        Assert.Equal(meets, Box3.FromMinMax(default, Vector3.One).ClipLine2D(ref start, ref end));
        Assert.Equal((new(ends[0], ends[1]), new(ends[2], ends[3])), (start, end));
    }

    /// <summary>
    /// The doubled square at 2 covers 1 to 3 and the renderer without a mesh counts as a point at
    /// -3, so the root at 10 spans 7 to 13. The inactive square at 50 is left out.
    /// </summary>
    [Fact]
    public void Bounds_count_active_renderers_and_an_empty_one_as_its_place()
    {
        var root = Make.Place("root", new(10f, 0f));
        Assert.Equal(new(new(10f, 0f, 0f), default), root.CalculateRendererBounds<MeshRenderer>());

        Square(root, 2f).Transform.LocalScale = new(2f, 2f, 1f);
        MeshRenderer.AddTo(Make.Place("empty", new(-3f, 0f), root.Transform), null);
        Square(root, 50f).Object.SetActive(false);

        Assert.Equal(Box3.FromMinMax(new(7f, -1f, 0f), new(13f, 1f, 0f)), root.Add<RendererBoundsConsole>().CalculateBounds());
        Assert.Equal(Box3.FromMinMax(new(-3f, -1f, 0f), new(3f, 1f, 0f)), root.CalculateLocalMeshBounds2D());
        Assert.Equal(4f, root.GetInChildren<MeshHolder>()!.Area());
    }

    /// <summary>
    /// The frames together reach 3 wide and 4 high. With the clip's offset and scale that is 10 + 1
    /// + 2 * 3 = 17 and 1 + 4 = 5. The lower corner is the root's own place, since the clip itself
    /// starts at (11, 1).
    /// </summary>
    [Fact]
    public void Full_bounds_reach_from_a_multiplexer_over_every_frame_of_its_hidden_animators()
    {
        var root = Make.Place("root", new(10f, 0f));
        var clip = new SceneObject("Clip", root.Transform);
        clip.Transform.SetLocalPose(new(1f, 1f, 0f), Quaternion.Identity, new(2f, 1f, 1f));
        clip.SetActive(false);
        clip.Add<MeshAnimationSource>().Animation = new()
        {
            Frames = [Showing(new(0f, 0f, 3f, 1f)), new() { Meshes = [null] }, Showing(new(0f, 0f, 1f, 4f))],
            Layers = new MeshAnimationLayer[1],
        };
        clip.Add<MeshAnimator>();

        var bounds = root.Author<MeshAnimatorMultiplexer>().CalcFullBounds();

        Assert.Equal((new(10f, 0f), new(17f, 5f)), (bounds.Min.XY(), bounds.Max.XY()));

        static MeshAnimationFrame Showing(Rect shape) => new() { Meshes = [TriangleMesh.Quad(shape, Rgba32.White)] };
    }

    /// <summary>
    /// The target's square sits 5 away from the target's origin, so the target has to be placed
    /// beside the source for the two squares to coincide. The corners are compared in the scene,
    /// after turn and scale.
    /// </summary>
    [Fact]
    public void An_object_is_matched_to_a_turned_one_corner_for_corner()
    {
        var (source, target) = (Make.Place("source", new(4f, 1f)), Make.Place("target"));
        source.AddDefaultRenderer();
        source.Transform.SetLocalPose(source.Transform.LocalPosition, Turns.AboutZ(30f), new(3f, 2f, 1f));
        var cover = Square(target, 5f).Transform;

        target.Transform.MatchBounds(source.Transform);

        foreach (var corner in new Vector3[] { new(0.5f, 0.5f, 0f), new(-0.5f, 0.5f, 0f) })
            Assert.Equal(0f, Vector3.Distance(source.Transform.PointToScene(corner), cover.PointToScene(corner)), 1e-4f);
    }

    /// <summary>
    /// Moving the second vertex out to x = 4 makes the area 4 * 1 / 2 = 2. The mesh has no normals
    /// or texture coordinates, so these stay null, while the channels it does have start out empty
    /// in the new buffer.
    /// </summary>
    [Fact]
    public void A_buffer_has_only_the_channels_of_its_mesh_and_builds_it_again()
    {
        var mesh = new TriangleMesh([default, Vector3.UnitX, Vector3.UnitY], [0, 1, 2], [new(1, 2, 3), new(4, 5, 6), new(7, 8, 9)]);
        var data = new MeshData(mesh);
        data.Vertices[1] *= 4f;

        var (empty, copy) = (new MeshData(8, data), data.CreateMesh("copy"));

        Assert.True(empty is { Vertices: [], Colors: [], Normals: null, UV0: null });
        Assert.Equal(mesh.Colors, copy.Colors);
        Assert.Equal((2f, 4f), (copy.Area(), copy.Bounds.Size.X));
    }

    /// <summary>
    /// The squares lie 30 and 25 to the right of the root. At -37 the first stands at -7 and is
    /// seen; at -18 it has left at 12 while the other is still in view at 7; at 0 both are gone.
    /// That makes two changes in all, as the handover between them counts for nothing.
    /// </summary>
    [Fact]
    public void Work_is_switched_on_as_the_first_renderer_comes_into_view_and_off_as_the_last_leaves()
    {
        Make.Place("camera").Author<Camera>().Transform.LocalZ = -10f;
        var root = SceneObject.Asleep("animal");
        root.Transform.LocalXY = new(-100f, 0f);
        var (head, work, changes) = (Square(root, 30f).Object, root.Add<Moveable>(), 0);
        Square(root, 25f);
        head.Add<VisibilityObserver>();
        // A second observer on the same object must not survive the connecting, which leaves a
        // single one.
        head.Add<VisibilityObserver>();
        var observer = root.Add<CompoundVisibilityObserver>();
        observer.CreateAndConnectObservers();
        observer.OnVisibilityChange += _ => changes++;
        // The empty entry in the list has to be passed over for the behaviour after it to be
        // switched.
        root.Add<DisableInvisibleBehaviours>().m_Behaviours = [null, work];
        World.Add("", root);

        Assert.Single(head.GetAll<VisibilityObserver>());
        foreach (var (x, isSeen, count) in new[] { (-100f, false, 0), (-37f, true, 1), (-28f, true, 1), (-18f, true, 1), (0f, false, 2) })
        {
            root.Transform.LocalXY = new(x, 0f);
            Host.Step();
            Assert.Equal((isSeen, count), (work.Enabled, changes));
        }
    }

    private static MeshRenderer Square(SceneObject parent, float x) =>
        Make.Place("square", new(x, 0f), parent.Transform).AddDefaultRenderer();
}
