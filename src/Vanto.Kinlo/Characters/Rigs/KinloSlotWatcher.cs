using VantoKinlo.Rigs.PostProcessors;

namespace VantoKinlo.Rigs.Watchers;

/// <summary>Shows objects while a slot holds a part that is switched on, or, inverted, while it does not.</summary>
public sealed class KinloSlotWatcher : Component, IKinloCharacterFactoryPostProcessor
{
    [Authored] internal KinloSlot? m_Slot;
    [Authored] internal SceneObject?[] m_TargetObjects = [];
    [Authored] internal bool m_IsInverted;
    [Authored] internal KinloSlot? m_RequiredFilledSlot;

    /// <summary>The slot that is watched.</summary>
    public KinloSlot? Slot => m_Slot.OrNull();

    /// <summary>The objects that are switched.</summary>
    public IReadOnlyList<SceneObject?> TargetObjects => m_TargetObjects;

    /// <summary>Whether a filled slot hides them.</summary>
    public bool IsInverted => m_IsInverted;

    /// <summary>A second slot, which has to be filled for them to show.</summary>
    public KinloSlot? RequiredFilledSlot => m_RequiredFilledSlot.OrNull();

    /// <summary>The part in the watched slot.</summary>
    public KinloPart? Part => Slot?.ChildPart;

    /// <summary>Whether there is one, and it is switched on.</summary>
    public bool IsSlotActive => Part is { Object.ActiveSelf: true };

    /// <summary>The part in the second slot.</summary>
    public KinloPart? RequiredFilledPart => RequiredFilledSlot?.ChildPart;

    /// <summary>Whether there is one, and it is switched on.</summary>
    public bool IsRequiredFilledPartActive => RequiredFilledPart is { Object.ActiveSelf: true };

    /// <summary>Switches the objects by what the slots hold now.</summary>
    public void UpdateAllTargets()
    {
        var isVisible = IsSlotActive != m_IsInverted && (RequiredFilledSlot is null || IsRequiredFilledPartActive);
        foreach (var target in m_TargetObjects) target.OrNull()?.SetActive(isVisible);
    }

    /// <summary>Answers a change in either slot.</summary>
    public void OnSlotUpdated(KinloPart part, KinloSlot slot) => UpdateAllTargets();

    /// <summary>Brings a rig that has never been awake in order, so that it can be measured as it will look.</summary>
    public void OnAssemblyWillComplete(KinloCharacter character) => UpdateAllTargets();

    protected override void OnCreated()
    {
        UpdateAllTargets();
        foreach (var slot in (ReadOnlySpan<KinloSlot?>)[Slot, RequiredFilledSlot])
        {
            slot?.PartEnabledInSlot += OnSlotUpdated;
            slot?.PartDisabledInSlot += OnSlotUpdated;
        }
    }

    protected override void OnEnabled() => UpdateAllTargets();

    protected override void OnDestroyed()
    {
        foreach (var slot in (ReadOnlySpan<KinloSlot?>)[m_Slot, m_RequiredFilledSlot])
        {
            slot?.PartEnabledInSlot -= OnSlotUpdated;
            slot?.PartDisabledInSlot -= OnSlotUpdated;
        }
    }
}
