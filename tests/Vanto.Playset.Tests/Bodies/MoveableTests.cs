/*
 * Checks how bodies pass movement, speed and a new parent on to the bodies below them, and how
 * signal steps and anchors place a body. Listened makes a body that writes what it hears into the
 * shared log m_Heard, so one comparison covers the order, the amounts and the events that must not
 * occur.
 */
using VantoPlaykit;
using VantoPlayset.Core;
using VantoPlayset.Spots;
using VantoSignalFlow;

namespace Tests.Bodies;

public sealed class MoveableTests : GameTest
{
    private readonly List<string> m_Heard = [];

    /// <summary>
    /// Under a scale of 2 a local move of 1 is heard as 2, while velocity is set in scene units and
    /// halves locally. The tiny move and the repeated velocity go unheard. Disabling b also
    /// silences c, which hangs below it with a plain object in between.
    /// </summary>
    [Fact]
    public void Descendants_hear_a_move_depth_first_in_scene_units_until_they_are_disabled()
    {
        var scaled = Make.Place("scaled");
        scaled.Transform.LocalScale = new(2f);
        var a = Listened("a", scaled.Transform);
        var b = Listened("b", a.Transform);
        Listened("c", Make.Place("between", default, b.Transform).Transform);
        Listened("d", a.Transform);

        a.Move(new(1f, 0f));
        a.Move(new(1e-6f, 0f));
        b.Enabled = false;
        a.Velocity = new(4f, 0f);
        a.Velocity = a.Velocity;

        Assert.Equal(["a moved 2", "b moved 2", "c moved 2", "d moved 2", "a pushed 4", "d pushed 4"], m_Heard);
        Assert.Equal(new Vector2(2f, 0f), a.LocalVelocity);
    }

    /// <summary>
    /// Setting the same parent twice is told once, and b names a as the body that was rehung.
    /// </summary>
    [Fact]
    public void A_new_parent_is_told_to_the_whole_body_once_and_its_moves_are_shared()
    {
        var carrier = Make.Body("carrier");
        var a = Listened("a", null);
        Listened("b", a.Transform);

        a.SetParent(carrier.Transform);
        a.SetParent(carrier.Transform);
        carrier.Position = new(3f, 0f);

        Assert.Equal(["a rehung by a", "b rehung by a", "a moved 3", "b moved 3"], m_Heard);
    }

    /// <summary>
    /// One update adds the whole velocity: 1 - 0.5 = 0.5, whereas 1 - 3 would pass the floor and
    /// stops at 0.
    /// </summary>
    [Theory]
    [InlineData(-3f, 0f, true)]
    [InlineData(-0.5f, 0.5f, false)]
    public void A_chain_of_signals_stops_a_fall_at_the_floor(float speed, float height, bool landed)
    {
        var body = Make.Body("body");
        (body.Position, body.Velocity) = (new(0f, 1f), new(0f, speed));
        var chain = Make.Place("chain");
        var driver = chain.Add<SignalingSpotDriver>();
        var floorer = chain.Author<MoveableFloorer>(step => (step.m_SignalProvider, step.m_MoveableProvider) = (driver, body));
        // This step has no body, yet it must hand the signal on, as the updater after it listens
        // to nothing else.
        var bodiless = chain.Author<MoveableVelocityScaler>(step => step.m_SignalProvider = floorer);
        chain.Author<MoveablePositionUpdater>(step => (step.m_SignalProvider, step.m_MoveableProvider) = (bodiless, body));

        driver.UpdateDriver();

        Assert.Equal((height, landed), (body.Position.Y, ((IBoolProvider)floorer).Value));
    }

    /// <summary>
    /// The piece ends up half a unit above the point because its foot lies that far below its
    /// middle. It has no anchor of the second type, so that call leaves it in place.
    /// </summary>
    [Fact]
    public void Aligning_puts_the_anchor_on_the_point_and_a_missing_anchor_moves_nothing()
    {
        var piece = Make.Piece("piece");

        AlignableUtil.Align(piece, typeof(FootAnchor), new(3f, 1f));
        AlignableUtil.Align(piece, typeof(ButtAnchor), new(9f, 9f));

        Assert.Equal(new Vector2(3f, 1.5f), piece.Transform.XY);
    }

    /// <summary>
    /// Logs the x part of a change, with the name of the body that hears it, in the order of the
    /// calls.
    /// </summary>
    private Moveable Listened(string name, Transform? parent)
    {
        var body = Make.Body(name, parent);
        body.OnDidMove += (_, delta) => m_Heard.Add($"{name} moved {delta.X}");
        body.OnDidAccelerate += (_, delta) => m_Heard.Add($"{name} pushed {delta.X}");
        body.OnDidMoveInHierarchy += (_, root) => m_Heard.Add($"{name} rehung by {root.Object.Name}");
        return body;
    }
}
