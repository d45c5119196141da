using VantoKinlo.Content;
using VantoKinlo.Identifiers;

namespace VantoKinlo.Creator.Outfits;

/// <summary>A slot and the part for it, as outfit assets list them.</summary>
public abstract class AuthoredOutfitPart
{
    [Authored] internal SlotIdentifierInfo? m_Slot;
    [Authored] internal PartInfo? m_Part;

    /// <summary>The slot's id, if there is a slot.</summary>
    public string? SlotIdentifier => m_Slot?.Identifier;

    /// <summary>The part's id; null empties the slot.</summary>
    public string? PartIdentifier => m_Part?.Identifier;
}
