using VantoSignalFlow;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Turns chosen steps of a state into a signal.</summary>
public sealed class SignalingRigBehaviour : RigBehaviour, ISignalProvider
{
    [Authored] internal bool m_Activate;
    [Authored] internal bool m_Update;
    [Authored] internal bool m_Deactivate;

    public event Action? Signal;

    /// <summary>Whether the beginning signals.</summary>
    public bool IsActivateEnabled { get => m_Activate; set => m_Activate = value; }

    /// <summary>Whether each update signals.</summary>
    public bool IsUpdateEnabled { get => m_Update; set => m_Update = value; }

    /// <summary>Whether the end signals.</summary>
    public bool IsDeactivateEnabled { get => m_Deactivate; set => m_Deactivate = value; }

    public override void Activate() => RaiseIf(m_Activate);

    public override void Deactivate() => RaiseIf(m_Deactivate);

    public override void UpdateBehaviour() => RaiseIf(m_Update);

    private void RaiseIf(bool isEnabled)
    {
        if (isEnabled) Signal?.Invoke();
    }
}
