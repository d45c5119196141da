/*
 * Answers a tap on Continue: TitleView hands its continue action to OnRunAnimation as the
 * callback, and that restarts RunAnimation as a routine.
 */
using VantoAudio;
using VantoUtils;

namespace VantoStore;

/// <summary>Lets the Continue button sound and bounce. The callback runs at once and waits for neither.</summary>
public sealed class TitleViewAnimation : Component, StandaloneStore.IViewAnimation
{
    [Authored] internal SoundClip? m_ContinueButtonAudioClip;
    [Authored] internal SceneObject? m_ContineButtonObject;

    private Routine? m_RunAnimationRoutine;

    public void OnRunAnimation(Action? onCompleteCallback)
    {
        StopRoutine(m_RunAnimationRoutine);
        m_RunAnimationRoutine = StartRoutine(RunAnimation(onCompleteCallback));
    }

    public IEnumerator RunAnimation(Action? onCompleteCallback)
    {
        if (m_ContinueButtonAudioClip.IsAlive()) AudioManager.Instance?.Play(m_ContinueButtonAudioClip);
        if (m_ContineButtonObject.IsAlive())
        {
            // Nothing in this class switches the pulse on again after the bounce.
            m_ContineButtonObject.Get<PulseScaleBehaviour>()?.Enabled = false;
            m_ContineButtonObject.Get<BounceScaleBehaviour>()?.Trigger();
        }

        // Runs before the only yield, so stopping a run that waits there cannot lose its callback.
        onCompleteCallback?.Invoke();
        yield return null;
    }
}
