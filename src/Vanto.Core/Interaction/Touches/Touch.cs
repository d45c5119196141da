namespace VantoTouch;

/// <summary>One press of a finger or of the mouse button: the same object from its first frame to its last.</summary>
public sealed class Touch : ITouch
{
    private const float LowestDpi = 72f;
    private const float TapInches = 0.25f;
    private const float TapSeconds = 0.333f;

    /// <summary>Pixels from the lower left corner, never outside the view. Setting it moves the touch on by one step.</summary>
    public Vector2 Position
    {
        get;
        set
        {
            var point = Vector2.Clamp(value, Vector2.Zero, Display.Size);
            if (!IsInitialized)
            {
                IsInitialized = true;
                InitialPosition = point;
                field = point;
                DistanceMovedInPixels = 0f;
            }
            (PreviousPosition, field) = (field, point);
            DistanceMovedInPixels = MathF.Max(DistanceMovedInPixels, Vector2.Distance(point, InitialPosition));
        }
    }

    public TouchPhase Phase { get; set; }

    /// <summary>The finger's number, or -1 for the mouse.</summary>
    public int Identifier { get; set; }

    /// <summary>Where the touch came down.</summary>
    public Vector2 InitialPosition { get; set; }

    /// <summary>Where it was one step ago.</summary>
    public Vector2 PreviousPosition { get; set; }

    /// <summary>Its last step, in pixels a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>The game time at which it came down.</summary>
    public float Timestamp { get; set; } = FrameClock.Time;

    /// <summary>Whether it has had a position yet.</summary>
    public bool IsInitialized { get; set; }

    /// <summary>Whether an observer holds it.</summary>
    public bool IsBound { get; set; }

    /// <summary>Whether any observer has ever taken it.</summary>
    public bool HasEverBeenBound { get; set; }

    /// <summary>Whether anything has answered it, though it may have been left to others.</summary>
    public bool WasNoticed { get; set; }

    /// <summary>The farthest that it has ever been from where it came down.</summary>
    public float DistanceMovedInPixels { get; set; }

    /// <inheritdoc cref="DistanceMovedInPixels"/>
    public float MaxDistanceFromInitialPosition => DistanceMovedInPixels;

    /// <inheritdoc cref="DistanceMovedInPixels"/>
    public float DistanceMovedInInches => DistanceMovedInPixels / MathF.Max(Display.Dpi, LowestDpi);

    /// <summary>Its age in seconds.</summary>
    public float Duration => MathF.Max(FrameClock.Time - Timestamp, 0f);

    /// <summary>Whether it has hardly moved since it came down.</summary>
    public bool IsStill => DistanceMovedInInches < TapInches;

    /// <summary>Whether it is still young and has hardly moved.</summary>
    public bool IsTap => IsStill && Duration < TapSeconds;

    /// <summary>Whether it came down in this frame.</summary>
    public bool IsBegan => Phase == TouchPhase.Began;

    /// <summary>Whether it moved in this frame; a held mouse button always has.</summary>
    public bool IsMoved => Phase == TouchPhase.Moved;

    /// <summary>Whether it rested in this frame.</summary>
    public bool IsStationary => Phase == TouchPhase.Stationary;

    /// <summary>Whether it was let go.</summary>
    public bool IsEnded => Phase == TouchPhase.Ended;

    /// <summary>Whether it was taken away.</summary>
    public bool IsCancelled => Phase == TouchPhase.Cancelled;

    /// <summary>Whether it has a new position in this frame.</summary>
    public bool IsBeganOrMoved => IsBegan || IsMoved;

    /// <summary>Whether it is between its first frame and its last.</summary>
    public bool IsMovedOrStationary => IsMoved || IsStationary;

    /// <summary>Whether it is over.</summary>
    public bool IsCancelledOrEnded => IsCancelled || IsEnded;
}
