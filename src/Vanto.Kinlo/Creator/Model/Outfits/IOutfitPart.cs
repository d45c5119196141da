namespace VantoKinlo.Creator.Outfits;

/// <summary>What an outfit puts into one slot.</summary>
public interface IOutfitPart
{
    /// <summary>The part; null empties the slot.</summary>
    string? PartIdentifier { get; }

    /// <summary>The slot.</summary>
    string? SlotIdentifier { get; }

    /// <summary>The part's properties, such as its colour.</summary>
    Dictionary<string, string?>? Properties { get; }
}
