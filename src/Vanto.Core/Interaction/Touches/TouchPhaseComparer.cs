namespace VantoTouch;

/// <summary>Compares phases by their numbers, as the keys of <see cref="TouchDispatcher.Phases"/>.</summary>
public sealed class TouchPhaseComparer : IEqualityComparer<TouchPhase>
{
    public bool Equals(TouchPhase x, TouchPhase y) => x == y;

    public int GetHashCode(TouchPhase phase) => (int)phase;
}
