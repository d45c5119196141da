/*
 * Checks what a spot tells the pieces that enter and leave it, and whom a splat emitter tells of a
 * meal. Listening builds a piece whose router passes on attach and detach messages by rules that
 * name a spot type and a message type. The receivers write what they hear into one list per test,
 * so its order is the order of delivery.
 */
using VantoPlayset.Eating;
using VantoPlayset.Pieces;
using VantoPlayset.Spots;
using VantoPlayset.Spots.Air;
using VantoPlayset.Spots.Splats;

namespace Tests.Spots;

public sealed class SpotTests : GameTest
{
    private readonly List<string> m_Heard = [];

    [Fact]
    public void Each_piece_of_a_stack_hears_once_of_the_spot_that_its_rules_name()
    {
        var air = Make.Socket("air");
        air.Object.Author<AirSpot>(spot => spot.m_NotifyAttachedDetached = true);
        var (carrier, rider, late) = (Listening("carrier"), Listening("rider"), Listening("late"));
        carrier.Socket!.Attach(rider);

        air.Attach(carrier);
        // Joins a stack that is already in the spot, so it alone hears of an arrival now. When the
        // carrier leaves, all three hear of it, from the bottom up.
        rider.Socket!.Attach(late);
        air.Detach(carrier);

        Assert.Equal(
            ["carrier Attached", "rider Attached", "late Attached", "carrier Detached", "rider Detached", "late Detached"],
            m_Heard.Select(text => text.Replace("Message", "")));
    }

    [Fact]
    public void A_quiet_spot_and_another_kind_of_spot_are_not_heard()
    {
        // One spot has the right type but does not notify. The other notifies but is a subclass,
        // and the rules match the type they name, not what derives from it.
        var (quiet, other) = (Make.Socket("quiet"), Make.Socket("other"));
        quiet.Object.Add<AirSpot>();
        other.Object.Author<ThinAirSpot>(spot => spot.m_NotifyAttachedDetached = true);
        var piece = Listening("piece");

        quiet.Attach(piece);
        other.Attach(piece);

        Assert.Empty(m_Heard);
    }

    [Fact]
    public void A_splat_emitter_tells_the_observers_above_it_of_a_meal_at_its_layer_and_leaves_the_food()
    {
        var (stage, food) = (Make.Socket("stage", new(3f, 1f)), Make.Piece("pie"));
        // The emitter sits in the middle of three receivers. It tells its own object first and
        // then the stage above, while the place below stays silent.
        var target = Make.Place("target", new(1f, 0f), stage.Transform);
        foreach (var place in new[] { stage.Object, target, Make.Place("below", default, target.Transform) })
            place.Author<Receiver>(receiver => receiver.Heard = m_Heard);
        stage.Attach(food);

        target.Author<SplatEmitter>(emitter => emitter.m_Layer = stage.Layer).Eat(food);

        // The stage is at x = 3 and the target was placed with an x of 1, so the position told is
        // that of the layer and not the target's own.
        Assert.Equal(["target at 3", "stage at 3"], m_Heard);
        Assert.True(stage.Contains(food));
    }

    private Piece Listening(string name)
    {
        var piece = Make.Piece(name);
        var receiver = piece.Object.Author<Receiver>(receiver => receiver.Heard = m_Heard);
        piece.m_SpotMessageRouter = piece.Object.Add<SpotMessageRouter>();
        // The unknown name stands between two real ones, so a rule that cannot be resolved must
        // not stop the one after it.
        foreach (var message in new[] { typeof(AttachedMessage).FullName, "No.Such.Message", typeof(DetachedMessage).FullName })
        {
            piece.Object.Author<SpotMessageRouting>(rule =>
                (rule.m_SpotType, rule.m_MessageType, rule.m_Receiver) = (typeof(AirSpot).FullName, message, receiver));
        }

        return piece;
    }

    private sealed class ThinAirSpot : AirSpot;

    /// <summary>
    /// Plays both roles, as the target of routing rules and as an observer of meals, and drops what
    /// it hears while it has no list.
    /// </summary>
    private sealed class Receiver : Component, ISpotMessageReceiver, IEatObserver
    {
        public List<string>? Heard { get; set; }

        public void ReceiveMessage(SpotMessage message) => Heard?.Add($"{Object.Name} {message.GetType().Name}");

        public void OnDidEat(IEater eater, IEdible edible) => Heard?.Add($"{Object.Name} at {eater.Position.X}");
    }
}
