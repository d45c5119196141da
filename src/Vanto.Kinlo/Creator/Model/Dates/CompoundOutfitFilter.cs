namespace VantoKinlo.Creator.Outfits;

/// <summary>Offers what all of several filters offer.</summary>
public sealed class CompoundOutfitFilter : Component, IOutfitFilter
{
    [Authored] internal Component?[] m_Filters = [];

    /// <summary>The filters; entries that are none are passed over.</summary>
    public IReadOnlyList<Component?> Filters => m_Filters;

    /// <inheritdoc/>
    public bool IsOutfitIncluded(IOutfit? outfit) =>
        outfit is not null && m_Filters.All(filter => filter.As<IOutfitFilter>()?.IsOutfitIncluded(outfit) ?? true);
}
