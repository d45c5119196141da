using VantoAudio;
using VantoCore.Depth;
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Effects.Rain;

namespace Nestwick.Sprinkler;

/// <summary>
/// Turns the wish to spray into bursts of drops at a steady pace. A rain layer, if there is one, takes the drops over after
/// their first frame, so that no drop has two owners; without one they fly and shrink here.
/// </summary>
public sealed class SprinklerSplash : SplatSource
{
    [Authored] internal float m_Interval;
    [Authored] internal float m_InitialPhase;
    [Authored] internal int m_OffsetAngle;
    [Authored] internal RainLayer? m_Destination;
    [Authored] internal SceneObject? m_Audio;
    [Authored] internal Vector2 m_RandomPitchRange;
    [Authored] internal bool m_MirrorDirection;

    private Playback m_Playback;

    /// <summary>The seconds counted towards the next burst.</summary>
    public float AccumulatedTime { get; set; }

    /// <summary>The player of the last burst's sound, until that plays for somebody else.</summary>
    public AudioPlayer? AudioPlayer => m_Playback.Player;

    /// <summary>Counts one fixed step, and sprays one burst from a nozzle if it is due.</summary>
    public void CreateBurst(Moveable? moveable, Rgba color, Layer? layer)
    {
        AccumulatedTime += FrameClock.FixedStep;
        if (AccumulatedTime <= m_Interval) return;
        AccumulatedTime -= m_Interval;

        for (var i = 0; i < Density && moveable.IsAlive() && layer.IsAlive(); i++) Spray(moveable, color, layer);
        m_Playback = new(AudioUtil.PlayAudio(m_Audio));
        AudioPlayer?.Source.Pitch = Dice.Range(m_RandomPitchRange.X, m_RandomPitchRange.Y);
    }

    protected override void OnFirstFrame() => AccumulatedTime = m_InitialPhase * m_Interval;

    protected override void OnFrame() => UpdateSplats();

    private void Spray(Moveable nozzle, Rgba color, Layer layer)
    {
        var velocity = RandomVelocity(0, m_OffsetAngle) * (m_MirrorDirection ? -1f : 1f) + Vector2.UnitY * Directionality;
        if (Throw(layer, nozzle.Transform.Position, velocity, color) is not { } drop || !m_Destination.IsAlive()) return;
        HandOver(drop);
        m_Destination.Add(drop);
    }
}
