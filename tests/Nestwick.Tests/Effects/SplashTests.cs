/*
 * Checks splashes of paint, a garden sprinkler and the mesh of a flag. The constructor builds what
 * the splash tests share: a layer inside another layer, and a pool with a raindrop below it. The
 * paint test drives its drops by hand through UpdateDriver, while the sprinkler hands its drops to
 * a rain layer, whose UpdateLayer then moves them until they hit the ground.
 */
using Nestwick.Paint;
using Nestwick.Spots;
using Nestwick.Spots.Flag;
using Nestwick.Sprinkler;
using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Effects.Rain;

namespace Tests.Effects;

public sealed class SplashTests : GameTest
{
    private readonly Layer m_Layer;
    private readonly RaindropPool m_Pool;

    public SplashTests()
    {
        // The splash layer gets a parent layer so that a test can insert a sibling before it and
        // thereby move it in depth.
        m_Layer = new SceneObject("splats", new SceneObject("room").Add<Layer>().Transform).Add<Layer>();
        m_Pool = new SceneObject("pool").Add<RaindropPool>();
        new SceneObject("drop", m_Pool.Transform).Author<Raindrop>();
        Host.Step();
    }

    /// <summary>
    /// Searches the world afresh at each use. Drops that have gone back to the pool are inactive
    /// and do not count.
    /// </summary>
    private static List<Raindrop> Flying => [.. World.FindAll<Raindrop>().Where(drop => drop.Object.ActiveInHierarchy)];

    [Fact]
    public void Paint_flies_all_round_keeps_to_the_depth_of_its_layer_and_shrinks_away_after_a_while()
    {
        var paint = new SceneObject("paint").Author<PaintSplashDriver>(it =>
        {
            (it.m_Pool, it.m_Density, it.m_Impact) = (m_Pool, 4, 1f);
            (it.m_Directionality, it.m_Hold, it.m_Decay) = (0.5f, 10, 0.1f);
        });

        paint.CreateBurst(m_Layer, new(5f, 0f), new(0f, 4f));
        // Comes after the burst on purpose: the drops are already flying when their layer's depth
        // may change, and they have to follow it.
        m_Layer.Parent!.Insert(0, new SceneObject("newcomer").Add<Layer>());

        // The four drops lie one unit around (5, 2), which is the start (5, 0) moved by half of
        // (0, 4). Sorting makes the check independent of the order in which drops are found.
        var places = Flying.Select(drop => Vector2.Round(drop.Moveable.Position)).OrderBy(place => place.X).ThenBy(place => place.Y);
        Assert.Equal([new(4f, 2f), new(5f, 1f), new(5f, 3f), new(6f, 2f)], places);
        Assert.All(Flying, drop => Assert.Equal(m_Layer.Transform.Position.Z, drop.Transform.Position.Z));
        // Nine updates stay within the hold of 10, so the scale is still whole. The 44 after that
        // cover the rest of the hold and the shrinking.
        for (var i = 0; i < 9; i++) paint.UpdateDriver();
        Assert.All(Flying, drop => Assert.Equal(1f, drop.Scale));
        for (var i = 0; i < 44; i++) paint.UpdateDriver();
        Assert.Empty(Flying);
    }

    [Theory]
    [InlineData(false, 1f)]
    [InlineData(true, -1f)]
    public void A_sprinkler_sprays_at_its_pace_to_its_side_and_leaves_the_drops_to_the_rain(bool mirrored, float side)
    {
        // An interval of 1/16 is four steps of 1/64. Both are exact in binary, so no rounding
        // shifts a burst: two drops come on the fifth call and two more on the ninth.
        FrameClock.FixedStep = 1f / 64f;
        var ground = new SceneObject("ground").Author<GardenRainLayer>(it => it.m_Gravity = 0.3f);
        var nozzle = new SceneObject("nozzle").Add<Moveable>();
        var spray = nozzle.Object.Author<SprinklerSplash>(it =>
        {
            (it.m_Pool, it.m_Destination) = (m_Pool, ground);
            (it.m_Interval, it.m_Density, it.m_MirrorDirection) = (1f / 16f, 2, mirrored);
            (it.m_Impact, it.m_Directionality) = (1f, 0.5f);
        });

        var counts = Enumerable.Range(0, 9).Select(_ =>
        {
            spray.CreateBurst(nozzle, Rgba.White, m_Layer);
            return ground.Drops.Count;
        });

        Assert.Equal([0, 0, 0, 0, 2, 2, 2, 2, 4], counts.ToList());
        Host.Step(5);
        Assert.All(ground.Drops, drop => Assert.Equal(new(side, 0.5f), drop.Moveable.Position));

        var impacts = new List<Vector2>();
        ground.OnImpact += impacts.Add;
        // Gravity is taken off the speed before each move. From 0.5 with a rise of 0.5, the
        // heights are 0.7, 0.6, 0.2 and -0.5, so the drops land on the fourth update, at x = 1 + 4
        // = 5 to their side.
        for (var i = 0; i < 4; i++) ground.UpdateLayer();
        Assert.Equal(4, impacts.Count);
        Assert.True(Vector2.Distance(new(5f * side, -0.5f), impacts[0]) < 1e-4f, $"{impacts[0]}");
        Assert.Empty(Flying);
    }

    [Fact]
    public void A_flag_is_a_strip_that_narrows_step_by_step()
    {
        var flag = new SceneObject("flag").Author<FlagMeshGenerator>(it =>
        {
            (it.Width, it.m_SamplingRate) = (2f, 4);
            (it.StartHeight, it.EndHeight) = (1f, 0.5f);
        });

        var mesh = flag.Get<MeshHolder>()!.Mesh!;
        // Four samples give four separate quads, each of 4 corners and 6 indices.
        Assert.Equal((16, 24), (mesh.VertexCount, mesh.Indices.Length));
        // The second quad starts a quarter of the way along, at x = 0.5, with height 1 - 0.5 / 4 =
        // 0.875, half of it on either side. It keeps that height up to x = 1, which makes the
        // steps.
        Assert.Equal([new(0.5f, -0.4375f, 0f), new(0.5f, 0.4375f, 0f), new(1f, 0.4375f, 0f)], mesh.Positions[4..7].ToArray());
    }
}
