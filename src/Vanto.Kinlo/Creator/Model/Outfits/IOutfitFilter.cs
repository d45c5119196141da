namespace VantoKinlo.Creator.Outfits;

/// <summary>Decides which outfits a child may see.</summary>
public interface IOutfitFilter
{
    /// <summary>Whether an outfit is offered.</summary>
    bool IsOutfitIncluded(IOutfit? outfit);
}
