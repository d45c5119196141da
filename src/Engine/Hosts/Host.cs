namespace Engine;

/// <summary>Drives the <see cref="GameLoop"/> and connects it to the outside. Making one begins a run, disposing ends it.</summary>
public abstract class Host : IDisposable
{
    private protected Host()
    {
        if (Current is not null) throw new InvalidOperationException("The game is already running in another host.");
        Current = this;
    }

    /// <summary>The host of the present run, if there is one.</summary>
    public static Host? Current { get; private set; }

    /// <summary>How the device is being shaken.</summary>
    public Vector3 Acceleration { get; set; }

    /// <summary>The calendar time.</summary>
    public abstract DateTime UtcNow { get; }

    /// <summary>Real time since the run began, readable on any thread.</summary>
    public abstract TimeSpan Elapsed { get; }

    /// <summary>Whether the game covers the whole screen.</summary>
    public abstract bool IsFullScreen { get; set; }

    /// <summary>The text that was last copied, here or in another program; empty if there is none.</summary>
    public abstract string Clipboard { get; set; }

    /// <summary>Whether the run keeps away from the player's files, browser and network, as tests and the studio do.</summary>
    internal static bool IsSandboxed => Current is null or HeadlessHost;

    /// <summary>Sends the game to the background, which pauses it.</summary>
    public abstract void Minimise();

    /// <summary>Draws the view as things stand and returns it; headless, only this and other drawing on request need a driver.</summary>
    public Texture TakePicture() => Stage.Current.TakePicture();

    /// <summary>Ends the run: quit callbacks first, then everything is destroyed.</summary>
    public void Dispose()
    {
        if (Current != this) return;
        try
        {
            GameLoop.EndRun();
            Release();
        }
        finally
        {
            Current = null;
        }
    }

    /// <summary>Shows the frame, once its updates are done and what they destroyed is gone.</summary>
    internal abstract void Present();

    /// <summary>Starts the system's input method for a kind of text, or stops it for none.</summary>
    internal virtual void ExpectTyping(TypingKind? kind) { }

    /// <inheritdoc cref="Typing.PlaceCaret"/>
    internal virtual void PlaceCaret(Rect pixels) { }

    /// <summary>Gives back devices and windows, after the last callback of the run.</summary>
    private protected virtual void Release() { }
}
