namespace VantoSignalFlow;

/// <summary>Signals each time it is enabled.</summary>
public sealed class SignalOnEnable : SignalSource
{
    protected override void OnEnabled() => RaiseSignal();
}

/// <summary>Signals once, before its first frame.</summary>
public sealed class SignalOnStart : SignalSource
{
    protected override void OnFirstFrame() => RaiseSignal();
}

/// <summary>Signals in every frame.</summary>
public sealed class SignalOnUpdate : SignalSource
{
    protected override void OnFrame() => RaiseSignal();
}
