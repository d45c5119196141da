using VantoPlayset.Audio;
using VantoPlayset.Core;

namespace Nestwick.Audio;

/// <summary>Plays a sound when a finger comes down on a sensor.</summary>
public sealed class AudioOnTouch : Component
{
    [Authored] internal SceneObject? m_Audio;
    [Authored] internal PassiveTouchSensor? m_PassiveTouchSensor;
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal float m_RolloffDistance = 5f;
    [Authored] internal Vector2 m_RolloffOrigin;

    /// <summary>The sensor: the authored one, or the one on the object.</summary>
    public PassiveTouchSensor? Sensor => this.Cached(ref m_PassiveTouchSensor);

    protected override void OnEnabled() => Sensor?.OnTrigger += PlayAudio;

    protected override void OnDisabled() => m_PassiveTouchSensor?.OnTrigger -= PlayAudio;

    private void PlayAudio()
    {
        if (AudioOnEnable.IsEnabled) AudioUtil.PlayFrom(m_Audio, m_Moveable.OrNull()?.Position, m_RolloffOrigin, m_RolloffDistance);
    }
}
