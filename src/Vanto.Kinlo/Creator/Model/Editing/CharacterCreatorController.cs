/*
 * Keeps one character record and a preview rig in step with it. EditCharacter opens a record,
 * dates the session on first use, has the rig assembled and shows the hub. The Apply methods then
 * share one path: check the input, raise the Will events, change the record, raise
 * DidChangeCharacter and the Did events, and call UpdatePreview. That method starts an assembly or
 * a retrofit and hands the factory the handle of the run before it, so that quick picks replace
 * each other. OnPreviewAssembled takes over the finished rig and only then tells the listeners.
 */
using VantoCore.Depth;
using VantoKinlo.Content;
using VantoKinlo.Creator.Outfits;
using VantoKinlo.Creator.Views;
using VantoKinlo.Rigs;
using VantoKinlo.Utils;
using static VantoKinlo.KinloCharacterDefinition;

namespace VantoKinlo.Creator;

/// <summary>The editing service: every step changes the character through it.</summary>
public sealed class CharacterCreatorController : Component, ICharacterCreator
{
    [Authored] internal Component? m_View;
    [Authored] internal KinloCharacterFactory? m_CharacterFactory;
    [Authored] internal Component? m_OutfitFilter;
    [Authored] internal ReleaseAfterOutfitFilter? m_ReleaseAfterFilter;
    [Authored] internal Layer? m_CharacterPreviewLayer;
    [Authored] internal List<Component?> m_Steps = [];
    [Authored] internal ResourceEquivalenceInfo? m_ResourceEquivalenceInfo;
    [Authored] internal RandomCharacter? m_RandomCharacter;

    /// <summary>
    /// Built from the table at the first check with a non-empty identifier and kept from then on,
    /// so later changes to the table go unnoticed.
    /// </summary>
    private HashSet<string>? m_BaseCharacterRigPartIdentifierLookup;
    private KinloCharacterDefinition? m_CharacterDefinition;
    /// <summary>
    /// Describes the run that was started last. The next UpdatePreview reads it to decide what to
    /// do with that run before overwriting it.
    /// </summary>
    private bool m_IsAssemblingAnew;

    /// <summary>
    /// Raised before the preview is built, and only if the opened record differs from the current
    /// one.
    /// </summary>
    public event Action<KinloCharacterDefinition>? DidStartNewCharacter;
    public event Action<KinloCharacter>? CharacterPreviewGenerated;
    public event Action<KinloCharacterDefinition, string>? WillApplyRig;
    public event Action<KinloCharacterDefinition, string>? DidApplyRig;
    public event Action<KinloCharacterDefinition, string?>? WillApplyMount;
    public event Action<KinloCharacterDefinition, string?>? DidApplyMount;
    public event Action<KinloCharacterDefinition, IOutfit>? WillApplyOutfit;
    public event Action<KinloCharacterDefinition, IOutfit>? DidApplyOutfit;
    public event Action<KinloCharacterDefinition, Dictionary<string, string?>>? WillApplyProperties;
    public event Action<KinloCharacterDefinition, Dictionary<string, string?>>? DidApplyProperties;
    /// <summary>
    /// Comes before the matching Did event, when the record already holds the change but the
    /// preview does not.
    /// </summary>
    public event Action<KinloCharacterDefinition>? DidChangeCharacter;

    /// <summary>Raised once, at the first preview after a record was opened; opening another drops the listeners.</summary>
    public event Action<KinloCharacterDefinition>? ReadyToEdit;

    /// <summary>
    /// Null from the start of EditCharacter until the assembly is done. During a change of body the
    /// old rig stays here until the new one arrives.
    /// </summary>
    public KinloCharacter? CharacterPreview { get => field.OrNull(); private set; }

    /// <summary>
    /// Holds its default value until the first EditCharacter.
    /// </summary>
    public CreatorSessionDetail SessionDetail { get; private set; }

    public KinloCharacterFactory CharacterFactory => m_CharacterFactory ?? throw new InvalidOperationException($"{this} has no factory.");

    /// <summary>
    /// A read before any EditCharacter makes a default record without raising DidStartNewCharacter.
    /// </summary>
    public KinloCharacterDefinition CharacterDefinition => m_CharacterDefinition ??= CreateDefaultDefinition();

    public ICharacterCreatorView? View => m_View.As<ICharacterCreatorView>();

    public IOutfitFilter? OutfitFilter => m_OutfitFilter.As<IOutfitFilter>();

    /// <summary>The bodies, and the counterparts of all parts on them.</summary>
    public ResourceEquivalenceInfo ResourceEquivalenceInfo =>
        m_ResourceEquivalenceInfo ?? throw new InvalidOperationException($"{this} has no table of equivalences.");

    /// <summary>What makes default records.</summary>
    public RandomCharacter? RandomCharacter => m_RandomCharacter.OrNull();

    /// <summary>What dates the session.</summary>
    public ReleaseAfterOutfitFilter? ReleaseAfterFilter => m_ReleaseAfterFilter.OrNull();

