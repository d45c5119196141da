/*
 * Tests what sockets tell their listeners as pieces come and go. The first test records names
 * through a signal while stacks are built and stashed on two shelves; the second watches a stack
 * go home once its stasher is disabled. Both use a stock with a single piece of each kind.
 */
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Tests.Wiring;

public sealed class SocketSignalTests : ToyBoxTest
{
    public SocketSignalTests() => Stock.In(Box, (1, "a"), (1, "b"));

    /// <summary>
    /// The nested modes also hear b, which sits on a. It arrives second but is stashed first, hence
    /// "ab" and "ba".
    /// </summary>
    [Theory]
    [InlineData(SignalingSocketEvent.Modes.OnAttach, "a")]
    [InlineData(SignalingSocketEvent.Modes.OnDetach, "a")]
    [InlineData(SignalingSocketEvent.Modes.OnAttachInChildren, "ab")]
    [InlineData(SignalingSocketEvent.Modes.OnDetachInChildren, "ba")]
    public void A_socket_event_names_the_pieces_of_its_mode_and_follows_its_provider(SignalingSocketEvent.Modes mode, string heard)
    {
        var (old, shelf, wiring, log) = (Box.Shelf(-2f, 0f), Box.Shelf(2f, 0f), new SceneObject("wiring"), "");
        var provider = wiring.Author<SocketProvider>(it => it.m_Socket = old);
        var listener = wiring.Author<SignalingSocketEvent>(it => it.m_SocketProvider = provider);
        listener.Signal += () => log += ((IPiece)listener.SocketableObject!).SKU;
        listener.Mode = mode;
        // The listener must leave the old shelf here, or each name would be heard twice.
        provider.Socket = shelf;

        foreach (var socket in new[] { old, shelf })
        {
            var a = socket.Give("a");
            PieceUtil.Stash(a.Socket.Give("b"));
            // Stock holds one of each, so both must be back before the next shelf's turn.
            PieceUtil.Stash(a);
        }

        Assert.Equal(heard, log);
    }

    [Fact]
    public void A_disabled_stasher_sends_the_stack_home_after_the_drivers_of_the_next_socket_step()
    {
        var (shelf, seenByDriver) = (Box.Shelf(0f, 0f), new List<bool>());
        shelf.Give("a").Socket.Give("b");
        var isTall = shelf.Object.Author<MinChildCountCondition>(it => (it.Socket, it.MinChildCount) = (shelf, 2));
        shelf.Object.Author<SignalingSocketDriver>().Signal += () => seenByDriver.Add(isTall.Value);

        shelf.Object.Author<StashContentsOnDisable>(it => it.m_Socket = shelf).Enabled = false;
        Host.Step(2);

        // The driver of the first step still sees two pieces; only the second step finds the shelf
        // empty.
        Assert.Equal([true, false], seenByDriver);
        Assert.True(PieceUtil.IsInStock("a") && PieceUtil.IsInStock("b"));
    }
}
