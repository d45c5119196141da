using VantoPlayset.Pieces;
using VantoPlayset.Spots;
using VantoPlayset.Spots.Air;

namespace Tests.Spots;

public sealed class SpotTests : GameTest
{
    private readonly List<string> m_Heard = [];

    [Fact]
    public void EachPieceOfAStackHearsOnceOfTheSpotThatItsRulesName()
    {
        var air = Make.Socket("air");
        air.Object.Author<AirSpot>(spot => spot.m_NotifyAttachedDetached = true);
        var (carrier, rider, late) = (Listening("carrier"), Listening("rider"), Listening("late"));
        carrier.Socket!.Attach(rider);

        air.Attach(carrier);
        rider.Socket!.Attach(late);
        air.Detach(carrier);

        Assert.Equal(
            ["carrier Attached", "rider Attached", "late Attached", "carrier Detached", "rider Detached", "late Detached"],
            m_Heard.Select(text => text.Replace("Message", "")));
    }

    [Fact]
    public void AQuietSpotAndAnotherKindOfSpotAreNotHeard()
    {
        var (quiet, other) = (Make.Socket("quiet"), Make.Socket("other"));
        quiet.Object.Add<AirSpot>();
        other.Object.Author<ThinAirSpot>(spot => spot.m_NotifyAttachedDetached = true);
        var piece = Listening("piece");

        quiet.Attach(piece);
        other.Attach(piece);

        Assert.Empty(m_Heard);
    }

    private Piece Listening(string name)
    {
        var piece = Make.Piece(name);
        var receiver = piece.Object.Author<Receiver>(receiver => receiver.Heard = m_Heard);
        piece.m_SpotMessageRouter = piece.Object.Add<SpotMessageRouter>();
        foreach (var message in new[] { typeof(AttachedMessage).FullName, "No.Such.Message", typeof(DetachedMessage).FullName })
        {
            piece.Object.Author<SpotMessageRouting>(rule =>
                (rule.m_SpotType, rule.m_MessageType, rule.m_Receiver) = (typeof(AirSpot).FullName, message, receiver));
        }

        return piece;
    }

    private sealed class ThinAirSpot : AirSpot;

    private sealed class Receiver : Component, ISpotMessageReceiver
    {
        public List<string>? Heard { get; set; }

        public void ReceiveMessage(SpotMessage message) => Heard?.Add($"{Object.Name} {message.GetType().Name}");
    }
}
