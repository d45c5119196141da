using VantoPlayset.Audio;
using VantoPlayset.Effects;
using VantoPlayset.Scene.Restoring;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The leaf in the pond on which flushed things come up again, the last one first.</summary>
internal static class LilyPad
{
    private const int RiseFrames = 45;

    /// <summary>Makes its place, for the pond to put among its layers. The toilet has to be made before.</summary>
    public static Sketch Make(Site school)
    {
        var bubbles = NamedEffects.Bubble.Make(out var froth);
        var leaf = school.Toys.Place("Lily", Fit.Any, Hold.Foot, out var socket, takesDrops: false, isSilent: true)
            .With<RestorableRootSocket>()
            .With<SocketAudio>(it => (it.m_AttachAudio, it.m_RolloffDistance) = (school.Sound("Bubbles"), 10f))
            .With<ParticlesOnAttach>(it => (it.OnAttach, it.m_ParallaxParticles) = (ParticlesOnAttach.TriggerType.Play, froth));
        return Layered("Lily pad").Holding(leaf, bubbles, Packers.Growing(socket, school.Find<Toilet>().Pipe, RiseFrames, out _));
    }
}
