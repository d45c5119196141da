namespace Engine;

/// <summary>The view that the game is shown in: the window without its bars. Pixels count from the lower left corner.</summary>
public static class Display
{
    private const float UsualDpi = 96f;

    private static readonly PerRun<State> s_State = new(() => new());

    /// <summary>Raised before the first frame that has a new size.</summary>
    public static event Action? Resized
    {
        add => s_State.Value.Resized += value;
        remove => s_State.Value.Resized -= value;
    }

    /// <summary>The width in pixels.</summary>
    public static int Width => s_State.Value.Width;

    /// <summary>The height in pixels.</summary>
    public static int Height => s_State.Value.Height;

    /// <summary>Width and height in pixels.</summary>
    public static Vector2 Size => new(Width, Height);

    /// <summary>Pixels to the inch, never 0.</summary>
    public static float Dpi => s_State.Value.Dpi;

    /// <summary>The part of the view that nothing covers.</summary>
    public static Rect SafeArea => s_State.Value.SafeArea ?? new(default, Size);

    /// <summary>The orientation that content asked for. A desktop only remembers it, like the four switches below.</summary>
    public static ref ScreenOrientation Orientation => ref s_State.Value.Orientation;

    /// <summary>Whether the view may turn upright.</summary>
    public static ref bool RotatesToPortrait => ref s_State.Value.Portrait;

    /// <summary>Whether the view may turn upside down.</summary>
    public static ref bool RotatesToPortraitUpsideDown => ref s_State.Value.PortraitUpsideDown;

    /// <summary>Whether the view may turn onto its left side.</summary>
    public static ref bool RotatesToLandscapeLeft => ref s_State.Value.LandscapeLeft;

    /// <summary>Whether the view may turn onto its right side.</summary>
    public static ref bool RotatesToLandscapeRight => ref s_State.Value.LandscapeRight;

    internal static void Set(int width, int height, float dpi, Rect? safeArea = null)
    {
        var state = s_State.Value;
        var next = (Math.Max(width, 1), Math.Max(height, 1), dpi > 0f ? dpi : UsualDpi, safeArea);
        if (next == (state.Width, state.Height, state.Dpi, state.SafeArea)) return;
        (state.Width, state.Height, state.Dpi, state.SafeArea) = next;
        Guarded.Run(state.Resized);
    }

    private sealed class State
    {
        public int Width = 1280, Height = 720;
        public float Dpi = UsualDpi;
        public Rect? SafeArea;
        public ScreenOrientation Orientation = ScreenOrientation.LandscapeLeft;
        public bool Portrait, PortraitUpsideDown, LandscapeLeft = true, LandscapeRight = true;
        public Action? Resized;
    }
}
