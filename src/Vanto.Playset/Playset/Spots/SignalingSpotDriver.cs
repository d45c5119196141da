using VantoSignalFlow;

namespace VantoPlayset.Spots;

/// <summary>Turns the spot step of the loop into a signal.</summary>
public sealed class SignalingSpotDriver : Component, ISpotDriver, ISignalProvider
{
    [Authored] internal int m_DriverPriority;

    public event Action? Signal;

    public int DriverPriority => m_DriverPriority;

    public void UpdateDriver() => Signal?.Invoke();

    protected override void OnEnabled() => SpotManager.Instance?.AddDriver(this);

    protected override void OnDisabled() => SpotManager.Instance?.RemoveDriver(this);
}
