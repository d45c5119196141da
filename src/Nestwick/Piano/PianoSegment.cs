using Nestwick.Touches;
using VantoAudio;
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoTouch;

namespace Nestwick.Spots;

/// <summary>One key: it sounds while it is held, for a shortest time at least, and then fades.</summary>
public sealed class PianoSegment : Component
{
    /// <summary>Raised when the key starts to sound.</summary>
    [Authored] public SceneEvent HoldTrigger = new();

    /// <summary>Raised when it stops.</summary>
    [Authored] public SceneEvent ReleaseTrigger = new();

    [Authored] internal SceneObject? m_Audio;
    [Authored] internal StretchSpring? m_StretchSpring;
    [Authored] internal float m_MinSeconds = 1f;
    [Authored] internal float m_FadeDuration = 0.25f;
    [Authored] internal float m_BaseVolume = 1f;
    private Touch? m_FirstTouch;
    private Playback m_Note;
    private MultiTouchHolder? m_MultiTouchHolder;
    private Piano? m_Piano;

    /// <summary>Why a key sounds.</summary>
    public enum PlayMode
    {
        /// <summary>It is silent.</summary>
        None,

        /// <summary>A finger has pressed it.</summary>
        Pressed,

        /// <summary>A piece was put on it.</summary>
        Socketed,
    }

    /// <inheritdoc cref="PlayMode"/>
    public PlayMode Mode { get; private set; }

    /// <summary>Who knows the fingers on the key.</summary>
    public MultiTouchHolder? MultiTouchHolder => this.CachedInChildren(ref m_MultiTouchHolder);

    /// <summary>The piano that the key belongs to.</summary>
    public Piano? Piano => this.CachedInParents(ref m_Piano);

    /// <summary>Sounds the shortest note, unless the key sounds already.</summary>
    public void PlaySingleNote()
    {
        if (Mode != PlayMode.None) return;
        Sound(PlayMode.Socketed);
        HoldTrigger.Raise();
        StopAfter(m_MinSeconds);
    }

    /// <summary>Makes the key jump, if it has a spring.</summary>
    [SceneCallable]
    public void ApplyForceToSpring(float force) => m_StretchSpring.OrNull()?.ApplyForce(new(0f, force));

    /// <summary>Presses the key, and strikes it anew if its last note still sounds.</summary>
    public void OnHold(Touch touch)
    {
        // No finger was on it any more: one that taps faster than the shortest note lasts would be heard only now and then.
        StopAllRoutines();
        if (Mode != PlayMode.None) FadeOut();
        var wasDown = Mode == PlayMode.Pressed;
        m_FirstTouch = touch;
        Sound(PlayMode.Pressed);
        if (!wasDown) Piano?.AddSegment(this);
        HoldTrigger.Raise();
    }

    /// <summary>Lets a pressed key stop as soon as it has sounded for its shortest time.</summary>
    public void OnRelease(Touch touch)
    {
        if (Mode == PlayMode.Pressed) StopAfter(Maths.Clamp(m_MinSeconds - (m_FirstTouch ??= touch).Duration, 0f, m_MinSeconds));
    }

    protected override void OnEnabled()
    {
        MultiTouchHolder?.OnHold += OnHold;
        MultiTouchHolder?.OnRelease += OnRelease;
    }

    protected override void OnDisabled()
    {
        m_MultiTouchHolder?.OnHold -= OnHold;
        m_MultiTouchHolder?.OnRelease -= OnRelease;
    }

    private void Sound(PlayMode mode)
    {
        Mode = mode;
        if (AudioUtil.PlayAudio(m_Audio) is not { } player) return;
        player.Volume = m_BaseVolume;
        player.Source.Loop = true;
        m_Note = new(player);
    }

    private void StopAfter(float seconds)
    {
        StopAllRoutines();
        StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return Wait.Seconds(seconds);
            if (Mode == PlayMode.Pressed) Piano?.RemoveSegment(this);
            ReleaseTrigger.Raise();
            Mode = PlayMode.None;
            FadeOut();
        }
    }

    private void FadeOut()
    {
        if (m_Note.Player is not { } player) return;

        // A note that came round while it fades would be heard as a second one.
        player.Source.Loop = false;
        player.FadeVolume(m_BaseVolume, 0f, m_FadeDuration, static player => player?.Stop());
    }
}
