using Nestwick.Holding;
using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Spots.Air;

namespace Tests;

public sealed class HoldingTests : GameTest
{
    private readonly Socket m_Hand;

    public HoldingTests()
    {
        m_Hand = new SceneObject("hand", new SceneObject("scene").Transform).Add<Socket>();
        m_Hand.Object.Add<PruneNonHoldable>();
    }

    [Fact]
    public void What_may_not_be_held_is_thrown_out_of_a_stack_into_the_last_spot_called_air()
    {
        Socket[] spots = [Air("ground"), Air("air"), Air("Air"), Air("water")];
        var (cup, bear, hat) = (Toy(isHoldable: true), Toy(isHoldable: false), Toy(isHoldable: true));
        cup.Socket!.Attach(bear);
        bear.Socket!.Attach(hat);

        m_Hand.Attach(cup);

        Assert.Equal((m_Hand, spots[2], bear.Socket), (cup.Socketable!.Socket, bear.Socketable!.Socket, hat.Socketable!.Socket));
    }

    [Fact]
    public void A_stack_refuses_what_may_not_be_held_only_while_it_is_in_a_hand()
    {
        var snapping = new SceneObject("acceptors").Add<SnappingPieceAcceptor>();
        snapping.Object.Add<HoldingValidation>();
        var (plate, cup, bear) = (Toy(isHoldable: true), Toy(isHoldable: true), Toy(isHoldable: false));
        Socket[] stack = [m_Hand, plate.Socket!, cup.Socket!];
        m_Hand.Attach(plate);
        plate.Socket!.Attach(cup);
        Assert.DoesNotContain(stack, socket => snapping.IsValidSocket(socket, bear));
        Assert.True(snapping.IsValidSocket(cup.Socket!, Toy(isHoldable: true)));

        m_Hand.Detach(plate);

        Assert.Equal([false, true, true], stack.Select(socket => snapping.IsValidSocket(socket, bear)));
    }

    [Fact]
    public void Without_any_air_the_piece_stays_and_that_is_logged()
    {
        m_Hand.Attach(Toy(isHoldable: false));

        Assert.False(m_Hand.IsEmpty);
        Assert.StartsWith("PruneNonHoldable: Missing destination socket", TakeErrors()[0]);
    }

    private static Piece Toy(bool isHoldable)
    {
        var toy = new SceneObject("toy");
        toy.Add<Layer>();
        toy.Add<Moveable>();
        toy.Add<Socketable>();
        new SceneObject("top", toy.Transform).Add<Socket>();
        if (isHoldable) toy.Add<Holdable>();
        return toy.Add<Piece>();
    }

    private Socket Air(string name) => new SceneObject(name, m_Hand.Transform.Root).Add<AirSpot>().Object.Add<Socket>();
}
