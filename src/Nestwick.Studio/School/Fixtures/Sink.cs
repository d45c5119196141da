/*
 * Builds a sink whose water is one toggle with two looks: the handle as drawn, and the handle
 * turned with the water running. A tap on the touch area flips the toggle, and the running look
 * starts the stream and the foam when it is enabled and stops them when it is disabled. The place
 * in the basin has no tie to the toggle, so its piece is left wet either way.
 */
using Nestwick.Audio;
using VantoPlayset.Core;
using VantoPlayset.Effects;
using VantoPlayset.Toggles;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The sink: a tap turns the water on or off, and whoever has had a bath in it drips afterwards.</summary>
internal sealed class Sink : Fixture
{
    protected override void Make()
    {
        var (handle, drip) = (Art["handle"], School.Sound("Drip"));
        // Neither this nor the foam ends by itself; both play on until the running look is
        // disabled.
        var stream = NamedEffects.Drip with { Seconds = Effect.UntilStopped, Rate = 5f, Area = default, Lifetime = 0.3f, Size = 0.8f };
        var foam = NamedEffects.Bubble with { Seconds = Effect.UntilStopped, Rate = 6f, Area = new(1.9f, 0.2f), Size = new(0.5f, 1.2f) };
        var running = Layered("Running").Announced(School.Sound("Splash")).Holding(Picture(handle).Turned(-24f));
        // Entries hand out what later ones need, so the touch area comes last: it takes both the
        // toggle and the splash.
        Root.Holding(
            Shadow(),
            Picture(Art["tap"]),
            Rigging.Looks("Handle", out var water, Picture(handle), running),
            Picture(Art["inside"]),
            stream.Make(out var drops, drop => drop.With(out Moveable body).With<AudioOnParticleBirth>()
                    .With<OneShotAudio>(it =>
                    {
                        it.m_Audio = drip;
                        it.m_Moveable = body;
                        it.m_Volume = 0.3f;
                    }))
                .At(Art.Point("socket", "water")),
            NamedEffects.Drip.Make(out var wet),
            Studio.Places.Stand(Layout.Places[0], Seat(0, out _).LeavingWet(wet)),
            foam.Make(out var bubbles).At(Art.Point("socket", "basin")),
            NamedEffects.Drop.Scaled(0.7f).Make(out var splash).At(Art.Point("socket", "basin")),
            Picture(Art["bowl"]),
            Layered("Touch").Sensing(School, out var sensor, Art.Bounds).Sounding(drip).Scattering(splash)
                .With<ToggleOnPassiveTap>(it => (it.m_Toggle, it.m_Sensor) = (water, sensor)));
        // This must follow the building above, which is what hands out the two effects. Each
        // trigger holds a single effect, so the running look gets two.
        foreach (var effect in new[] { drops, bubbles })
        {
            running.With<ParticlesOnEnable>(it =>
            {
                (it.TriggerOnEnable, it.TriggerOnDisable) = (ParticlesOnEnable.TriggerType.Play, ParticlesOnEnable.TriggerType.Stop);
                it.m_ParallaxParticles = effect;
            });
        }
    }
}
