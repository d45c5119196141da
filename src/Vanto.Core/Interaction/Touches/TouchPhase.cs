namespace VantoTouch;

/// <summary>What a touch has done since the last frame.</summary>
public enum TouchPhase
{
    /// <summary>It came down.</summary>
    Began,

    /// <summary>It moved; a held mouse button always counts as that.</summary>
    Moved,

    /// <summary>It rested.</summary>
    Stationary,

    /// <summary>It was let go.</summary>
    Ended,

    /// <summary>It was taken away, by the system or by switching dispatch off.</summary>
    Cancelled,
}
