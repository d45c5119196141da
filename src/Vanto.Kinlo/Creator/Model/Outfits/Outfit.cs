namespace VantoKinlo.Creator.Outfits;

/// <summary>An outfit made at run time.</summary>
public sealed class Outfit : IOutfit
{
    /// <inheritdoc/>
    public List<IOutfitPart>? OutfitParts { get; set; }

    /// <inheritdoc/>
    public DateTime ReleaseAfter { get; set; }

    /// <inheritdoc/>
    public string? Name { get; set; }
}
