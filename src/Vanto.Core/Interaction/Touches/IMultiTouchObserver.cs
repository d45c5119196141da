namespace VantoTouch;

/// <summary>Gets, phase by phase, all the touches that no single-touch observer swallowed, in an array of its own.</summary>
public interface IMultiTouchObserver
{
    /// <summary>Tells of the touches that came down.</summary>
    void OnTouchesBegan(Touch[] touches);

    /// <summary>Tells of the touches that rested, and in another call of those that moved.</summary>
    void OnTouchesMoved(Touch[] touches);

    /// <summary>Tells of the touches that were let go.</summary>
    void OnTouchesEnded(Touch[] touches);

    /// <summary>Tells of the touches that were taken away.</summary>
    void OnTouchesCancelled(Touch[] touches);
}
