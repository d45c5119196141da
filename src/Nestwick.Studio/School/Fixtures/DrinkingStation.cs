using Nestwick.Consumption;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The barrel that fills a cup that is put under its tap. Whoever drinks it, anywhere, drops the empty cup.</summary>
internal sealed class DrinkingStation : Fixture
{
    private const float FillSeconds = 1.6f;

    private static readonly string[] s_Cups = ["CupRed", "CupBlue", "CupGreen", "CupOrange", "CupPink"];

    protected override void Make()
    {
        var (barrel, nozzle) = (Art["barrel"].About(Pixels(0f, -130f)), Art.Point("socket", "drop"));
        var juice = NamedEffects.Drip.In(Palette.Honey) with { Area = default, Size = 0.7f };
        var pouring = juice with { Seconds = Effect.UntilStopped, Rate = 24f, Speed = 1.5f, Lifetime = 0.19f };
        var spray = NamedEffects.Drop.In(Palette.Honey).Scaled(0.55f) with { Seconds = Effect.UntilStopped, Rate = 14f, Spread = 55f };
        Root.Holding(
            Shadow(),
            Picture(Art.Only("back", "stand"), "Stand"),
            Picture(barrel).Ducking(School, barrel.Bounds, out _).Sounding(School.Sound("Drip")),
            Studio.Places.Stand(Layout.Places[0], Seat(0, out var socket)),
            pouring.Make(out var stream).At(nozzle),
            spray.Make(out var splashes).At(nozzle + Pixels(0f, 28f)),
            Picture(Art["tap"]),
            Works(socket)
                .With<ParticlesWhileConsuming>(it => (it.m_Particles, it.m_IsArmed) = (stream, false))
                .With<ParticlesWhileConsuming>(it => (it.m_Particles, it.m_IsArmed) = (splashes, false)));

        foreach (var cup in s_Cups) School.Stock.Share($"{cup}Empty", $"{cup}Full");
        School.Root.Holding(Map("Drunk cups", "Full", "Empty", out var drunk))
            .With<EmptyCupEatingObserver>(it => (it.m_CupMap, it.m_AirSocket) = (drunk, School.Modes.AirSocket));
    }

    private static Sketch Map(string name, string from, string to, out PieceSKUMap map) => Thing(name).With(out map)
        .Holding(s_Cups.Select(cup => Thing(cup).With<PieceSKUMapping>(it =>
            (it.m_InputSKU, it.m_OutputSKU) = (PieceKinds.Get(cup + from).Key, PieceKinds.Get(cup + to).Key))));

    // The swap comes first, so that the others find the full cup.
    private static Sketch Works(Socket socket) => Thing("Works")
        .Holding(
            Studio.Places.Kinds("Empty cups", s_Cups.Select(cup => cup + "Empty"), out var empty),
            Studio.Places.Kinds("Full cups", s_Cups.Select(cup => cup + "Full"), out var full),
            Map("Filled cups", "Empty", "Full", out var filled),
            Speaker("PourLoop", out var pour, loops: true))
        .With(out Consumer consumer, it => (it.m_InitialDelay, it.m_NextConsumptionDelay) = (0.3f, 0.5f))
        .With<ConsumerDriver>(it => (it.m_Consumer, it.m_InputSockets) = (consumer, [socket]))
        .With<FillCondition>(it =>
        {
            it.m_CupSocket = socket;
            it.m_EmptyCupList = empty;
            it.m_FullCupList = full;
        })
        .With<SwapCupBeforeConsuming>(it => (it.m_CupSocket, it.m_CupMap) = (socket, filled))
        .With<FillCupWhileConsuming>(it => (it.m_CupSocket, it.m_Duration) = (socket, FillSeconds))
        .With<ForceOnConsumption>(it => it.m_CupSocket = socket)
        .With<AudioWhileConsuming>(it => (it.m_Audio, it.m_IsArmed) = (pour, false));
}
