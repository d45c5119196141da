namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Runs a rig's one current behaviour, and hands the rig's messages to its receivers.</summary>
public sealed class RigBehaviourDriver : RigPart, IRigBehaviourMessageDispatcher, IAssignableRigBehaviour
{
    [Authored] internal Component? m_Behaviour;

    private IRigBehaviourMessageReceiver[]? m_Receivers;

    /// <summary>The current behaviour; setting the same one again does nothing.</summary>
    public IRigBehaviour? Behaviour { get => m_Behaviour.As<IRigBehaviour>(); set => SetBehaviour(value, force: false); }

    /// <summary>The frame time at which the current behaviour was set.</summary>
    public float TimeBehaviourActivated { get; private set; }

    /// <summary>The seconds since then.</summary>
    public float TimeSinceBehaviourActivated => FrameClock.Time - TimeBehaviourActivated;

    /// <summary>The receivers at and below the driver when first asked for, without those of a rig that this one carries.</summary>
    public IReadOnlyList<IRigBehaviourMessageReceiver> Receivers =>
        m_Receivers ??= [.. Object.GetAllInChildren<IRigBehaviourMessageReceiver>().Where(IsOwn)];

    public void Assign(IRigBehaviour? value) => SetBehaviour(value, force: false);

    /// <summary>Ends the current behaviour and begins another; only if forced, also the same one.</summary>
    public void SetBehaviour(IRigBehaviour? behaviour, bool force)
    {
        if (!force && behaviour == Behaviour) return;
        Behaviour?.Deactivate();
        m_Behaviour = behaviour as Component;
        behaviour?.Activate();
        TimeBehaviourActivated = FrameClock.Time;
    }

    public void DispatchMessage(RigBehaviourMessage? message)
    {
        for (var i = 0; i < Receivers.Count; i++) Receivers[i].OrNull()?.ReceiveMessage(message);
    }

    public override void UpdateDriver() => Behaviour?.UpdateBehaviour();

    protected override void OnEnabled()
    {
        SetBehaviour(Behaviour, force: true);
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        Behaviour?.Deactivate();
        base.OnDisabled();
    }

    private bool IsOwn(IRigBehaviourMessageReceiver receiver) =>
        ((Component)receiver).GetInParents<IRigBehaviourMessageDispatcher>() == this;
}
