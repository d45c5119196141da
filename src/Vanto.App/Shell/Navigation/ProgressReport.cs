namespace VantoApp.Project;

/// <summary>The progress of a load that takes several steps of equal weight.</summary>
public sealed class ProgressReport
{
    /// <summary>How many steps there are; -1 while nothing loads.</summary>
    public int Count { get; set; } = -1;

    /// <summary>The present step, from 0; -1 while nothing loads.</summary>
    public int Index { get; set; } = -1;

    /// <summary>What knows the progress of the present step.</summary>
    public ProgressReportItem? Item { get; set; }

    /// <summary>The progress of the whole, from 0 to 1.</summary>
    public float TotalProgress =>
        Count < 1 || Index < 0 ? 0f : Maths.Clamp01((float)Index / Count) + Maths.Clamp01((Item?.Progress ?? 0f) / Count);

    /// <summary>Says that nothing loads.</summary>
    public void Reset()
    {
        Count = -1;
        Index = -1;
        Item = null;
    }
}
