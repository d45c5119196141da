using Nestwick.Spots;
using Nestwick.Studio.Fixtures;
using VantoPlayset.Core;
using VantoPlayset.Effects;
using VantoPlayset.Effects.Rain;
using VantoPlayset.Spots;
using VantoSignalFlow;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>What falling water has in common: where it splashes, who gets wet by it, and dripping afterwards.</summary>
internal static class Watering
{
    /// <summary>About the frames that a drop takes to come down.</summary>
    private const int FallFrames = 30;

    /// <summary>Lays a line through the school at a height, on which drops splash. They fall before all furniture.</summary>
    public static (RainLayer Ground, RaindropPool Pool) Ground(Site school, string name, float height, float dropSize)
    {
        school.Modes.Air.Holding(Layered(name).At(0f, height).With<RainSpotDriver>()
            .Holding(Splats.Pool("Drop", dropSize, most: 160, out var pool))
            .With(out RainLayer ground, it =>
            {
                it.m_Gravity = 0.007f;
                (it.m_SplashDensity, it.m_SplashSpread) = (2, 70);
                (it.m_SplashImpact, it.m_SplashDeviation) = (0.35f, 0.4f);
                it.m_SplashDecay = 0.16f;
            }));
        return (ground, pool);
    }

    /// <summary>Gives a fixture a flag: whether cloud or octopus have been watering it, within some way of its middle.</summary>
    public static Component IsWet(Fixture fixture, float reach)
    {
        var (cloud, stand) = (fixture.School.Find<RainCloud>(), fixture.School.Find<SprinklerStand>());
        var wiring = Thing("Watered");
        var (left, right) = (Mark(wiring, -reach), Mark(wiring, reach));
        wiring.With(out OrOperator isHit, it => it.m_Operands = [])
            .With(out BoolInverter isMissed, it => it.m_BoolProvider = isHit)
            .Holding(Rigging.Lingering("Dry", isMissed, FallFrames, out var isDry, atFirst: true))
            .With(out BoolInverter isWet, it => it.m_BoolProvider = isDry);
        foreach (var (source, isOn) in new[] { (cloud.Source, cloud.IsRaining), (stand.Source, stand.IsSpraying) })
        {
            wiring.With(out TransformProvider place, it => it.m_Transform = source);
            Component[] conditions =
            [
                isOn,
                Beyond(wiring, place, left, TransformPositionComparer.Axes.X),
                Beyond(wiring, right, place, TransformPositionComparer.Axes.X),
                Beyond(wiring, place, left, TransformPositionComparer.Axes.Y),
            ];
            wiring.With(out AndOperator hits, it => it.m_Operands = [.. conditions]).Then(_ => isHit.m_Operands.Add(hits));
        }

        fixture.Root.Holding(wiring);
        return isWet;
    }

    /// <summary>Lets whoever leaves a place drip for a while, wherever it is taken.</summary>
    public static Sketch LeavingWet(this Sketch place, ParallaxParticles drips) => place.With<ParticleGiver>(it =>
    {
        (it.OnDetach, it.AddToFront) = (ParticleGiver.TriggerType.Give, true);
        it.ParallaxParticles = drips;
    });

    private static TransformProvider Mark(Sketch wiring, float x)
    {
        wiring.Holding(Thing("Edge").At(x, 0f).With(out TransformProvider mark, it => it.m_Transform = it.Object.Transform));
        return mark;
    }

    private static Component Beyond(Sketch wiring, Component place, Component reference, TransformPositionComparer.Axes axis)
    {
        wiring.With(out TransformPositionComparer isBeyond, it =>
        {
            (it.m_TransformProvider, it.m_ReferenceTransformProvider) = (place, reference);
            (it.m_Axis, it.m_Comparison) = (axis, TransformPositionComparer.Comparisons.GreaterThan);
        });
        return isBeyond;
    }
}