    /// <summary>The steps, in the order in which the hub hears of them.</summary>
    public IReadOnlyList<Component?> Steps => m_Steps;

    private string? ActiveAssemblyHandle { get; set; }

    private bool IsSessionInitialized { get; set; }

    public void CreateNewCharacter(Action<KinloCharacterDefinition>? readyToEdit) => EditCharacter(null, readyToEdit);

    public void EditCharacter(KinloCharacterDefinition? definition, Action<KinloCharacterDefinition>? readyToEdit)
    {
        // The old rig goes first, so that listeners of DidStartNewCharacter cannot pick up a
        // preview of the previous record.
        CharacterCreatorUtil.Destroy(CharacterPreview?.Object);
        CharacterPreview = null;
        if (!IsSessionInitialized) InitializeSession();

        definition ??= CreateDefaultDefinition();
        if (definition != m_CharacterDefinition)
        {
            m_CharacterDefinition = definition;
            DidStartNewCharacter?.Invoke(definition);
        }
        // Set before the update, because OnPreviewAssembled takes the listeners from here.
        ReadyToEdit = readyToEdit;
        UpdatePreview(anew: true);
        View?.ShowCharacterHub();
    }

    public void ApplyOutfit(IOutfit? outfit)
    {
        // An outfit without parts is dropped silently, while a record without a body logs an
        // error; neither raises an event.
        if (outfit is not { OutfitParts.Count: > 0 } || RequireCharacterPart() is not { } part) return;
        WillApplyOutfit?.Invoke(CharacterDefinition, outfit);
        KinloCharacterDefinitionUtil.UpdateDefinition(part, OutfitUtil.GetDefinitions(outfit));
        Announce(DidApplyOutfit, outfit);
        UpdatePreview(anew: false);
    }

    public void ApplyProperties(Dictionary<string, string?>? properties)
    {
        if (properties is not { Count: > 0 }) return;
        WillApplyProperties?.Invoke(CharacterDefinition, properties);
        // The merge runs before Announce is entered. If it reports no change, DidChangeCharacter
        // is left out, but DidApplyProperties is still raised.
        Announce(DidApplyProperties, properties, changed: CharacterDefinition.MergeProperties(properties));
        UpdatePreview(anew: false);
    }

    public void ApplyCharacterRigAndOutfit(string? rigId, IOutfit? outfit)
    {
        if (!IsCharacterRigPart(rigId) || outfit is not { OutfitParts.Count: > 0 }) return;
        // A body that the record already has needs no remapping, so the outfit alone is applied
        // and the rig can be retrofitted.
        if (KinloCharacterDefinitionUtil.FindPart(CharacterDefinition, rigId) is null) ChangeRig(rigId!, outfit);
        else ApplyOutfit(outfit);
    }

    public void ApplyCharacterRig(string? rigId)
    {
        // Unlike the method with an outfit, this does not look whether the record has the body
        // already: the same identifier again remaps and assembles anew.
        if (IsCharacterRigPart(rigId)) ChangeRig(rigId!, null);
    }

    public void ApplyMount(string? partId, string? slotId, Dictionary<string, string?>? properties)
    {
        if (RequireCharacterPart() is not { } part) return;
        WillApplyMount?.Invoke(CharacterDefinition, partId);
        CharacterDefinition.ChangeMount(part, partId, slotId, properties);
        Announce(DidApplyMount, partId);
        UpdatePreview(anew: false);
    }

    public KinloPartDefinition? GetCharacterPart(KinloCharacterDefinition? definition) => FirstRigAmong(definition?.Parts);

    /// <summary>The body of an assembled rig, also when that is switched off or sits in a mount.</summary>
    public KinloPart? GetCharacterPart(KinloCharacter character) =>
        character.GetComponentsInChildrenUntilAnother<KinloPart, KinloCharacter>(includeInactive: true)
            .Find(part => IsCharacterRigPart(part.Identifier));

    /// <summary>
    /// An empty identifier is answered without touching the table, which throws if it is not
    /// assigned.
    /// </summary>
    public bool IsCharacterRigPart(string? partId) =>
        !string.IsNullOrEmpty(partId)
        && (m_BaseCharacterRigPartIdentifierLookup ??= [.. ResourceEquivalenceInfo.RigPartIdentifiers.OfType<string>()]).Contains(partId);

    protected override void OnCreated()
    {
        KinloAssetCatalog.IsResourceCacheEnabled = true;
        DidChangeCharacter += KinloProjectConfig.NotifyCharacterEdited;
    }

    /// <summary>
    /// Searches depth first and stops at the first body. With a wheelchair that holds the body in a
    /// slot, the wheelchair fails the check, its slots are searched and the body is returned.
    /// Missing parts and slots count as no match.
    /// </summary>
    private KinloPartDefinition? FirstRigAmong(IEnumerable<KinloPartDefinition?>? parts) => parts?
        .Select(part => IsCharacterRigPart(part?.Identifier) ? part : FirstRigAmong(part?.Slots?.Select(static slot => slot.Part)))
        .FirstOrDefault(static found => found is not null);

