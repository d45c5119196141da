namespace VantoPlayset.Spots.PeriodicMotion.Utils;

/// <summary>A sine, given by its height, its rate and where it starts.</summary>
public record struct SineWave
{
    /// <summary>The height of the crests.</summary>
    [Authored] public float Amplitude;

    /// <summary>The cycles in one unit of x.</summary>
    [Authored] public float Frequency;

    /// <summary>The share of a cycle that has passed at x = 0.</summary>
    [Authored] public float Phase;

    /// <summary>Makes one of its three values.</summary>
    public SineWave(float amplitude, float frequency, float phase)
    {
        Amplitude = amplitude;
        Frequency = frequency;
        Phase = phase;
    }

    /// <summary>The value at a place.</summary>
    public readonly float Evaluate(float x) => Amplitude * MathF.Sin(MathF.Tau * (Frequency * x + Phase));
}
