using Nestwick.Rigs.Behaviours;
using VantoPlayset.Pieces;

namespace Nestwick.Consumption;

/// <summary>Holds while the station has an empty cup, or one that is not full yet.</summary>
public sealed class FillCondition : CupWorker, ICondition
{
    [Authored] internal PieceSKUList? m_EmptyCupList;
    [Authored] internal PieceSKUList? m_FullCupList;

    public bool Condition() => Cup is { SKU: var kind }
        && (m_EmptyCupList?.Contains(kind) is true || (m_FullCupList?.Contains(kind) is true && InCup<FillingCup>() is { NotFull: true }));
}
