namespace Nestwick.Studio;

/// <summary>By which of its anchors a place holds a piece. Every piece has them all.</summary>
public enum Hold
{
    /// <summary>It stands.</summary>
    Foot,

    /// <summary>A character sits, a thing stands.</summary>
    Seat,

    /// <summary>It hangs by its top.</summary>
    Hook,

    /// <summary>It is held in a hand.</summary>
    Grip,
}
