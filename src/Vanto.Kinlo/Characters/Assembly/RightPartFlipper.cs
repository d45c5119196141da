using VantoKinlo.Identifiers;

namespace VantoKinlo.Rigs.PostProcessors;

/// <summary>Mirrors a part's drawings while it is in one of the right-hand slots.</summary>
public sealed class RightPartFlipper : Component, IKinloCharacterFactoryPostProcessor
{
    [Authored] internal SlotListInfo? m_RightSlots;
    [Authored] internal Transform?[] m_Transforms = [];
    [Authored] internal KinloSlot? m_CurrentSlot;
    private HashSet<string>? m_RightSlotLookup;

    /// <summary>What is mirrored.</summary>
    public IReadOnlyList<Transform?> Transforms => m_Transforms;

    /// <summary>A slot that counts in place of the one that the part is in.</summary>
    public KinloSlot? CurrentSlot { get => m_CurrentSlot.OrNull(); set => m_CurrentSlot = value; }

    /// <summary>Whether its slot is a right-hand one.</summary>
    public bool IsInRightSideSlot =>
        (CurrentSlot ?? this.GetInParents<KinloSlot>()) is { } slot
            && (m_RightSlotLookup ??= CreateLookup()).Contains(slot.Identifier ?? "");

    public void OnAssemblyWillComplete(KinloCharacter character) => ApplyAllFlips();

    /// <summary>Turns the drawings the way that the slot asks for.</summary>
    public void ApplyAllFlips()
    {
        var rotation = IsInRightSideSlot ? Turns.FromEuler(new(0f, 180f, 0f)) : Quaternion.Identity;
        foreach (var place in m_Transforms) place.OrNull()?.LocalRotation = rotation;
    }

    protected override void OnAuthored() => m_Transforms =
        [.. Object.GetAllInChildren<Drawable>(includeInactive: true).Select(each => each.Transform).Where(place => place != Transform)];

    protected override void OnEnabled() => ApplyAllFlips();

    private HashSet<string> CreateLookup()
    {
        if (m_RightSlots is null) Log.Warning($"{Object.Name} has no right-hand slots configured", this);
        return [.. (m_RightSlots?.Slots ?? []).Select(slot => slot?.Identifier ?? "").Where(id => id.Length > 0)];
    }
}
