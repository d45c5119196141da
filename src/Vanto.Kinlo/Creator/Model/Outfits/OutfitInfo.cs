using VantoUtils;

namespace VantoKinlo.Creator.Outfits;

/// <summary>An outfit without colours, which also serves as a collection of one.</summary>
[OutfitReleaseAfter(nameof(m_ReleaseAfter))]
public sealed class OutfitInfo : Asset, IOutfit, IOutfitCollection
{
    [Authored] internal string? m_ReleaseAfter;
    [Authored] internal PlainOutfitPart[] m_PlainOutfitParts = [];

    private DateTime m_Release;

    /// <inheritdoc/>
    public List<IOutfitPart> OutfitParts => [.. m_PlainOutfitParts];

    /// <inheritdoc/>
    public DateTime ReleaseAfter
    {
        get
        {
            if (m_Release == default && !string.IsNullOrEmpty(m_ReleaseAfter)) m_Release = DateTimeUtil.ToDateTime(m_ReleaseAfter);
            return m_Release;
        }
        set => (m_Release, m_ReleaseAfter) = (value, DateTimeUtil.ToString(value));
    }

    /// <inheritdoc/>
    public int GetOutfitCount(IOutfitFilter? filter) => GetOutfit(0, filter) is null ? 0 : 1;

    /// <summary>The outfit itself, whatever the index, unless the filter hides it.</summary>
    public IOutfit? GetOutfit(int index, IOutfitFilter? filter) => filter is null || filter.IsOutfitIncluded(this) ? this : null;

    /// <summary>A part without properties.</summary>
    public sealed class PlainOutfitPart : AuthoredOutfitPart, IOutfitPart
    {
        /// <inheritdoc/>
        public Dictionary<string, string?>? Properties => null;
    }
}
