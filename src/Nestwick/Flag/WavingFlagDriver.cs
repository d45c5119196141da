using VantoPlayset.Spots;
using VantoPlayset.Spots.Common;

namespace Nestwick.Spots.Flag;

/// <summary>Waves the flags below it, the harder the further its panel has hoisted them.</summary>
public sealed class WavingFlagDriver : SpotDriver
{
    [Authored] internal SlidingPanel? m_SlidingPanel;
    [Authored] internal FlagSettings m_RaisedSettings;
    [Authored] internal FlagSettings m_LoweredSettings;

    private WavingFlag[]? m_Waves;

    /// <summary>What hoists the flags: the authored panel, or the first at or below the object.</summary>
    public SlidingPanel? SlidingPanel => this.CachedInChildren(ref m_SlidingPanel);

    /// <summary>The flags.</summary>
    public ReadOnlySpan<WavingFlag> Waves => m_Waves ??= [.. Object.GetAllInChildren<WavingFlag>()];

    public override void UpdateDriver() => UpdateWaves();

    /// <summary>Does one frame of all flags.</summary>
    public void UpdateWaves()
    {
        FollowPanel();
        foreach (var wave in Waves) wave.UpdateWave();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        foreach (var wave in Waves) wave.Init(m_RaisedSettings, m_LoweredSettings);
        FollowPanel();
    }

    private void FollowPanel()
    {
        if (SlidingPanel is not { } panel) return;
        foreach (var wave in Waves) wave.SetProgress(panel.Progress);
    }

    /// <summary>A way of waving; the velocity is in turns for each frame.</summary>
    public readonly record struct FlagSettings(float Amplitude, float Wavelength, float Velocity);
}
