using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;
using VantoTouch;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>Makes the character below it react: with its face if that is free, else with its body.</summary>
public sealed class GrabReactor : Component
{
    [Authored] internal Grabbable? m_Grabbable;
    [Authored] internal float m_BodyReactionInterval;

    private readonly List<IRigBehaviourMessageDispatcher> m_MessageDispatchers = [];

    /// <summary>What a finger taps.</summary>
    public Grabbable? Grabbable => m_Grabbable.OrNull();

    /// <summary>The character's face.</summary>
    public Face? Face { get => field.OrNull(); set; }

    /// <summary>What shows the expressions of a face reaction.</summary>
    public FaceBehaviour? FaceBehaviour { get => field.OrNull(); set; }

    /// <summary>When the reactor was last switched on.</summary>
    public float TimeEnabled { get; set; }

    /// <summary>When the last reaction began.</summary>
    public float TimeLastTriggered { get; set; }

    /// <summary>Seconds since the reactor was switched on.</summary>
    public float TimeSinceEnabled => FrameClock.Time - TimeEnabled;

    /// <summary>Seconds since the last reaction began.</summary>
    public float TimeSinceTriggered => FrameClock.Time - TimeLastTriggered;

    /// <summary>Who takes messages for the character.</summary>
    public IReadOnlyList<IRigBehaviourMessageDispatcher> MessageDispatchers =>
        m_MessageDispatchers.Count == 0 || m_MessageDispatchers.Exists(dispatcher => !dispatcher.IsAlive())
            ? Object.GetAllInChildren(includeInactive: true, m_MessageDispatchers)
            : m_MessageDispatchers;

    /// <summary>Whether there is a character to talk to.</summary>
    public bool CanDispatchMessages => MessageDispatchers.Count > 0;

    /// <summary>Whether the last reaction is long enough ago.</summary>
    public bool CanTriggerBodyReaction => CanDispatchMessages && TimeSinceTriggered > m_BodyReactionInterval;

    /// <summary>Whether, besides, there is a face.</summary>
    public bool CanTriggerFaceReaction => CanTriggerBodyReaction && Face is not null;

    /// <summary>Whether, besides, its expression can be chosen.</summary>
    public bool CanTriggerExpression => CanTriggerFaceReaction && FaceBehaviour is not null;

    /// <summary>Lets the next message look for its receivers anew, because another character stands here.</summary>
    public void ForgetDispatchers() => m_MessageDispatchers.Clear();

    /// <summary>Makes the character react.</summary>
    public void TriggerReaction()
    {
        if (!TriggerFaceReaction()) TriggerBodyReaction();
    }

    /// <summary>Makes the character react with a certain face, and without a sound of its own.</summary>
    public void TriggerExpression(string? expressionKeyword)
    {
        if (!TriggerFaceExpression(expressionKeyword)) TriggerBodyReaction();
    }

    /// <summary>Asks for a face reaction with its voice; says whether one began.</summary>
    public bool TriggerFaceReaction() => CanTriggerFaceReaction && AskForFaceReaction(isSilent: false);

    /// <summary>Asks for the first expression with this word in its name, without its voice; says whether a reaction began.</summary>
    public bool TriggerFaceExpression(string? expressionKeyword)
    {
        if (!CanTriggerExpression) return false;
        var named = Array.Find(FaceBehaviour!.Expressions, face => face?.Name.Contains(expressionKeyword ?? "") ?? false);
        if (named is null) Log.Warning($"No expression including the word {expressionKeyword} found", this);
        else FaceBehaviour.Expression = named;
        return AskForFaceReaction(isSilent: true);
    }

    /// <summary>Asks for a body reaction.</summary>
    public void TriggerBodyReaction()
    {
        if (!CanTriggerBodyReaction) return;
        DispatchMessage(new TriggerBodyReactionMessage());
        TimeLastTriggered = FrameClock.Time;
    }

    /// <summary>Hands a message to the character.</summary>
    public void DispatchMessage(RigBehaviourMessage message)
    {
        foreach (var dispatcher in MessageDispatchers.ToArray()) dispatcher.DispatchMessage(message);
    }

    protected override void OnAuthored() => m_BodyReactionInterval = 0.35f;

    protected override void OnEnabled()
    {
        TimeEnabled = FrameClock.Time;
        m_Grabbable?.OnRelease += OnRelease;
    }

    protected override void OnDisabled() => m_Grabbable?.OnRelease -= OnRelease;

    private bool AskForFaceReaction(bool isSilent)
    {
        FaceBehaviour?.IgnoreAudio = isSilent;
        var message = new TriggerFaceReactionMessage();
        DispatchMessage(message);
        if (message.Success) TimeLastTriggered = FrameClock.FixedTime;
        return message.Success;
    }

    private void OnRelease(Grabbable grabbable, Touch touch)
    {
        if (touch.IsTap) TriggerReaction();
    }
}
