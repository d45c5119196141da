using Nestwick.Pieces;
using Nestwick.Spots;
using Nestwick.Touches;
using VantoPlayset.Core;
using VantoPlayset.Sockets;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>What the ball tree and the mouse doors have in common: a tap grows the next thing of their supply, which then drops.</summary>
/// <param name="Area">Where its foot may appear.</param>
/// <param name="Seconds">How long it grows; a tap counts again just after that.</param>
/// <param name="Effect">What is seen as it appears.</param>
internal sealed record Popping(Rect Area, float Seconds, Effect Effect)
{
    /// <summary>The layer in which things grow, and its socket.</summary>
    public Sketch Make(Fixture fixture, PassiveTouchSensor sensor, out Socket socket)
    {
        var school = fixture.School;
        var supply = fixture.Layout.Supply ?? throw new ContentException($"The {fixture.Layout.Is} has no supply.");
        var pop = school.Sound("Pop");
        var layer = school.Places.Lists(supply, out var lists).With<DropPieceSpawnerDriver>()
            .Holding(
                school.Toys.Place("Growing", Fit.Any, Hold.Foot, out var growing, takesDrops: false, isSilent: true).At(Area.Center)
                    .With(out SocketScaleSpring spring),
                Effect.Make(out var effect))
            .With(out CustomBounds bounds, it => (it.Center, it.Extents) = (Area.Center, Area.Size / 2f))
            .With<DropPieceSpawner>(it =>
            {
                it.m_PassiveTouchSensor = sensor;
                it.m_SpawnerLists = lists;
                it.m_CustomBounds = bounds;
                it.m_ScaleSocket = growing;
                it.m_SocketScaleSpring = spring;
                it.m_DropSocket = school.Modes.AirSocket;
                it.m_FloorSocket = school.Modes.FloorSocket;
                (it.m_Audio, it.m_ParallaxParticles) = (pop, effect);
                (it.m_ScaleDelay, it.m_Cooldown) = (Seconds, Seconds + 0.1f);
            });
        socket = growing;
        return layer;
    }
}
