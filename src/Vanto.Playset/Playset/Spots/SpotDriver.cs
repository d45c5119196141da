namespace VantoPlayset.Spots;

/// <summary>A driver that the scene's spot manager runs for as long as it is enabled.</summary>
public abstract class SpotDriver : Component, ISpotDriver
{
    public virtual int DriverPriority => 0;

    public abstract void UpdateDriver();

    protected override void OnEnabled() => SpotManager.Instance?.AddDriver(this);

    protected override void OnDisabled() => SpotManager.Instance?.RemoveDriver(this);
}
