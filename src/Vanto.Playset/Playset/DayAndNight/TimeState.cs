namespace VantoPlayset.Time;

/// <summary>The times of day that a playset knows.</summary>
public enum TimeState
{
    /// <summary>Every scene starts by day.</summary>
    Day,

    /// <summary>When characters sleep.</summary>
    Night,
}
