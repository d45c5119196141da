using VantoSignalFlow;

namespace Nestwick;

/// <summary>Ends a chain of signals in plain calls: each signal raises a scene event.</summary>
public sealed class CallOnSignal : SignalReceiver
{
    [Authored] internal SceneEvent m_Calls = new();

    protected override void OnSignal() => m_Calls.Raise();
}
