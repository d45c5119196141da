using VantoPlayset.Core;
using VantoPlayset.PeriodicMotion;
using VantoPlayset.Rigs;

namespace Nestwick.Studio.Specials;

/// <summary>Parts that are never quite still.</summary>
internal static class Fidgets
{
    /// <summary>Its feelers search about, by two waves that seldom meet.</summary>
    public static void Feelers(CharacterTemplate who) => SwayEars(who, degrees: 9f, (joint, side) =>
    {
        joint.Holding(Thing("Waves").With(out CompoundRunningWave sum)
            .Holding(Sine(frames: 150f + 20f * side, out _), Sine(frames: 61f - 6f * side, out _, strength: 0.5f)));
        return sum;
    });

    /// <summary>Its gills fan together.</summary>
    public static void Gills(CharacterTemplate who) => SwayEars(who, degrees: 8f, (joint, side) =>
    {
        joint.Holding(Sine(frames: 110f, out var wave, strength: side));
        return wave;
    });

    /// <summary>Its head dips twice, and then waits.</summary>
    public static void Pecks(CharacterTemplate who)
    {
        var dips = Antics.Through((0f, 0f), (0.6f, 0f), (0.67f, -1f), (0.76f, 0f), (0.83f, -1f), (1f, 0f));
        var neck = who.Limbs.JointAbove("head", "neck");
        who.Limbs.JointAbove("head", "dip").With(out Moveable head);
        neck.With(out RunningAnimationCurve wave, it => (it.Curve, it.PhaseStep) = (dips, 1f / 140f))
            .With<RunningWaveBobDriver>(it =>
            {
                (it.m_Source, it.m_Target) = (wave, head);
                it.m_Amplitude = 0.22f;
            });
    }

    /// <summary>Its spines puff up and shrink as it is shaken.</summary>
    public static void Puffs(CharacterTemplate who) => who.Limbs["body"]
        .With<Scaleable>(body => body.Mass = 1f)
        .With<ScaleSpring>(spring =>
        {
            (spring.Stiffness, spring.Damping) = (0.06f, 0.15f);
            spring.ScaleLimit = 0.16f;
        })
        .With<ScalingMotionReactor>()
        .With<PartDriver>();

    // On a joint of its own, since a wave overwrites the angle of a sprung one.
    private static void SwayEars(CharacterTemplate who, float degrees, Func<Sketch, float, Component> addWave)
    {
        foreach (var ear in who.Limbs.Of("ear").ToList())
        {
            var joint = who.Limbs.JointAbove(ear, $"swaying-{ear}").With(out Rotatable swing);
            var wave = addWave(joint, Limbs.Outwards(ear));
            joint.With<RunningWaveRotationDriver>(it =>
            {
                (it.m_Source, it.m_Target) = (wave, swing);
                it.m_Amplitude = degrees;
            });
        }
    }

    private static Sketch Sine(float frames, out RunningSine wave, float strength = 1f) =>
        Thing("Wave").With(out wave, it => (it.Amplitude, it.PhaseStep) = (strength, 1f / frames));
}
