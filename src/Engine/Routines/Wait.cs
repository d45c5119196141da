namespace Engine;

/// <summary>
/// What a routine yields to wait for a time. It may also yield null (the next frame), a <see cref="Routine"/> (until that ends),
/// an <see cref="IWaitable"/>, or another iterator (which runs inline).
/// </summary>
public sealed class Wait
{
    private Wait(float seconds) => Duration = seconds;

    /// <summary>Waits until this frame is drawn.</summary>
    public static Wait EndOfFrame { get; } = new(0f);

    internal float Duration { get; }

    /// <summary>Waits some seconds of game time, and at least until the next frame.</summary>
    public static Wait Seconds(float seconds) => new(seconds);
}
