namespace VantoKinlo.Creator.Outfits;

/// <summary>A part of an outfit made at run time.</summary>
public sealed class OutfitPart : IOutfitPart
{
    /// <inheritdoc/>
    public string? PartIdentifier { get; set; }

    /// <inheritdoc/>
    public string? SlotIdentifier { get; set; }

    /// <inheritdoc/>
    public Dictionary<string, string?>? Properties { get; set; } = [];
}
