using VantoCore;
using VantoKinlo.Creator.Outfits;

namespace VantoKinlo.Creator;

/// <summary>Tells the season of the creator's current date.</summary>
public sealed class SeasonManager : SceneSingleton<SeasonManager>
{
    [Authored] internal ReleaseAfterOutfitFilter? m_ReleaseAfterFilter;

    /// <summary>The owner of the date.</summary>
    public ReleaseAfterOutfitFilter? ReleaseAfterFilter => m_ReleaseAfterFilter;

    /// <inheritdoc cref="GetSeason"/>
    public Season CurrentSeason => GetSeason();

    /// <summary>The season, worked out anew so that it follows a testing date.</summary>
    public Season GetSeason() => m_ReleaseAfterFilter?.CurrentDateTime.Month switch
    {
        >= 3 and <= 5 => Season.Spring,
        >= 6 and <= 8 => Season.Summer,
        >= 9 and <= 11 => Season.Fall,
        _ => Season.Winter,
    };
}
