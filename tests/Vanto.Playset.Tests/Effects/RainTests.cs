/*
 * Follows raindrops from a cloud to the ground and back to their pool. The emitter takes drops
 * from the pool and hands them to the RainLayer, which moves them, reports impacts and turns a
 * drop into splashes that come from the pool as well. The constructor wires these three together,
 * and the tests then call the update methods themselves, so falls and splashes can be counted in
 * updates.
 */
using VantoPlayset.Effects.Color;
using VantoPlayset.Effects.Rain;

namespace Tests.Effects;

public sealed class RainTests : GameTest
{
    private readonly RaindropPool m_Pool;
    private readonly RainLayer m_Ground;
    private readonly RaindropEmitter m_Cloud;

    public RainTests()
    {
        m_Pool = Make.Place("pool").Add<RaindropPool>();
        // The pool starts with this one child, which carries a colorer so that splashes can show
        // the drop's colour.
        var drop = Make.Place("drop", default, m_Pool.Transform);
        drop.Author<MaterialColorer>();
        drop.Author<Raindrop>();
        m_Ground = Make.Place("ground", new(1f, -2f)).Author<RainLayer>(it =>
        {
            (it.m_Gravity, it.m_SplashImpact) = (0.01f, 0.5f);
            (it.m_SplashDensity, it.m_SplashDecay) = (3, 0.1f);
        });
        m_Cloud = Make.Place("cloud", new(3f, 0f)).Author<RaindropEmitter>(it =>
        {
            (it.m_Source, it.m_Destination) = (m_Pool, m_Ground);
            (it.m_Interval, it.Color) = (0.1f, Rgba.Black);
        });
        Host.Step();
    }

    [Fact]
    public void A_drop_falls_bursts_once_on_the_ground_and_its_splashes_shrink_back_into_the_pool()
    {
        var impacts = new List<Vector2>();
        m_Ground.OnImpact += impacts.Add;

        m_Cloud.EmitRaindrop();
        while (m_Ground.Drops.Count > 0) m_Ground.UpdateDrops();

        // The impact has the drop's x and the ground's y, not the spot below the ground that the
        // last step may have reached.
        Assert.Equal([new(3f, -2f)], impacts);
        Assert.Equal(3, m_Ground.Splashes.Count);
        // A fall of 2 at a gravity of 0.01 ends at a speed near 0.2; the splash impact of 0.5
        // halves that to about 0.1, above the bound.
        Assert.All(m_Ground.Splashes, splash => Assert.True(splash.Moveable.Velocity.Y > 0.08f && splash.Colorer!.Color == Rgba.Black));
        // The splashes outlast 42 updates and vanish together at the next, leaving the ground
        // without children and four in the pool.
        for (var i = 0; i < 42; i++) m_Ground.UpdateSplashes();
        Assert.Equal(3, m_Ground.Splashes.Count);
        m_Ground.UpdateSplashes();
        Assert.Equal((0, 4), (m_Ground.Transform.ChildCount, m_Pool.Transform.ChildCount));
    }

    [Fact]
    public void A_drop_of_no_pool_makes_no_splashes_but_is_still_heard_of()
    {
        var impacts = 0;
        m_Ground.OnImpact += _ => impacts++;

        // Placed below the ground, at -3 against -2, so the first update already counts as an
        // impact.
        m_Ground.Add(Make.Place("stray", new(0f, -3f)).Author<Raindrop>());
        m_Ground.UpdateLayer();

        Assert.Equal((1, 0), (impacts, m_Ground.Splashes.Count));
    }

    [Fact]
    public void Steady_rain_allocates_nothing_once_its_pool_has_grown()
    {
        // The first run lets the pool and lists grow; only the second is measured.
        Rain();

        Assert.Equal(0, AllocatedBy(Rain));
        Assert.InRange(m_Ground.Drops.Count, 3, 4);

        void Rain()
        {
            for (var i = 0; i < 300; i++)
            {
                m_Cloud.UpdateEmitter();
                m_Ground.UpdateLayer();
            }
        }
    }
}
