using VantoKinlo.Content;
using VantoKinlo.Creator.Outfits;

namespace VantoKinlo.Creator.Providers;

/// <summary>A table of pictures for outfits, each of which serves all colours of its outfit.</summary>
public sealed class OutfitOptionImpersonator : Component, IOutfitOptionImpersonator
{
    [Authored] internal ImpersonationData[] m_Impersonators = [];

    /// <inheritdoc/>
    public SceneObject? GetImpersonator(string? rigIdentifier, IOutfit? outfit)
    {
        if (outfit is null || rigIdentifier is null) return null;
        var found = Array.Find(m_Impersonators, entry =>
            entry is { Impersonator: not null, Outfit: { } pictured } && entry.RigIdentifier == rigIdentifier && Matches(outfit, pictured));
        return CharacterCreatorUtil.Duplicate(found?.Impersonator, Transform);
    }

    private static bool Matches(IOutfit asked, IOutfit pictured)
    {
        var (parts, others) = (asked.OutfitParts, pictured.OutfitParts);
        if (parts is null || others is null) return parts == others;
        return parts.Count == others.Count && parts.TrueForAll(part =>
            others.Find(other => other.SlotIdentifier == part.SlotIdentifier) is { } twin && twin.PartIdentifier == part.PartIdentifier);
    }

    /// <summary>The picture of one outfit on one body.</summary>
    public sealed class ImpersonationData
    {
        [Authored] internal PartInfo? m_RigPartInfo;
        [Authored] internal Asset? m_Outfit;
        [Authored] internal SceneObject? m_Impersonator;

        /// <summary>The body's id.</summary>
        public string? RigIdentifier => m_RigPartInfo?.Identifier;

        /// <summary>The outfit.</summary>
        public IOutfit? Outfit => m_Outfit.As<IOutfit>();

        /// <summary>The template of the picture.</summary>
        public SceneObject? Impersonator => m_Impersonator.OrNull();
    }
}
