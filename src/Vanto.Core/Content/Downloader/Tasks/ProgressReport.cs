namespace VantoApp.ContentDownloader;

/// <summary>How far a job of equal steps has come.</summary>
public sealed class ProgressReport
{
    /// <summary>The number of steps; -1 while there is no job.</summary>
    public int Count { get; set; } = -1;

    /// <summary>The present step, from 0; -1 while there is no job.</summary>
    public int Index { get; set; } = -1;

    /// <summary>What knows how far that step has come.</summary>
    public ProgressReportItem? Item { get; set; }

    /// <summary>From 0 to 1; a step that has failed adds nothing.</summary>
    public float TotalProgress => Count <= 0 || Index < 0
        ? 0f
        : Math.Clamp((float)Index / Count, 0f, 1f) + Math.Clamp((Item?.Progress ?? 0f) / Count, 0f, 1f);

    /// <summary>Goes back to there being no job.</summary>
    public void Reset()
    {
        (Count, Index) = (-1, -1);
        Item = null;
    }
}
