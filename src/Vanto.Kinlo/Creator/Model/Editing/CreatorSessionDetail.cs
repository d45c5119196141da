using VantoUtils;

namespace VantoKinlo.Creator;

/// <summary>The two dates between which a release counts as new.</summary>
/// <param name="PreviousSessionDateTime">When the creator was opened before; the earliest date of all if never.</param>
/// <param name="SessionDateTime">When it was opened this time.</param>
public readonly record struct CreatorSessionDetail(DateTime PreviousSessionDateTime, DateTime SessionDateTime)
{
    /// <inheritdoc/>
    public override string ToString() =>
        $"[CreatorSession] {DateTimeUtil.ToString(SessionDateTime)} (Previous: {DateTimeUtil.ToString(PreviousSessionDateTime)})";
}
