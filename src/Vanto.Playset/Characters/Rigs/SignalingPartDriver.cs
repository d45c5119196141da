using VantoSignalFlow;

namespace VantoPlayset.Rigs;

/// <summary>Turns a place in a rig's order into a signal. Unlike other parts, it looks for its rig only when it is authored.</summary>
public sealed class SignalingPartDriver : RigPart, ISignalProvider
{
    public event Action? Signal;

    public override RigDriver? RigDriver => m_RigDriver.OrNull();

    public override void UpdateDriver() => Signal?.Invoke();

    protected override void OnAuthored() => m_RigDriver = this.GetInParents<RigDriver>();
}
