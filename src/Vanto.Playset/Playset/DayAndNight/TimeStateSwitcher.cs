using VantoPlayset.Core;
using VantoTouch;

namespace VantoPlayset.Time;

/// <summary>Sets the scene's time when something is tapped.</summary>
public sealed class TimeStateSwitcher : Component
{
    /// <summary>The time that a tap brings.</summary>
    [Authored] public TimeState TimeState;

    /// <summary>What has to be tapped.</summary>
    [Authored] public Grabbable? Grabbable;

    /// <summary>Sets the time if the finger that let go was a tap.</summary>
    public void OnRelease(Grabbable grabbable, Touch touch)
    {
        if (touch.IsTap) TimeStateManager.Instance?.SetTime(TimeState);
    }

    protected override void OnEnabled() => Grabbable?.OnRelease += OnRelease;

    protected override void OnDisabled() => Grabbable?.OnRelease -= OnRelease;
}
