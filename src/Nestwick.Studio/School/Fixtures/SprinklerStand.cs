using Nestwick.Sprinkler;
using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Effects.Rain;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The stand of the octopus, which sprays from both its hoses for as long as it is held, wherever that is.</summary>
internal sealed class SprinklerStand : Fixture
{
    /// <summary>Where the water comes from.</summary>
    public Transform Source => Octopus.Sketch.Object.Transform;

    /// <summary>A flag that holds while it sprays.</summary>
    public Component IsSpraying => Octopus.Grabbable;

    // There is only one, so the template itself is played with and never a copy.
    private PieceTemplate Octopus => School.Stock.Template("SprinklerOctopus");

    protected override void Make()
    {
        var (ground, pool) = Watering.Ground(School, "Spray", Pixels(0f, School.Layout.Floor).Y, dropSize: 0.75f);
        SprinklerEmissionPoint[] hoses = [Hose(ground, pool, isLeft: true), Hose(ground, pool, isLeft: false)];
        Octopus.Sketch.With<Sprinkler.Sprinkler>(it => (it.m_EmissionPoints, it.m_Color) = (hoses, Palette.Water));

        var squirt = NamedEffects.Drop with { Area = new(1.5f, 0f) };
        Root.Holding(
            Shadow(),
            Picture(Art),
            squirt.Make(out var drops).At(Art.Point("socket", "sprinkler")),
            Places(),
            Layered("Touch").Sensing(School, out _, Art.Bounds).Sounding(School.Sound("SprinklerBurst")).Scattering(drops));
    }

    private SprinklerEmissionPoint Hose(RainLayer ground, RaindropPool pool, bool isLeft)
    {
        var sound = isLeft ? School.Sound("Spritz") : null;
        Octopus.Trunk.Sketch.Holding(Thing("Hose").At(Pixels(isLeft ? -58f : 58f, -108f)).With(out Moveable nozzle)
            .With(out SprinklerSplash spray, it =>
            {
                (it.m_Pool, it.m_Destination) = (pool, ground);
                (it.m_Interval, it.m_InitialPhase) = (0.1f, isLeft ? 1f : 0.5f);
                (it.m_Density, it.m_MirrorDirection) = (2, isLeft);
                (it.m_Impact, it.m_ImpactDeviation) = (0.04f, 0.6f);
                (it.m_AngleDeviation, it.m_OffsetAngle) = (1f, 70);
                (it.m_Directionality, it.m_Hold) = (0.13f, 1);
                (it.m_Audio, it.m_RandomPitchRange) = (sound, new(0.9f, 1.15f));
            })
            .With(out SprinklerEmissionPoint point, it =>
            {
                (it.m_SprinklerSplash, it.m_ParticleMoveable) = (spray, nozzle);
                it.m_SplashLayer = ground.Get<Layer>();
            }));
        return point;
    }
}
