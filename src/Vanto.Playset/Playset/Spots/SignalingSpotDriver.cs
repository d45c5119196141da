using VantoSignalFlow;

namespace VantoPlayset.Spots;

/// <summary>Turns the spot step of the loop into a signal.</summary>
public sealed class SignalingSpotDriver : SpotDriver, ISignalProvider
{
    [Authored] internal int m_DriverPriority;

    public event Action? Signal;

    public override int DriverPriority => m_DriverPriority;

    public override void UpdateDriver() => Signal?.Invoke();
}
