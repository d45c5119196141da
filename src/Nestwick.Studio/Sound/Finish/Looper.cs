namespace Nestwick.Studio.Synthesis;

/// <summary>Makes loops without a seam.</summary>
internal static class Looper
{
    /// <summary>
    /// Folds everything after the end of the loop back onto its beginning. Notes, drops and echoes that ring over the joint
    /// then go on where the loop starts again.
    /// </summary>
    public static void Wrap(Tape tape, double seconds)
    {
        // An even length, so that the loop can be stored at half the rate.
        var length = Sampling.Samples(seconds / 2) * 2;
        foreach (var samples in tape.Channels)
            for (var i = length; i < samples.Length; i++) samples[i % length] += samples[i];
        tape.Resize(length);
    }

    /// <summary>
    /// A level for lasting noise in a loop: play it for the loop plus the overlap, and <see cref="Wrap"/> lays its fading end
    /// over its rising start with even power.
    /// </summary>
    public static Curve Overlap(double loop, double overlap) => Curve.Swell(overlap, loop + overlap, overlap);
}