    private KinloPartDefinition? RequireCharacterPart()
    {
        var part = GetCharacterPart(CharacterDefinition);
        if (part is null) Log.Error($"No character part found in definition\n{CharacterDefinition.ToJson(true)}", this);
        return part;
    }

    private KinloCharacterDefinition CreateDefaultDefinition()
    {
        if (RandomCharacter is { } generator) return generator.Generate();
        Log.Warning("Unable to make a proper default character", this);
        return new();
    }

    private void InitializeSession()
    {
        IsSessionInitialized = true;
        // Set before the steps are asked, since their answers concern this session and the
        // previous one.
        SessionDetail = new(CharacterCreatorUtil.GetLastSessionDateTime(), ReleaseAfterFilter?.CurrentDateTime ?? FrameClock.LocalNow);
        Log.Info(SessionDetail.ToString(), this);
        foreach (var entry in m_Steps)
        {
            if (entry.As<ICharacterCreatorStep>() is not { } step) continue;
            View?.SetStepViewDetail(step.View, new(step.HasNewContent, !step.HasContent));
        }
        // Written last: if it came before the reading above, the previous session would seem to be
        // this one and nothing would count as new.
        CharacterCreatorUtil.SetLastSessionDateTime(SessionDetail.SessionDateTime);
    }

    private void ChangeRig(string rigId, IOutfit? outfit)
    {
        if (RequireCharacterPart() is not { } part) return;
        WillApplyRig?.Invoke(CharacterDefinition, rigId);
        // Both Will events come before the first change, so their listeners still see the old body
        // and clothes.
        if (outfit is not null) WillApplyOutfit?.Invoke(CharacterDefinition, outfit);

        part.Identifier = rigId;
        ResourceEquivalenceInfo.RemapProperties(CharacterDefinition.Properties, rigId);
        ResourceEquivalenceInfo.RemapSlots(part, rigId);
        // Follows the remapping, so that the outfit's parts go in as they are and are not remapped
        // themselves.
        if (outfit is not null) KinloCharacterDefinitionUtil.UpdateDefinition(part, OutfitUtil.GetDefinitions(outfit));

        Announce(DidApplyRig, rigId);
        // With an outfit, DidChangeCharacter is raised a second time here, yet the preview is
        // built only once, below.
        if (outfit is not null) Announce(DidApplyOutfit, outfit);
        UpdatePreview(anew: true);
    }

    private void Announce<T>(Action<KinloCharacterDefinition, T>? didApply, T applied, bool changed = true)
    {
        if (changed) DidChangeCharacter?.Invoke(CharacterDefinition);
        didApply?.Invoke(CharacterDefinition, applied);
    }

    private void UpdatePreview(bool anew)
    {
        // The options must be filled before the two fields below change: they take the handle and
        // the kind of the previous run, not of the one about to start.
        var options = new KinloCharacterFactory.Options
        {
            Definition = CharacterDefinition,
            PreviousHandle = ActiveAssemblyHandle,

            // A stopped assembly leaves half a rig behind; a stopped retrofit leaves the live preview, which is still needed.
            ShouldDestroyPreviousHandle = m_IsAssemblingAnew,
            HandleAssigned = handle => ActiveAssemblyHandle = handle,
            Assembled = OnPreviewAssembled,
        };
        // Cleared before the factory is called, since clearing it afterwards could wipe a handle
        // assigned during the call.
        ActiveAssemblyHandle = null;
        // Without a live preview there is nothing to retrofit, so even a change of clothes
        // assembles anew.
        m_IsAssemblingAnew = anew || CharacterPreview is null;
        if (m_IsAssemblingAnew) CharacterFactory.Assemble(options);
        else CharacterFactory.Retrofit(CharacterPreview!, options);
    }

    private void OnPreviewAssembled(KinloCharacterDefinition definition, KinloCharacter character)
    {
        // A retrofit that hands back the same rig must not destroy it; only a replaced one goes.
        if (CharacterPreview != character) CharacterCreatorUtil.Destroy(CharacterPreview?.Object);
        // The run is over, so the next update must not pass its handle on as one to stop.
        ActiveAssemblyHandle = null;
        CharacterPreview = character;

        // Awake for a moment, the rig shows and hides what its slots ask for, and copies inherit that.
        var layer = character.Object.GetOrAdd<Layer>();
        Layer.RefreshTree(layer);
        character.Object.SetActive(true);
        m_CharacterPreviewLayer?.Add(layer);
        character.Transform.LocalPosition = Vector3.Zero;
        character.Object.SetActive(false);

        CharacterPreviewGenerated?.Invoke(character);
        // Taken and cleared before the call, so that a listener that opens another record keeps
        // the callback it sets there.
        var ready = ReadyToEdit;
        ReadyToEdit = null;
        ready?.Invoke(definition);
    }
}
