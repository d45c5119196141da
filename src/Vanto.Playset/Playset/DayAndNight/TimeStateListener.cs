namespace VantoPlayset.Time;

/// <summary>A listener that the scene's time-state manager tells for as long as it is enabled.</summary>
public abstract class TimeStateListener : Component, ITimeStateListener
{
    public abstract void TimeStateChanged(TimeState timeState);

    protected override void OnEnabled() => TimeStateManager.Instance?.Add(this);

    protected override void OnDisabled() => TimeStateManager.Instance?.Remove(this);
}
