using VantoAudio;
using VantoPlayset.Core;
using VantoTouch;

namespace VantoKinlo.UI;

/// <summary>A button that grows, shrinks and wobbles on a spring, and sounds when it appears and when it is tapped.</summary>
public sealed class BouncyScalingButton : Component
{
    /// <summary>The name of the sound of appearing.</summary>
    public const string ButtonShowAudio = "Show";

    /// <summary>The name of the sound of a tap.</summary>
    public const string ButtonTapAudio = "Tap";

    private const float SmallestScale = 0.001f;

    [Authored] internal ScaleSpring? m_Spring;
    [Authored] internal TouchAreaObserver? m_TouchHandler;
    [Authored] internal float m_BounceStrength;
    [Authored] internal bool m_RequireTap;
    private Routine? m_ShowRoutine;
    private AudioSet? m_AudioSet;

    /// <summary>The button's sounds, at or below its object.</summary>
    public AudioSet? AudioSet => this.CachedInChildren(ref m_AudioSet, includeInactive: true);

    /// <summary>The spring that scales it.</summary>
    public ScaleSpring? Spring => m_Spring.OrNull();

    /// <summary>What hears its touches.</summary>
    public TouchAreaObserver? TouchHandler => m_TouchHandler.OrNull();

    /// <summary>Sets what a tap does, or, where no tap is required, what a touch does.</summary>
    public void SetButtonAction(Action? action)
    {
        if (TouchHandler is not { } handler) return;
        if (!m_RequireTap)
        {
            handler.TouchDownDelegate = (_, _) => action?.Invoke();
            return;
        }
        handler.TouchUpDelegate = (_, touch) =>
        {
            if (!touch.IsTap) return;
            action?.Invoke();
            AudioSet?.Play(ButtonTapAudio);
        };
    }

    /// <summary>Grows to a scale, with a sound.</summary>
    public void Show(float value, bool immediate)
    {
        SetTargetScale(value, immediate);
        AudioSet?.Play(ButtonShowAudio);
    }

    /// <summary>Grows to full size after some seconds, without a sound.</summary>
    public void ShowAfterDelay(float delay, Action? showed, bool immediate)
    {
        // Only one is remembered, and an earlier one would otherwise show the button after it was hidden.
        StopRoutine(m_ShowRoutine);
        m_ShowRoutine = StartRoutine(ShowLater(delay, showed, immediate));
    }

    /// <summary>Shrinks to nothing, and forgets a delayed show.</summary>
    public void Hide(bool immediate)
    {
        StopRoutine(m_ShowRoutine);
        SetTargetScale(0f, immediate);
    }

    /// <summary>Adds to the speed at which the button swells.</summary>
    public void ApplyForce(float value) => Spring?.Scaleable?.ScaleVelocity += value;

    /// <summary>Gives the button its own push.</summary>
    public void Bounce() => ApplyForce(m_BounceStrength);

    protected override void OnAuthored()
    {
        m_Spring ??= this.GetInChildren<ScaleSpring>();
        m_TouchHandler ??= this.GetInChildren<TouchAreaObserver>();
    }

    protected override void OnFrame()
    {
        if (Spring is not { Scaleable: { } body } spring) return;
        spring.ApplySpring();
        if (body.Scale < 0f) (body.Scale, body.ScaleVelocity) = (float.Epsilon, 0f);
    }

    private IEnumerator ShowLater(float delay, Action? showed, bool immediate)
    {
        for (var elapsed = 0f; elapsed < delay; elapsed += FrameClock.Delta) yield return null;
        SetTargetScale(1f, immediate);
        showed?.Invoke();
    }

    private void SetTargetScale(float value, bool immediate)
    {
        if (Spring is not { Scaleable: { } body } spring) return;
        spring.RestOffset = (value - 1f) * body.UnscaledSize;
        if (immediate) body.Scale = MathF.Max(SmallestScale, value);
    }
}
