using VantoKinlo.Rigs.PostProcessors;

namespace VantoKinlo.Rigs.Watchers;

/// <summary>Switches the parts of some slots off while one slot holds a part, as a costume does with the clothes.</summary>
public sealed class KinloExclusiveSlotManager : Component, IKinloCharacterFactoryPostProcessor
{
    [Authored] internal KinloSlot? m_PrimarySlot;
    [Authored] internal KinloSlot?[] m_SecondarySlots = [];
    [Authored] private KinloPart? m_PrimaryPart;

    /// <summary>The slot that wins.</summary>
    public KinloSlot? PrimarySlot => m_PrimarySlot.OrNull();

    /// <summary>The slots that give way.</summary>
    public IReadOnlyList<KinloSlot?> SecondarySlots => m_SecondarySlots;

    /// <summary>The part that the primary slot last told of.</summary>
    public KinloPart? PrimaryPart { get => m_PrimaryPart.OrNull(); set => m_PrimaryPart = value; }

    /// <summary>Whether there is one, and it is switched on.</summary>
    public bool IsPrimaryActive => PrimaryPart is { Object.ActiveSelf: true };

    /// <summary>Switches a part, if there is one.</summary>
    public static void SetActive(KinloPart? part, bool active) => part.OrNull()?.Object.SetActive(active);

    /// <summary>Switches the parts that give way.</summary>
    public void UpdateAllSecondaryParts()
    {
        foreach (var slot in m_SecondarySlots)
        {
            if (slot.IsAlive() && slot != m_PrimarySlot) SetActive(slot.ChildPart, !IsPrimaryActive);
        }
    }

    /// <summary>Answers a part that has come on in the primary slot.</summary>
    public void OnPartEnabledInPrimarySlot(KinloPart part, KinloSlot slot) => Follow(part);

    /// <summary>Answers a part that has gone off there. If it is being destroyed, its successor counts, or none.</summary>
    public void OnPartDisabledInPrimarySlot(KinloPart part, KinloSlot slot) => Follow(part.IsDoomed() ? slot.ChildPart : part);

    /// <summary>Answers a part that has come on in a slot that gives way.</summary>
    public void OnPartEnabledInSecondarySlot(KinloPart part, KinloSlot slot) => UpdateAllSecondaryParts();

    /// <summary>Brings a rig that is switched off in order, whose parts tell nobody that they have come.</summary>
    public void OnAssemblyWillComplete(KinloCharacter character) => Follow(PrimarySlot?.ChildPart);

    protected override void OnEnabled()
    {
        UpdateAllSecondaryParts();
        m_PrimarySlot?.PartEnabledInSlot += OnPartEnabledInPrimarySlot;
        m_PrimarySlot?.PartDisabledInSlot += OnPartDisabledInPrimarySlot;
        foreach (var slot in m_SecondarySlots)
        {
            if (slot != m_PrimarySlot) slot?.PartEnabledInSlot += OnPartEnabledInSecondarySlot;
        }
    }

    protected override void OnDisabled()
    {
        m_PrimarySlot?.PartEnabledInSlot -= OnPartEnabledInPrimarySlot;
        m_PrimarySlot?.PartDisabledInSlot -= OnPartDisabledInPrimarySlot;
        foreach (var slot in m_SecondarySlots) slot?.PartEnabledInSlot -= OnPartEnabledInSecondarySlot;
    }

    private void Follow(KinloPart? part)
    {
        m_PrimaryPart = part;
        UpdateAllSecondaryParts();
    }
}
