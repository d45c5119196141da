namespace Nestwick.Studio.Synthesis;

/// <summary>Another part heard through a filter.</summary>
internal sealed record Filtered(Part Inner, Pass Pass, Curve Cut, double Resonance) : Part
{
    private const double RingOut = 0.02;

    protected override void Play(Stage stage, Random random)
    {
        var tape = new Tape(stage.Tape.Channels.Length);
        Inner.AddTo(new Stage(tape), random);
        tape.Resize(tape.Length + Sampling.Samples(RingOut));
        tape.Sift(Pass, Cut, Resonance);
        if (tape.Channels is [var left, var right])
        {
            stage.Inside(0, Math.Sqrt(0.5), -1).Add(left);
            stage.Inside(0, Math.Sqrt(0.5), 1).Add(right);
        }
        else
        {
            stage.Add(tape.Channels[0]);
        }
    }
}
