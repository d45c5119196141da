namespace Nestwick.Studio.Synthesis;

/// <summary>A two-pole state-variable filter whose frequency may move while it runs.</summary>
internal struct Filter
{
    /// <summary>After so many samples a moving filter is tuned again.</summary>
    public const int TuneEvery = 32;

    private float m_BandState, m_LowState;
    private float m_Damping, m_BandGain, m_CrossGain, m_LowGain;

    /// <summary>Tunes the filter. The band output peaks at 1 whatever the resonance.</summary>
    public void Tune(double hz, double resonance)
    {
        var turn = (float)Math.Tan(Math.PI * Math.Clamp(hz, 10, Sampling.Rate * 0.45) / Sampling.Rate);
        m_Damping = (float)(1 / resonance);
        m_BandGain = 1 / (1 + turn * (turn + m_Damping));
        m_CrossGain = turn * m_BandGain;
        m_LowGain = turn * m_CrossGain;
    }

    /// <summary>Takes in one sample and gives one back.</summary>
    public float Next(float x, Pass pass)
    {
        var drive = x - m_LowState;
        var band = m_BandGain * m_BandState + m_CrossGain * drive;
        var low = m_LowState + m_CrossGain * m_BandState + m_LowGain * drive;
        m_BandState = 2 * band - m_BandState;
        m_LowState = 2 * low - m_LowState;
        return pass switch { Pass.Low => low, Pass.Band => m_Damping * band, _ => x - m_Damping * band - low };
    }
}
