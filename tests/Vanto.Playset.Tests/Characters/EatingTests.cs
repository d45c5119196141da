/*
 * Checks how food that comes near a mouth is accepted, eaten and turned into crumbs. The
 * constructor, which xUnit runs anew for each case, builds one acceptor with its eater map and one
 * edible piece at the origin. Hungry then places a puppet and tells its driver that it sees that
 * food. After that a test asks GetAcceptingSocket, which also chooses the eater held by the
 * acceptor's EdiblePieceSocket, or calls Eat directly.
 */
using VantoCore.Depth;
using VantoPlayset.Eating;
using VantoPlayset.Effects.Color;
using VantoPlayset.Effects.Rain;
using VantoPlayset.Looking;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs.Behaviours;
using VantoPlayset.Sockets;

namespace Tests.Characters;

public sealed class EatingTests : ToyBoxTest
{
    private readonly EdiblePieceAcceptor m_Acceptor;
    private readonly Piece m_Food;
    private readonly LookTargetFocusMessage m_SeesFood;

    public EatingTests()
    {
        var meals = Make.Socket("meals", default, Box.Root.Transform).Object;
        m_Acceptor = meals.Author<EdiblePieceAcceptor>(it =>
        {
            (it.m_DistanceLimit, it.m_SpeedLimit) = (1f, 0.3f);
            (it.m_EaterMap, it.m_BlockerMap) = (Box.Root.Add<EaterMap>(), Box.Blockers);
            // The load carried by eaten food ends up in this socket, as the meal test checks.
            it.m_EdiblePieceSocket = meals.Author<EdiblePieceSocket>(meal => meal.m_DetachedPieceSocket = Box.Air);
        });
        m_Food = Box.Toy(default, Box.Air);
        m_Food.IsEdible = true;
        m_SeesFood = new(m_Food.Object.Add<GrabbedLookTarget>());
    }

    /// <summary>
    /// With limits of 1 and 0.3, a distance of exactly 1 is still accepted. The point (0.8, 0.8) is
    /// within 1 on each axis but about 1.13 away, so reach is a circle and not a box. A speed of
    /// 0.31 is just too much.
    /// </summary>
    [Theory]
    [InlineData(1f, 0f, 0f, true)]
    [InlineData(0.8f, 0.8f, 0f, false)]
    [InlineData(0f, 0f, 0.31f, false)]
    public void Food_is_taken_by_a_mouth_in_reach_unless_it_is_too_fast(float x, float y, float speed, bool isTaken)
    {
        Hungry(x, y);
        m_Food.Moveable!.Velocity = new(0f, speed);

        Assert.Equal(isTaken, m_Acceptor.GetAcceptingSocket(m_Food) is not null);
    }

    [Fact]
    public void A_mouth_stays_shut_before_what_is_no_food()
    {
        m_Food.IsEdible = false;
        Hungry(0f, 0f);
        // The food is edible again before the acceptor is asked, so a null can only come from what
        // the mouth decided when the message arrived.
        m_Food.IsEdible = true;

        Assert.Null(m_Acceptor.GetAcceptingSocket(m_Food));
    }

    [Theory]
    [InlineData("looks away")]
    [InlineData("is switched off")]
    [InlineData("rides on the food")]
    [InlineData("is behind a door")]
    public void The_nearest_mouth_loses_its_turn_if_it(string happening)
    {
        // Both mouths are within the reach of 1, so when the near one drops out the far one must
        // take over.
        var (near, far) = (Hungry(0.2f, 0f), Hungry(-0.7f, 0f));
        // Called for its effect on Eater; the returned socket is not needed.
        m_Acceptor.GetAcceptingSocket(m_Food);
        Assert.Same(near.Mouth, m_Acceptor.EdiblePieceSocket!.Eater);

        if (happening == "looks away") near.Driver.DispatchMessage(new LookTargetDefocusMessage());
        if (happening == "is switched off") near.Root.SetActive(false);
        if (happening == "rides on the food") near.Root.Transform.SetParent(m_Food.Socket!.Transform);
        if (happening == "is behind a door") AddDoor(0.5f);
        m_Acceptor.GetAcceptingSocket(m_Food);

        Assert.Same(far.Mouth, m_Acceptor.EdiblePieceSocket.Eater);
    }

    [Fact]
    public void A_meal_closes_the_mouth_drops_the_load_and_removes_food_that_no_inventory_knows()
    {
        var (puppet, load) = (Hungry(0f, 0f), Box.Toy(default, m_Food.Socket!));
        // Slow enough to pass the limit of 0.3, yet not zero, so the load can be seen to take over
        // the food's velocity.
        m_Food.Moveable!.Velocity = new(0.1f, 0f);

        m_Acceptor.GetAcceptingSocket(m_Food)!.Attach(m_Food);

        Assert.Equal(("eat", Box.Air, 0.1f), (puppet.State, SocketOf(load), load.Moveable!.Velocity.X));
        Assert.Empty(m_Acceptor.EaterMap!.GetEaters(new(-9f), new(9f)));
        // The food is removed by the next frame, not inside Attach.
        Host.Step();
        Assert.False(m_Food.IsAlive());
        TakeWarnings();
    }

    [Fact]
    public void Crumbs_take_the_colours_of_the_food_in_turn_and_go_back_to_their_pool()
    {
        var splats = Make.Place("splats", default, Box.Fixtures).Author<FoodSplatDriver>(it =>
        {
            (it.m_Density, it.m_Impact) = (4, 0.1f);
            (it.m_Hold, it.m_Decay) = (10, 0.5f);
        });
        var pool = Make.Place("pool", default, splats.Transform).Add<RaindropPool>();
        var drop = Make.Place("drop", default, pool.Transform);
        MeshRenderer.AddTo(drop, TriangleMesh.Quad());
        drop.Add<Raindrop>().Object.Author<MaterialColorer>();
        Box.Root.Add<SplattingEatObserver>();
        m_Food.EdibleColors = [Rgba.Black, new(1f, 0f, 0f), new(0f, 1f, 0f)];
        var mouth = Hungry(0f, 0f).Mouth;
        mouth.SplatLayer = mouth.MouthLayer;

        mouth.Eat(m_Food);
        // The pool is a child of the same transform; OfType drops the null of a child that has no
        // Raindrop.
        var crumbs = splats.Transform.Children.ToArray().Select(child => child.Object.Get<Raindrop>()).OfType<Raindrop>().ToList();
        // A density of 4 gives four crumbs for three colours, so the fourth starts again with
        // black.
        Assert.Equal([.. m_Food.EdibleColors, Rgba.Black], crumbs.Select(crumb => crumb.Colorer!.Color));

        Host.Step(9);
        Assert.Equal(0f, Vector2.Distance(new(0f, 1f), crumbs[1].Transform.XY), 1e-3f);
        Assert.Equal(1f, crumbs[1].Scale);
        Host.Step(7);
        // Sixteen frames outlast the hold of ten and the decay; the pool then has the four crumbs
        // and the drop placed by hand.
        Assert.Equal(5, pool.Transform.ChildCount);
    }

    private Puppet Hungry(float x, float y)
    {
        var puppet = new Puppet(Box.Fixtures, new(x, y));
        // The food's IsEdible must have its intended value before this, since the mouth reacts to
        // the message.
        puppet.Driver.DispatchMessage(m_SeesFood);
        return puppet;
    }

    private void AddDoor(float x)
    {
        var door = Make.Place("door", new(x, 0f), Box.Fixtures);
        door.Add<Layer>();
        door.Add<BoxShape>();
        door.Add<SocketBlocker>();
    }
}
