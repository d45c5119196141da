using Nestwick.Toggles;
using VantoPlayset.Core;
using VantoPlayset.Effects;
using VantoPlayset.Spots.PeriodicMotion;
using VantoPlayset.Spots.PeriodicMotion.Utils;
using VantoPlayset.Toggles;
using static Nestwick.Studio.SchoolParts;
using static VantoPlayset.Effects.ParticleSwitch;

namespace Nestwick.Studio.Extras;

/// <summary>A tap turns the radio on, and it plays and pulses wherever it is carried, until the next tap or until it goes home.</summary>
internal sealed class RadioSwitch : Extra
{
    private static readonly SineWave s_Beat = new(0.07f, 4f, 0f);

    public override bool IsFor(PieceKind kind) => kind.Name == "Radio";

    public override void AddTo(PieceTemplate piece)
    {
        var playing = Layered("On")
            .Holding(
                Soundscape.Loop("RadioTune", Soundscape.NapRoomReach).Muffleable(),
                (NamedEffects.Note with { Count = 0, Rate = 2f, Seconds = Effect.UntilStopped }).Make(out var notes).At(-piece.Foot))
            .With<PeriodicStretchDriver>(beat =>
            {
                (beat.m_Target, beat.m_Wave) = (piece.Trunk.Squash.Get<Stretchable>(), s_Beat);

                // The finger that switches it on has drawn it out.
                beat.m_FixedBase = 1f;
            })
            .With<ParticlesOnEnable>(it =>
            {
                it.m_ParallaxParticles = notes;
                it.TriggerOnEnable = TriggerType.Play;
                it.TriggerOnDisable = TriggerType.Stop;
            });
        piece.Sketch.Holding(Rigging.Looks("Switch", out _, Layered("Off"), playing)
            .With<ToggleOnGrabbableTap>(it => it.m_Grabbable = piece.Grabbable)
            .With<ResetToggleOnDisable>());
    }
}
