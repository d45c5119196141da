namespace VantoApp.Content;

/// <summary>Which way up the view was at one moment, and which ways it was allowed to turn.</summary>
public sealed class SavedRotation
{
    private readonly ScreenOrientation m_Orientation = Display.Orientation;
    private readonly (bool, bool, bool, bool) m_Turns = Turns;

    private static (bool, bool, bool, bool) Turns
    {
        get => (Display.RotatesToPortrait, Display.RotatesToPortraitUpsideDown,
            Display.RotatesToLandscapeLeft, Display.RotatesToLandscapeRight);
        set => (Display.RotatesToPortrait, Display.RotatesToPortraitUpsideDown,
            Display.RotatesToLandscapeLeft, Display.RotatesToLandscapeRight) = value;
    }

    /// <summary>Holds the view one way up and forbids every turn.</summary>
    public static void Lock(ScreenOrientation orientation) => (Turns, Display.Orientation) = (default, orientation);

    /// <summary>Puts everything back as it was.</summary>
    public void Restore() => (Turns, Display.Orientation) = (m_Turns, m_Orientation);
}
