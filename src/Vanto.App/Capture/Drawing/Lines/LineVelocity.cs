namespace VantoDrawing;

/// <summary>The smoothed speed of a finger.</summary>
public struct LineVelocity
{
    /// <summary>The running average, which trails <see cref="Current"/> by a step.</summary>
    public float Average { get; private set; }

    /// <summary>The speed of the last step.</summary>
    public float Current { get; private set; }

    /// <summary>The speed that counts as slowest.</summary>
    public float Min { get; private set; }

    /// <summary>The speed that counts as fastest.</summary>
    public float Max { get; private set; }

    /// <summary>Where the finger was last.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>The share of the newest speed in the average.</summary>
    public float Smoothing { get; private set; }

    /// <summary>Where the average lies from slowest at 0 to fastest at 1.</summary>
    public readonly float Factor => Maths.InverseLerp(Min, Max, Average);

    /// <summary>Starts at rest.</summary>
    public void Reset(Vector2 position, float min, float max, float smoothing) =>
        this = new() { Position = position, Min = min, Max = max, Smoothing = smoothing };

    /// <summary>Notes where the finger is in this frame. While time stands still, so does the speed.</summary>
    public void Update(Vector2 position)
    {
        if (FrameClock.Delta > 0f)
        {
            Average = Maths.LerpUnclamped(Average, Current, Smoothing);
            Current = Vector2.Distance(position, Position) / FrameClock.Delta;
        }

        Position = position;
    }
}
