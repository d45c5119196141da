using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Effects.Fire;
using VantoPlayset.Toggles;
using VantoSignalFlow;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The cake: a tap lights its three candles or blows them out, and water puts them out too.</summary>
internal sealed class BirthdayCake : Fixture
{
    private readonly Sketch m_Lit = Layered("Lit");
    private Toggle m_Candles = null!;

    public override void Connect() => m_Lit.CallingWhile(Watering.IsWet(this, reach: 1.6f), m_Candles.ToggleNext);

    protected override void Make()
    {
        var cake = Picture(Art).Ducking(School, Art.Bounds with { Height = Art.Bounds.Height + 0.6f }, out var sensor)
            .Sounding(School.Sound("FoodSoftKnock"));
        var loop = Soundscape.Loop("FireLoop", 0.6f * PanRig.View.X, volume: 0f);
        Fire[] fires = [.. Art.Places("socket").Select((wick, index) => Candle(cake, wick.Position, index))];

        // One candle is heard, and makes the cake jump, for all three.
        var (light, blow) = (School.Sound("FlameLight"), School.Sound("FlameOut"));
        cake.Then(item =>
        {
            var fire = fires[1];
            (fire.m_IgniteAudio, fire.m_ExtinguishAudio) = (light, blow);
            (fire.m_LoopAudio, fire.m_MaxLoopVolume) = (loop.Object.Get<MusicOnEnable>(), 0.6f);
            (fire.m_Target, fire.ForceScalar) = (item.Get<StretchSpring>(), 0.05f);
        });

        var unlit = OnEntering(Layered("Out"), [.. fires.Select(fire => (Action)fire.ExtinguishFire)]);
        OnEntering(m_Lit, [.. fires.Select(fire => (Action)fire.IgniteFire)]);
        Root.Holding(cake, loop, Rigging.Looks("Candles", out m_Candles, unlit, m_Lit))
            .With<ToggleOnPassiveTap>(it => (it.m_Toggle, it.m_Sensor) = (m_Candles, sensor));
        foreach (var fire in fires) Root.Stepping(0, fire.UpdateFire);
    }

    // The signal stands on a child, which wakes after its listener.
    private static Sketch OnEntering(Sketch look, Action[] calls) =>
        look.Holding(Thing("Entered").With(out SignalOnEnable entered)).Calling(entered, calls);

    private static Fire Candle(Sketch cake, Vector2 wick, int index)
    {
        var flame = Layered("Flame").Now(item => MeshRenderer.AddTo(item, DrawingDesk.Art.Get("effects/Flame").Mesh, new(Shader.Flame)))
            .With<Stretchable>().With<Rotatable>().With<FireFlameDriver>().With<FireFlameStretch>()
            .With<FireSineCurve>(it => (it.m_Amplitude, it.m_Speed) = (0.07f, 0.031f + 0.005f * index))
            .With<FireSineCurve>(it => (it.m_Amplitude, it.m_Speed) = (0.04f, 0.083f - 0.009f * index))
            .With<FireFlameWave>(it =>
            {
                (it.Amplitude, it.Wavelength) = (0.12f, 0.9f);
                (it.Phase, it.Velocity) = (0.37f * index, 0.028f);
            });
        cake.Holding(Layered("Candle").At(wick).Holding(
            (NamedEffects.Smoke.Scaled(0.55f) with { Count = 2 }).Emitter(out var smoke).At(0f, 0.3f),
            (NamedEffects.Sparkle.Scaled(0.6f) with { Count = 4 }).Emitter(out var sparks).At(0f, 0.3f),
            Layered("Fire").Scaled(0f).Holding(flame).With(out Fire fire, it =>
            {
                (it.m_Stiffness, it.m_Damping) = (0.08f, 0.25f);
                (it.m_IgniteParticles, it.m_ExtinguishedParticles) = (sparks, [smoke]);
                it.m_AudioRolloffDistance = PanRig.View.X / 2f;
            })));
        return fire;
    }
}
