namespace VantoLayout;

/// <summary>The screen in points, which are about as large on every device, and the class of the device.</summary>
public static class ScreenUtility
{
    /// <summary>The sides of a phone's screen in points.</summary>
    public const int PHONE_WIDTH_IN_POINTS = 480, PHONE_HEIGHT_IN_POINTS = 320;

    /// <summary>The sides of a pad's screen in points.</summary>
    public const int PAD_WIDTH_IN_POINTS = 1024, PAD_HEIGHT_IN_POINTS = 768;

    /// <summary>The sides of an Android device's screen in points.</summary>
    public const int KINDLE_WIDTH_IN_POINTS = 1280, KINDLE_HEIGHT_IN_POINTS = 800;

    /// <summary>The highest density at which a point is still one pixel, in general and on Android.</summary>
    public const int STANDARD_DPI = 167, STANDARD_KINDLE_DPI = 216;

    /// <summary>Width and height in pixels.</summary>
    public static Vector2 Size => Display.Size;

    /// <summary>Width over height.</summary>
    public static float Aspect => AspectFromSize(Size);

    /// <summary>Whether the screen is wider than high.</summary>
    public static bool IsLandscape => Display.Width > Display.Height;

    /// <summary>Whether the game takes the branches for Android, on a screen of whatever size.</summary>
    public static bool IsKindle => AppFacts.Platform == "Android";

    /// <summary>Whether content is being authored rather than played.</summary>
    public static bool IsEditor => !GameLoop.IsPlaying;

    /// <summary>Whether the screen is as small as a phone's; never on Android.</summary>
    public static bool IsPhone => !IsKindle && IsPhoneSize(Size);

    /// <summary>Whether the screen is denser than the standard.</summary>
    public static bool IsRetina => Display.Dpi > (IsKindle ? STANDARD_KINDLE_DPI : STANDARD_DPI);

    /// <summary>The pixels to a point.</summary>
    public static float PointsToPixelsRatio =>
        IsRetina ? MathF.Min(Size.X, Size.Y) / (IsKindle ? KINDLE_HEIGHT_IN_POINTS : ShortSideInPoints) : 1f;

    /// <summary>The height in points.</summary>
    public static float HeightInPoints => CalculateHeightInPoints();

    /// <summary>The width in points.</summary>
    public static float WidthInPoints => HeightInPoints * Size.X / Size.Y;

    /// <summary>Width and height in points.</summary>
    public static Vector2 SizeInPoints => new(WidthInPoints, HeightInPoints);

    private static float ShortSideInPoints => IsPhone ? PHONE_HEIGHT_IN_POINTS : PAD_HEIGHT_IN_POINTS;

    /// <summary>Width over height of a size.</summary>
    public static float AspectFromSize(Vector2 size) => size.X / size.Y;

    /// <summary>Whether a size in pixels is that of a phone.</summary>
    public static bool IsPhoneSize(Vector2 size) => DeviceTypeDetection.IsPhoneSize(size);

    /// <summary>The height in points; an author always sees a screen with the short side of its device class.</summary>
    public static float CalculateHeightInPoints()
    {
        if (!IsEditor) return Size.Y / PointsToPixelsRatio;
        return IsLandscape ? ShortSideInPoints : ShortSideInPoints * Size.Y / Size.X;
    }

    /// <summary>One of three values, by the class of this device.</summary>
    internal static T ForDevice<T>(T phone, T pad, T kindle) => IsPhone ? phone : IsKindle ? kindle : pad;
}
