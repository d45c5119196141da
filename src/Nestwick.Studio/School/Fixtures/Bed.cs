using Nestwick.Pieces;
using Nestwick.Sockets;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoSignalFlow;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>A bed: whoever is in the first place shows only the head, and sleeps. The second, for things, is the blanket.</summary>
internal sealed class Bed : Fixture
{
    private const float Dimming = 0.6f;

    protected override void Make()
    {
        var sleeper = Seat(0, out var socket).ForSleepers(out _)
            .With<SocketSnapOverride>(it => it.m_AnchorType = typeof(TorsoAnchor).FullName)
            .With<HideAttachedTorso>()
            .With<LockAttachedLegs>(it => it.m_HideLegsToo = true);

        var lining = Picture(Art.Only("lining"), "Lining");

        // What lies on the blanket is behind the sleeper, whose face it would cover.
        Root.Holding(
            Shadow(),
            Picture(Art.Without("blanket", "rail")).DimAtNapTime(Dimming),
            Place(1),
            lining.DimAtNapTime(Dimming),
            Studio.Places.Stand(Layout.Places[0], sleeper),
            Bedside(socket),
            Covers(socket, lining.Object.Get<MeshRenderer>()!),
            Picture(Art.Only("rail"), "Rail").DimAtNapTime(Dimming));
    }

    // A finger on the mattress holds a character by the middle, with the feet far too low for the place itself.
    private Sketch Bedside(Socket place)
    {
        var side = School.Toys.Place("Bedside", Fit.Cast, Hold.Foot, out var socket, isSilent: true).At(Pixels(10f, 55f));
        return Layered("Tucking in").Holding(side)
            .With(out EmptySocketCondition isFree, it => it.m_Socket = place)
            .EnablingWhile(isFree, socket.Get<SocketProximityPoint>()!)
            .With(out SocketProvider beside, it => it.m_Socket = socket)
            .With(out SocketProvider bed, it => it.m_Socket = place)
            .With(out SignalingSocketEvent came, it => it.m_SocketProvider = beside)
            .With(out SocketablePieceProvider tired, it => it.m_SocketableObjectProvider = came)
            .With<PieceSocketer>(it =>
            {
                it.m_SignalProvider = came;
                it.m_PieceProvider = tired;
                it.m_SocketProvider = bed;
            });
    }

    // Only the renderers are switched: a cover that was inactive would miss the switching of the light.
    private Sketch Covers(Socket place, MeshRenderer lining)
    {
        var (blanket, quilt) = (Picture(Art.Only("blanket"), "Blanket"), Picture(Art.Only("quilt"), "Quilt"));
        var (flat, bulging) = (blanket.Object.Get<MeshRenderer>()!, quilt.Object.Get<MeshRenderer>()!);
        bulging.Enabled = lining.Enabled = false;
        var covers = Layered("Covers").Holding(blanket.DimAtNapTime(Dimming), quilt.DimAtNapTime(Dimming))
            .With(out SocketProvider bed, it => it.m_Socket = place)
            .With(out EmptySocketCondition isFree, it => it.m_Socket = place)
            .With(out BoolInverter isTaken, it => it.m_BoolProvider = isFree);
        var looks = new (MeshRenderer Cover, Component IsSeen)[] { (flat, isFree), (lining, isTaken), (bulging, isTaken) };
        foreach (var mode in new[] { SignalingSocketEvent.Modes.OnAttach, SignalingSocketEvent.Modes.OnDetach })
        {
            covers.With(out SignalingSocketEvent change, it => (it.m_Mode, it.m_SocketProvider) = (mode, bed));
            foreach (var (cover, isSeen) in looks)
            {
                covers.With<ComponentEnabler>(it =>
                {
                    it.m_SignalProvider = change;
                    it.m_Component = cover;
                    it.m_BoolProvider = isSeen;
                });
            }
        }
        return covers;
    }
}
