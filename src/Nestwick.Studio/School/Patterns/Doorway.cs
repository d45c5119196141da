using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Toggles;
using VantoSignalFlow;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>A fixture that a tap opens and shuts. It offers its supply while open; what is left there goes home as it shuts.</summary>
internal abstract class Doorway : Fixture
{
    /// <summary>Short, so that the thing seems to have been there, and yet is seen to come.</summary>
    private const float OfferSeconds = 0.2f;

    /// <summary>How long each thing waits for the one before. All at once, their pops would be the loudest sound of the game.</summary>
    private const float PopSeconds = 0.12f;

    /// <summary>Adds the two looks, and before them the offers.</summary>
    /// <param name="closed">The pictures of the shut door, and the drawing within which a finger knocks.</param>
    /// <param name="open">The same for the open one.</param>
    /// <param name="beyond">Shapes in which a finger finds what of the open door swings out of that drawing.</param>
    /// <returns>The sockets of the offers.</returns>
    protected List<Socket> Hang((Sketch Look, Drawing Shape) closed, (Sketch Look, Drawing Shape) open, params Sketch[] beyond)
    {
        var supply = Layout.Supply ?? throw new ContentException($"{Root.Object.Name} in \"{Room.Name}\" has no supply.");
        var (lists, sparkle) = (School.Places.Lists(supply with { Places = [] }, out _), NamedEffects.Sparkle.Scaled(0.8f));
        var offers = School.Places.Offers(supply, lists, OfferSeconds, sparkle, out var refill, out var sockets);
        var spring = TouchAnswer.Springy(Root, closed.Shape.Bounds.YMax);
        var door = Layered("Door").With(out Toggle toggle)
            .With(out PolarVectorProvider jolt, it => (it.m_Magnitude, it.m_Degrees) = (0.1f, 90f))
            .With<ForceRouting>(it => it.m_Target = spring)
            .With<ForceOnToggle>(it => (it.m_Toggle, it.m_Force) = (toggle, jolt));

        // The offers are not inside the open look: a sleeping socket would not see its piece go, and leave its shadow on.
        Root.Holding(door.Holding(State(closed, isOpen: false), State(open, isOpen: true).Inactive()), offers);
        offers.Then(_ => refill.Enabled = false);
        foreach (var (index, socket) in sockets.Index())
        {
            open.Look.With<StashContentsOnDisable>(it => it.m_Socket = socket);
            offers.Then(_ => socket.Get<PieceSpawner>()?.m_SpawnDelay += index * PopSeconds);
        }

        return sockets;

        Sketch State((Sketch Look, Drawing Shape) state, bool isOpen)
        {
            state.Look.With(out SignalOnEnable shown).Announced(School.Sound(isOpen ? "DoorOpen" : "DoorShut"));
            door.With(out SerializedBool wanted, it => it.m_BoolValue = isOpen)
                .With<ComponentEnabler>(it =>
                {
                    it.m_SignalProvider = shown;
                    it.m_Component = refill;
                    it.m_BoolProvider = wanted;
                });

            // On a layer before the look, it also notices fingers that the look takes.
            return state.Look.Holding(TouchAnswer.Sensor(School, state.Shape, out var sensor).With<Layer>().Holding(isOpen ? beyond : [])
                .Answering(School.Sound("WoodKnock"), spring)
                .With<ToggleOnPassiveTap>(it => (it.m_Toggle, it.m_Sensor) = (toggle, sensor)));
        }
    }
}
