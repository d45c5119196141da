namespace VantoTouch;

/// <summary>The least that can be said of a touch.</summary>
public interface ITouch
{
    /// <summary>What it has done since the last frame.</summary>
    TouchPhase Phase { get; }

    /// <summary>Pixels from the lower left corner of the view.</summary>
    Vector2 Position { get; }
}
