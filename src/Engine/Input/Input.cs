namespace Engine;

/// <summary>Fingers, mouse and keys as they are in this frame; any number of readers see the same.</summary>
public static class Input
{
    private static readonly PerRun<PointerTracker> s_Pointers = new(() => new());
    private static readonly PerRun<(int Pending, int WentDown)> s_Keys = new();

    /// <summary>All that presses the screen, the mouse first. A press shows as began in one frame and as ended in a later one.</summary>
    public static ReadOnlySpan<Pointer> Pointers => s_Pointers.Value.Pointers;

    /// <summary>The pointers without the mouse.</summary>
    public static ReadOnlySpan<Pointer> Fingers => Mouse is null ? Pointers : Pointers[1..];

    /// <summary>The mouse, from the frame in which its button goes down to the one in which it comes up.</summary>
    public static Pointer? Mouse => Pointers is [{ Id: Pointer.MouseId } mouse, ..] ? mouse : null;

    /// <summary>Where the mouse was last seen, pressed or not; none on a screen that is only touched.</summary>
    public static Vector2? MousePosition => s_Pointers.Value.MousePosition;

    /// <summary>The notches that the mouse wheel has turned since the last frame: to the right, and away from the hand.</summary>
    public static Vector2 Wheel => s_Pointers.Value.Wheel;

    /// <summary>How the device is being shaken, in multiples of gravity; a desktop never is.</summary>
    public static Vector3 Acceleration => Host.Current?.Acceleration ?? default;

    /// <summary>Where hosts report presses.</summary>
    internal static PointerTracker Tracker => s_Pointers.Value;

    /// <summary>Whether a key went down since the last frame.</summary>
    public static bool WentDown(KeyboardKey key) => (s_Keys.Value.WentDown & 1 << (int)key) != 0;

    internal static void ReportKeyDown(KeyboardKey key) => s_Keys.Value.Pending |= 1 << (int)key;

    internal static void Read()
    {
        s_Pointers.Value.Read();
        Typing.Read();
        if (Typing.Owner is not null) s_Keys.Value.Pending &= ~(1 << (int)KeyboardKey.Escape);
        s_Keys.Value = (0, s_Keys.Value.Pending);
    }
}
