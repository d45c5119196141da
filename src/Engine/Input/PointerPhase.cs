namespace Engine;

/// <summary>What a pointer has done since the last frame.</summary>
public enum PointerPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
    Cancelled,
}
