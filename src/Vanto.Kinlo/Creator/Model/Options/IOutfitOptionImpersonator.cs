using VantoKinlo.Creator.Outfits;

namespace VantoKinlo.Creator.Providers;

/// <summary>Offers pictures that stand in for dressed characters on the tiles of the provider on its own object.</summary>
public interface IOutfitOptionImpersonator
{
    /// <summary>A new picture of an outfit on a body; null if there is none for it.</summary>
    SceneObject? GetImpersonator(string? rigIdentifier, IOutfit? outfit);
}
