using VantoKinlo.Creator.Outfits;
using VantoKinlo.Rigs;
using VantoKinlo.Rigs.PostProcessors;
using VantoPlayset.Looking;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;
using static VantoKinlo.KinloCharacterDefinition;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>Brings each copy of the preview to life. It bounces in after a big change, and holds still after a small one.</summary>
public sealed class CharacterPreviewBehaviour : Component
{
    private const float HoldBackSeconds = 0.15f;

    [Authored] internal float m_ReactionProbability;
    [Authored] internal float m_MinReactionInterval;
    [Authored] internal CharacterCreatorController? m_CharacterCreator;
    [Authored] internal CharacterPreviewLegLock? m_LegLocker;
    [Authored] internal GrabReactor? m_GrabReactor;
    [Authored] internal TimeoutBehaviour? m_EatReactionTimeoutBehaviour;
    [Authored] internal TimeoutBehaviour? m_FaceReactionTimeoutBehaviour;
    [Authored] internal LookTargetFocuser? m_LookTargetFocuser;
    [Authored] internal LookTargetDefocuser? m_LookTargetDefocuser;

    private bool m_OwesBounce;

    /// <summary>Whether the edits since the last copy were big enough for the next to bounce in.</summary>
    public bool AllowInitialBodyReaction { get; set; }

    /// <summary>Whether no copy has been shown yet.</summary>
    public bool IsFirstPreview { get; set; } = true;

    /// <summary>The character as it was before the first change of clothes since the last copy.</summary>
    public KinloCharacterDefinition? LastCharacterDefinition { get; set; }

    /// <summary>The legs that take their pose at once at the end of this frame.</summary>
    public MountedRigPostProcessor? MountedRigPostProcessor { get => field.OrNull(); set; }

    /// <summary>When a copy last reacted unasked.</summary>
    public float LastReactionTime { get; set; }

    /// <summary>What runs the present copy's behaviours.</summary>
    public RigBehaviourDriver? RigBehaviourDriver { get => field.OrNull(); set; }

    /// <summary>The editing service.</summary>
    public CharacterCreatorController? CharacterCreator => m_CharacterCreator.OrNull();

    /// <summary>What triggers the reactions.</summary>
    public GrabReactor? GrabReactor => m_GrabReactor.OrNull();

    /// <summary>The chance that a new copy greets the child.</summary>
    public float ReactionProbability => m_ReactionProbability;

    /// <summary>The fewest seconds between two greetings.</summary>
    public float MinReactionInterval => m_MinReactionInterval;

    /// <summary>What keeps a standing copy's feet still.</summary>
    public CharacterPreviewLegLock? LegLocker => m_LegLocker.OrNull();

    /// <summary>The model for how long a copy answers food.</summary>
    public TimeoutBehaviour? EatReactionTimeoutBehaviour => m_EatReactionTimeoutBehaviour.OrNull();

    /// <summary>The model for how long a copy makes a face.</summary>
    public TimeoutBehaviour? FaceReactionTimeoutBehaviour => m_FaceReactionTimeoutBehaviour.OrNull();

    /// <summary>The model for what a copy notices.</summary>
    public LookTargetFocuser? LookTargetFocuser => m_LookTargetFocuser.OrNull();

    /// <summary>The model for when a copy looks away again.</summary>
    public LookTargetDefocuser? LookTargetDefocuser => m_LookTargetDefocuser.OrNull();

    private bool ShouldReact =>
        !IsFirstPreview
        && CharacterCreator?.View?.CurrentView is not { AllowRandomCharacterPreviewReactions: false }
        && FrameClock.Time - LastReactionTime > MinReactionInterval
        && ReactionProbability > 0f
        && Dice.Value <= ReactionProbability;

    /// <summary>Equips a copy that is not awake yet.</summary>
    public void AddBehaviours(KinloCharacter character)
    {
        if (CharacterCreator?.GetCharacterPart(character) is not { } part) return;
        if (part.GetInChildren<KinloBehaviourCatalog>(includeInactive: true) is not { } catalog) return;
        RigBehaviourDriver = catalog.RigBehaviourDriver;
        if (RigBehaviourDriver is not { } driver) return;

        var switcher = driver.Object.GetOrAdd<RigBehaviourSwitcher>();
        switcher.IdleState = catalog.Idle;
        switcher.LookState = catalog.Look;
        switcher.EatReactionState = catalog.EatReaction;
        switcher.FaceReactionState = catalog.FaceReaction;
        switcher.SleepState = catalog.Sleep;
        AddInto(switcher.FaceReactionState, FaceReactionTimeoutBehaviour, (timeout, model) => timeout.Duration = model.Duration);
        AddInto(switcher.EatReactionState, EatReactionTimeoutBehaviour, (timeout, model) => timeout.Duration = model.Duration);

        var face = part.GetInChildren<Face>(includeInactive: true);
        GrabReactor?.Face = face;
        GrabReactor?.FaceBehaviour = (switcher.FaceReactionState as Component)?.Get<FaceBehaviour>();
        LegLocker?.Lock(part);

        AddInto(switcher.IdleState, LookTargetFocuser, (focuser, model) => CopyAttention(focuser, model, face));
        AddInto(switcher.LookState, LookTargetDefocuser, (defocuser, model) =>
        {
            CopyAttention(defocuser, model, face);
            defocuser.AttentionSpan = model.AttentionSpan;
        });
        driver.Object.GetOrAdd<BodyReactionActivator>().BodyReaction = catalog.BodyReaction;

        // A body whose idle state comes round again at every blink cannot have its bounce in there, and is given one.
        m_OwesBounce = AllowInitialBodyReaction && catalog.Idle?.Behaviours.Contains(catalog.BodyReaction) is not true;
        if (!AllowInitialBodyReaction) HoldBack(character, catalog);
        (LastCharacterDefinition, AllowInitialBodyReaction) = (null, false);
    }

