/*
 * Checks how the socket manager ranks acceptors, runs drivers and holds back delayed calls.
 * Drivers and delayed actions write to m_Ran, which shows the order in which UpdateDrivers called
 * them. Higher priorities go first, and the tests register out of that order so that registration
 * order cannot give the same result.
 */
using VantoPlayset.Sockets;

namespace Tests.Sockets;

public sealed class SocketManagerTests : GameTest
{
    private readonly SocketManager m_Manager = new SceneObject("manager").Add<SocketManager>();
    private readonly List<string> m_Ran = [];

    [Fact]
    public void The_first_living_socket_offered_by_priority_wins()
    {
        var (gone, wanted) = (Make.Socket("gone"), Make.Socket("wanted"));
        gone.DestroyNow();
        m_Manager.AddAcceptor(new Acceptor(int.MinValue, Make.Socket("last")));
        m_Manager.AddAcceptor(new Acceptor(20, wanted));
        m_Manager.AddAcceptor(new Acceptor(int.MaxValue, null));
        m_Manager.AddAcceptor(new Acceptor(30, gone));

        // The top offer is null and the next is a destroyed socket, so the search goes on to
        // priority 20. A destroyed object is still a non-null reference in C#, so a plain null
        // test would not skip it.
        Assert.Same(wanted, m_Manager.FindAcceptingSocket(Make.Piece("piece")));
    }

    [Fact]
    public void A_driver_may_change_the_registry_while_it_runs()
    {
        var (leaver, newcomer, last) = (Named("leaver", 3), Named("newcomer", 2), Named("last", 1));
        m_Manager.AddDriver(last);
        m_Manager.AddDriver(last);
        m_Manager.AddDriver(leaver);
        m_Manager.AddDriver(new Driver(5, () =>
        {
            m_Manager.RemoveDriver(leaver);
            m_Manager.AddDriver(newcomer);
        }));

        m_Manager.UpdateDrivers();
        m_Manager.UpdateDrivers();

        // In the first pass the driver of priority 5 removes leaver before its turn and adds
        // newcomer, which waits for the second pass. Adding last twice still runs it once per
        // pass.
        Assert.Equal(["last", "newcomer", "last"], m_Ran);
    }

    [Fact]
    public void A_delayed_call_runs_once_after_the_drivers_and_one_that_it_asks_for_in_the_next_step()
    {
        m_Manager.AddDriver(Named("driver", 0));
        m_Manager.DelayCall += () =>
        {
            m_Ran.Add("first");
            // Asked for while the delayed calls run, this one waits a step; otherwise a call that
            // renews itself would never let the step end.
            m_Manager.DelayCall += () => m_Ran.Add("second");
        };

        for (var i = 0; i < 3; i++) m_Manager.UpdateDrivers();

        Assert.Equal(["driver", "first", "driver", "second", "driver"], m_Ran);
    }

    /// <summary>
    /// Each call captures its own name, so two drivers made here are unequal even though records
    /// compare by value.
    /// </summary>
    private Driver Named(string name, int priority) => new(priority, () => m_Ran.Add(name));

    private sealed record Acceptor(int AcceptorPriority, Socket? Socket) : IPieceAcceptor
    {
        public Socket? GetAcceptingSocket(ISocketable piece) => Socket;
    }

    private sealed record Driver(int DriverPriority, Action Work) : ISocketDriver
    {
        public void UpdateDriver() => Work();
    }
}
