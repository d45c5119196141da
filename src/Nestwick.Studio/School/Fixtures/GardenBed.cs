using VantoPlayset.Audio;
using VantoPlayset.Effects;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;
using VantoSignalFlow;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The bed in whose free places plants grow while it is watered. They can be pulled, and anything can be planted.</summary>
internal sealed class GardenBed : Fixture
{
    private const int GrowingFrames = 100;
    private const int DryingFrames = 300;

    /// <summary>How long each plant waits for the one before. All at once, their pops would be the loudest sound of the game.</summary>
    private const int SproutingFrames = 7;

    private readonly List<Socket> m_Plots = [];
    private MeshRenderer m_WetSoil = null!;

    private SupplyLayout Supply => Layout.Supply ?? throw new ContentException("The garden bed has no supply to grow from.");

    public override void Connect()
    {
        var (isWet, planted) = (Watering.IsWet(this, Art.Bounds.Width / 2f), Supply.Places.Length);
        Root.Holding(
            Studio.Places.Kinds("Seeds", [.. Supply.Gives[planted..], .. Supply.Gives[..planted]], out var kinds)
                .With(out ListSKUProvider next, it => it.List = kinds)
                .With(out PieceInventoryStorage seeds, it => it.SKUProvider = next)
                .With(out SignalingSpotDriver frame)
                .With(out FrameCounter since, it => it.m_SignalProvider = frame)
                .With<FrameCountResetter>(it => (it.m_SignalProvider, it.m_FrameCounter) = (next, since))
                .With(out SerializedInt pause, it => it.m_IntValue = SproutingFrames)
                .With(out IntComparison isNextDue, it =>
                {
                    it.m_IntProviderA = since;
                    it.m_Mode = IntComparison.Modes.GreaterThan;
                    it.m_IntProviderB = pause;
                }),
            Rigging.Lingering("Damp", isWet, DryingFrames, out var isDamp).With<ComponentEnabler>(it =>
            {
                it.m_SignalProvider = it.Get<SignalingSpotDriver>();
                it.Component = m_WetSoil;
                it.BoolProvider = isDamp;
            }));

        // Only falling water makes a plant sprout. Damp soil lets it finish, so that none stays too small for a finger.
        Root.Holding(m_Plots.Select(plot => Packers.Growing(plot, seeds, GrowingFrames, out _, onlyWhile: isDamp)
            .Then(growing => growing.Get<AndOperator>()!.Operands.AddRange([isWet, isNextDue]))));
    }

    protected override void Make()
    {
        var sprouts = Art["sprouts"].About(Pixels(0f, -50f));
        var places = Layered("Plots");
        var soil = NamedEffects.Grain.In(Palette.Cocoa);
        Root.Holding(
            Shadow(),
            Picture(sprouts).Ducking(School, Art.Bounds with { Y = -sprouts.Origin.Y }, out _).Sounding(School.Sound("SandKnock")),
            places,
            Picture(Art["soil"]),
            Layered("Wet soil").Now(item => (m_WetSoil = Art["soil-wet"].ShowOn(item)).Enabled = false),
            Picture(Art["front"]));

        // The supply's places are planted at the start, the others are free.
        var planted = Supply.Places.Select((place, index) => place with { Holds = [Supply.Gives[index]] });
        var (pop, pull) = (School.Sound("Pop"), School.Sound("SandPickUp"));
        foreach (var place in planted.Concat(Layout.Places))
        {
            var plot = School.Places.Socket(Room, place with { Fits = PlaceKind.Thing }, out var socket);
            places.Holding(Studio.Places.Stand(place, plot).Holding(soil.Make(out var crumbs).At(Pixels(0f, -20f))));
            plot.With<SocketAudio>(it => (it.m_AttachAudio, it.m_DetachAudio) = (pop, pull))
                .With<ParticlesOnAttach>(it => (it.OnDetach, it.m_ParallaxParticles) = (ParticlesOnAttach.TriggerType.Play, crumbs));
            m_Plots.Add(socket);
        }
    }
}
