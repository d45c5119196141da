using Nestwick.Force;
using Nestwick.Paint;
using VantoCore.Depth;
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The easel's trough: what is dipped into it splashes, and drips paint for a while wherever it goes.</summary>
internal static class PaintTrough
{
    private static readonly Rgba[] s_Paints = [Palette.Tomato, Palette.Honey, Palette.Blue];

    public static Sketch Make(Fixture easel)
    {
        var (school, art) = (easel.School, easel.Art);
        var (sound, splashPoint) = (school.Sound("PaintSplat"), art.Point("socket", "splash"));
        var drips = NamedEffects.Drip.In(s_Paints).Scaled(1.15f) with { Rate = 8f, Seconds = 6f };
        var dip = school.Places.Socket(easel.Room, new(0f, 0f), out var socket);
        var trough = Layered("Trough").Holding(
            Picture(art["brush"]).With<RigDriver>().With<PartDriver>()
                .With<Rotatable>().With(out RotationSpring brush, it =>
                {
                    it.Stiffness = 0.12f;
                    it.Damping = 0.12f;
                    it.RotationLimit = 18f;
                }),
            Picture(art["inside"]),
            Layered("Dip").At(art.Point("socket", "dip")).Holding(dip),
            Picture(art["trough"]),
            drips.Make(out var dripping),
            NamedEffects.Splat.Make(out var blots).At(splashPoint),
            Thing("Splats").At(splashPoint).With(out Layer splats).With(out Moveable origin).Holding(Splats.Pool("Splat", 1f, 60, out _))
                .With(out PaintSplashDriver splashes, it =>
                {
                    (it.m_Density, it.m_Colors) = (10, s_Paints);
                    (it.m_Impact, it.m_ImpactDeviation) = (0.1f, 0.3f);
                    (it.m_AngleDeviation, it.m_Gravity) = (0.5f, 0.003f);
                    (it.m_Hold, it.m_Decay) = (18, 0.14f);

                    // They fly back the way that the piece came.
                    it.m_Directionality = -0.15f;
                }),
            Layered("Touch").Outlined(art.Only("brush").Mesh).Sensing(school, out _, art["trough"].Bounds)
                .Sounding(sound).Scattering(blots).Pushing(ForceUtil.ForceDirection.Left, 0.12f, brush),
            Places.Kinds("Pictures", PieceKinds.All.Where(kind => kind.Fits.Contains(Fit.Canvas)).Select(kind => kind.Name), out var list)
                .With(out PieceSKUMapping pictures, it => (it.m_HasMultipleInput, it.InputList) = (true, list)));

        dip.With<SocketAudio>(it => it.m_AttachAudio = sound)
            .With<ForceOnAttach>(it =>
            {
                it.m_Socket = socket;
                it.m_Direction = ForceUtil.ForceDirection.Left;
                it.m_Targets = [brush];
            })
            .With<PaintSplashOnAttach>(it =>
            {
                (it.m_PaintSplashDriver, it.m_PieceSKUMapping) = (splashes, pictures);
                (it.m_SplashMoveable, it.m_SplashLayer) = (origin, splats);
            })
            .With<PaintParticleGiver>(it =>
            {
                (it.m_OnDetach, it.m_AddToFront) = (PaintParticleGiver.TriggerType.Give, true);
                (it.m_ParallaxParticles, it.m_PieceSKUMapping) = (dripping, pictures);
            });
        return trough;
    }
}
