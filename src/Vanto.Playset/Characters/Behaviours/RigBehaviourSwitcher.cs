namespace VantoPlayset.Rigs.Behaviours;

/// <summary>The state machine of a character's mood: it turns messages into switches of the driver beside it.</summary>
[Requires(typeof(RigBehaviourDriver))]
public sealed class RigBehaviourSwitcher : Component, IRigBehaviourMessageReceiver
{
    [Authored] internal Component? m_IdleState;
    [Authored] internal Component? m_LookState;
    [Authored] internal Component? m_EatReactionState;
    [Authored] internal Component? m_FaceReactionState;
    [Authored] internal Component? m_SleepState;

    private RigBehaviourDriver? m_BehaviourDriver;
    private ILookBehaviour? m_LookBehaviour;

    /// <summary>The state to which all others return.</summary>
    public IRigBehaviour? IdleState { get => m_IdleState.As<IRigBehaviour>(); set => m_IdleState = value as Component; }

    /// <summary>The state of looking at something.</summary>
    public IRigBehaviour? LookState { get => m_LookState.As<IRigBehaviour>(); set => m_LookState = value as Component; }

    /// <summary>The state after a meal.</summary>
    public IRigBehaviour? EatReactionState
    {
        get => m_EatReactionState.As<IRigBehaviour>();
        set => m_EatReactionState = value as Component;
    }

    /// <summary>The state of making a face.</summary>
    public IRigBehaviour? FaceReactionState
    {
        get => m_FaceReactionState.As<IRigBehaviour>();
        set => m_FaceReactionState = value as Component;
    }

    /// <summary>The state of sleeping.</summary>
    public IRigBehaviour? SleepState { get => m_SleepState.As<IRigBehaviour>(); set => m_SleepState = value as Component; }

    /// <summary>The driver that is switched.</summary>
    public RigBehaviourDriver? BehaviourDriver => this.Cached(ref m_BehaviourDriver);

    /// <summary>Who is told what to look at: the first look behaviour at or below the switcher.</summary>
    public ILookBehaviour? LookBehaviour => this.CachedInChildren(ref m_LookBehaviour);

    /// <summary>Whether the character sleeps.</summary>
    public bool IsSleeping => IsIn(SleepState);

    /// <summary>Whether the character is free to make a face, as it also is in its sleep.</summary>
    public bool IsIdle => IsIn(IdleState) || IsSleeping;

    public void ReceiveMessage(RigBehaviourMessage? message)
    {
        switch (message)
        {
            case LookTargetFocusMessage focus: LookAtTarget(focus.Target); break;
            case LookTargetDefocusMessage or TimeoutMessage: Idle(); break;
            case TriggerEatReactionMessage: TriggerEatReaction(); break;
            case TriggerFaceReactionMessage face: TriggerFaceReaction(face); break;
            case TriggerSleepMessage sleep: TriggerSleep(sleep); break;
        }
    }

    private bool IsIn(IRigBehaviour? state) => state is not null && BehaviourDriver?.Behaviour == state;

    private void Idle()
    {
        if (IdleState is { } idle) BehaviourDriver?.Behaviour = idle;
    }

    private void LookAtTarget(Looking.ILookTarget? target)
    {
        if (LookBehaviour is not { } look) return;
        look.Target = target;
        BehaviourDriver?.Behaviour = LookState;
    }

    private void TriggerEatReaction()
    {
        if (EatReactionState is { } eat) BehaviourDriver?.Behaviour = eat;
        else Idle();
    }

    private void TriggerFaceReaction(TriggerFaceReactionMessage message)
    {
        // Whoever is about to be fed stays hungry: a mouth that shuts, if only for a moment, lets the food fall.
        var endsLook = message.EndsLook && IsIn(LookState) && !LookTargetFocusMessage.IsTargetEdible(LookBehaviour?.Target);
        if (FaceReactionState is not { } react || !(IsIdle || endsLook || message.EndsFace && IsIn(react))) return;
        BehaviourDriver?.SetBehaviour(react, force: true);
        message.Success = true;
    }

    private void TriggerSleep(TriggerSleepMessage message)
    {
        if (message.IsSleep && SleepState is { } sleep) BehaviourDriver?.Behaviour = sleep;
        else if (IsSleeping) Idle();
    }
}