    /// <summary>The same as <see cref="AddBehaviours"/>.</summary>
    public void PostProcessCharacter(KinloCharacter character) => AddBehaviours(character);

    /// <summary>Hears that a copy stands in place, and now and then lets it greet the child.</summary>
    public void OnNewPreviewCharacterReady(KinloCharacter character)
    {
        GrabReactor?.ForgetDispatchers();
        if (m_OwesBounce) RigBehaviourDriver?.DispatchMessage(new TriggerBodyReactionMessage());
        if (ShouldReact)
        {
            React();
            LastReactionTime = FrameClock.Time;
        }

        IsFirstPreview = false;
    }

    /// <summary>Makes the copy react.</summary>
    public void React() => GrabReactor?.TriggerReaction();

    /// <summary>Makes the copy show an expression, silently.</summary>
    public void TriggerExpression(string? expressionKeyword) => GrabReactor?.TriggerExpression(expressionKeyword);

    /// <summary>Makes the copy look at something.</summary>
    public void LookAt(ILookTarget target) => RigBehaviourDriver?.DispatchMessage(new LookTargetFocusMessage(target));

    protected override void OnEnabled()
    {
        if (m_CharacterCreator is not { } creator) return;
        creator.DidStartNewCharacter += OnDidStartNewCharacter;
        creator.WillApplyRig += OnWillApplyRig;
        creator.WillApplyMount += OnWillApplyMount;
        creator.WillApplyOutfit += OnWillApplyOutfit;
        creator.DidApplyOutfit += OnDidApplyOutfit;
    }

    protected override void OnDisabled()
    {
        if (m_CharacterCreator is not { } creator) return;
        creator.DidStartNewCharacter -= OnDidStartNewCharacter;
        creator.WillApplyRig -= OnWillApplyRig;
        creator.WillApplyMount -= OnWillApplyMount;
        creator.WillApplyOutfit -= OnWillApplyOutfit;
        creator.DidApplyOutfit -= OnDidApplyOutfit;
    }

    protected override void OnAfterUpdate()
    {
        MountedRigPostProcessor?.Apply(instant: true);
        MountedRigPostProcessor = null;
    }

    private static void AddInto<T>(IRigBehaviour? state, T? model, Action<T, T> copySettings) where T : Component
    {
        if (state is not Component owner || !owner.IsAlive() || model is null) return;
        var behaviour = owner.Object.GetOrAdd<T>();
        copySettings(behaviour, model);
        if (state is not ICompoundBehaviour compound) return;

        // A body that comes with such a behaviour would otherwise run it twice a frame.
        compound.RemoveBehaviour(behaviour);
        compound.AddBehaviour(behaviour);
    }

    private static void CopyAttention(AttentionBehaviour behaviour, AttentionBehaviour model, Face? face)
    {
        behaviour.Face = face;
        behaviour.Interval = model.Interval;
        behaviour.ViewExtent = model.ViewExtent;
    }

    private static IEnumerator AddBehaviourAsync(ICompoundBehaviour compound, Component behaviour)
    {
        yield return Wait.Seconds(HoldBackSeconds);
        if (compound.IsAlive() && behaviour.IsAlive()) compound.AddBehaviour(behaviour);
    }

    private void HoldBack(KinloCharacter character, KinloBehaviourCatalog catalog)
    {
        MountedRigPostProcessor = character.GetInChildren<MountedRigPostProcessor>(includeInactive: true);
        if (catalog.Idle is not { } idle) return;
        if (catalog.BodyReaction is { } bounce && idle.Behaviours.Contains(bounce))
        {
            idle.RemoveBehaviour(bounce);
            StartRoutine(AddBehaviourAsync(idle, bounce));
        }

        if (idle.RemoveBehaviour<FaceBehaviour>() is { } face) StartRoutine(AddBehaviourAsync(idle, face));
    }

    private void OnDidStartNewCharacter(KinloCharacterDefinition definition) => AllowInitialBodyReaction = true;

    private void OnWillApplyRig(KinloCharacterDefinition definition, string rigId) => AllowInitialBodyReaction = true;

    private void OnWillApplyMount(KinloCharacterDefinition definition, string? newMountPartId)
    {
        var mountPartId = KinloCharacterDefinitionUtil.GetMountPartId(definition, m_CharacterCreator!.GetCharacterPart(definition));
        AllowInitialBodyReaction |= (mountPartId ?? "") != (newMountPartId ?? "");
    }

    private void OnWillApplyOutfit(KinloCharacterDefinition definition, IOutfit outfit) => LastCharacterDefinition ??= new(definition);

    private void OnDidApplyOutfit(KinloCharacterDefinition definition, IOutfit outfit)
    {
        if (AllowInitialBodyReaction || m_CharacterCreator!.GetCharacterPart(LastCharacterDefinition) is not { } before) return;

        // Without their colours, which would add up to as much as another part: clothes have many parts, all of one colour.
        var parts = before.Slots?.ConvertAll(static slot =>
            new KinloSlotDefinition { Identifier = slot.Identifier, Part = new() { Identifier = slot.Part?.Identifier } });
        var difference = KinloCharacterDefinitionUtil.CompareSlottedParts(m_CharacterCreator.GetCharacterPart(definition), parts);
        AllowInitialBodyReaction = difference >= KinloCharacterDefinitionUtil.SlotWeight;
    }
}
