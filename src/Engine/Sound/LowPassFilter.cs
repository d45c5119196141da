namespace Engine;

/// <summary>Muffles the sources on its own object, as a closed door would.</summary>
public sealed class LowPassFilter : Component
{
    private const float Lowest = 10f;

    [Authored] internal float m_Cutoff = 5000f;

    /// <summary>The frequency in hertz above which sound is taken away; from 20,000 on, none is.</summary>
    public float Cutoff { get => m_Cutoff; set => m_Cutoff = value; }

    /// <summary>How many octaves below an open filter a source is cut off: the scale on which a glide sounds even.</summary>
    internal static float MufflingOf(SoundSource source) => source.Get<LowPassFilter>() is { Enabled: true } filter
        ? MathF.Log2(LowPass.Open / SoundSource.Within(filter.m_Cutoff, Lowest, LowPass.Open))
        : 0f;
}
