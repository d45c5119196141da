namespace Engine;

/// <summary>Runs the game with no window and no sound card: frames, clock, fingers and keys move only when they are told to.</summary>
public sealed class HeadlessHost : Host
{
    private DateTime m_Start = new(2030, 6, 1, 12, 0, 0, DateTimeKind.Utc);
    private int m_Frames;
    private long m_LastFinger;

    /// <summary>Begins a run with a view of some size and with dice that always fall the same way.</summary>
    public HeadlessHost(int width = 1280, int height = 720, int seed = 1)
    {
        Resize(width, height);
        Dice.Seed(seed);
    }

    /// <summary>Raised before each frame: the place to wait for what takes real time, which these frames would outrun.</summary>
    public event Action? FrameComing;

    /// <inheritdoc/>
    public override TimeSpan Elapsed => TimeSpan.FromTicks(m_Frames * TimeSpan.TicksPerSecond / 60);

    /// <inheritdoc/>
    public override DateTime UtcNow => m_Start + Elapsed;

    /// <inheritdoc/>
    public override bool IsFullScreen { get; set; }

    /// <summary>A clipboard of the run's own.</summary>
    public override string Clipboard { get; set; } = "";

    /// <summary>Whether frames are really drawn, as a window's are; otherwise they only find out what the cameras see.</summary>
    public bool DrawsEveryFrame { get; set; }

    /// <summary>Runs frames of exactly a sixtieth of a second.</summary>
    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            FrameComing?.Invoke();
            m_Frames++;
            GameLoop.Step(FrameClock.StandardDelta);
        }
    }

    /// <summary>Runs frames until something holds, and returns how many that took.</summary>
    /// <exception cref="TimeoutException">It did not hold within the limit.</exception>
    public int StepUntil(Func<bool> condition, int limit = 600)
    {
        for (var frames = 0; frames <= limit; frames++, Step())
        {
            if (condition()) return frames;
        }

        throw new TimeoutException($"Still waiting after {limit} frames.");
    }

    /// <summary>Puts a finger on a pixel; the next frame sees it.</summary>
    public ScriptedPointer Press(Vector2 pixel) => new(this, ++m_LastFinger, pixel);

    /// <summary>Presses the mouse button on a pixel; the next frame sees it.</summary>
    public ScriptedPointer PressMouse(Vector2 pixel) => new(this, PointerTracker.MouseSource, pixel);

    /// <summary>Moves the mouse onto a pixel and turns its wheel; the next frame sees it.</summary>
    public void TurnWheel(Vector2 pixel, Vector2 notches)
    {
        Input.Tracker.Report(PointerTracker.MouseSource, PointerPhase.Moved, pixel);
        Input.Tracker.ReportWheel(notches);
    }

    /// <summary>Taps a pixel with a finger, and runs the two frames that this takes.</summary>
    public void Tap(Vector2 pixel)
    {
        Press(pixel).Release();
        Step(2);
    }

    /// <summary>Strikes a key; the next frame sees it.</summary>
    public void Press(KeyboardKey key)
    {
        Input.ReportKeyDown(key);
        if (Enum.TryParse<EditKey>(key == KeyboardKey.KeypadEnter ? nameof(EditKey.Return) : $"{key}", out var edit)) Type(edit);
    }

    /// <summary>Types letters; the next frame sees them, if anything is being typed into.</summary>
    public void Type(string letters) => Typing.Report(new(EditKey.Text, Text: letters));

    /// <summary>Strikes a key that only whatever is being typed into hears of; the next frame sees it.</summary>
    public void Type(EditKey key, bool shift = false, bool far = false) => Typing.Report(new(key, shift, far));

    /// <summary>Gives the view another size, as a resized window would.</summary>
    public void Resize(int width, int height, float dpi = 96f, Rect? safeArea = null) => Display.Set(width, height, dpi, safeArea);

    /// <summary>Sets the calendar, which runs on from there with the frames.</summary>
    public void SetClock(DateTime now) => m_Start = now.ToUniversalTime() - Elapsed;

    /// <inheritdoc/>
    public override void Minimise() => GameLoop.SetPaused(true);

    /// <summary>Brings the game back from the background.</summary>
    public void Restore() => GameLoop.SetPaused(false);

    internal override void Present() => Stage.Current.ShowFrame(DrawsEveryFrame);
}
