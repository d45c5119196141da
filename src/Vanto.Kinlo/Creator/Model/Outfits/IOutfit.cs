namespace VantoKinlo.Creator.Outfits;

/// <summary>What a child picks in a step: parts for some slots of the character.</summary>
public interface IOutfit
{
    /// <summary>What goes into which slot.</summary>
    List<IOutfitPart>? OutfitParts { get; }

    /// <summary>The date from which it is offered; the default date for one that always was.</summary>
    DateTime ReleaseAfter { get; }

    /// <summary>What reports call it.</summary>
    string? Name { get; }
}
