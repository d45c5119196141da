using VantoCore.Analytics;
using VantoDebug;
using VantoPlatform;

namespace VantoVersionUtil;

/// <summary>Shows the game's version for ten seconds when three fingers rest on the screen for three.</summary>
public sealed class VersionDisplayUtil : Component
{
    private const int MinTouchCount = 3;
    private const float TouchDuration = 3f;
    private const float DisplayDuration = 10f;

    private GuiStyle? m_VersionStyle;
    private Routine? m_TouchingRoutine;

    /// <summary>Whether the banner shows.</summary>
    public bool Display { get; private set; }

    /// <summary>What it says.</summary>
    public string VersionText { get; private set; } = "";

    /// <summary>The game's time at which it goes.</summary>
    public float DisplayExpiryTime { get; set; }

    /// <summary>The look of its text.</summary>
    public GuiStyle VersionStyle => m_VersionStyle ??= Gui.Skin.Label with { FontSize = 24, IsBold = true };

    /// <summary>Keeps the banner for at least some seconds from now.</summary>
    public void ExtendDisplayExpiryTime(float minExtension) =>
        DisplayExpiryTime = MathF.Max(DisplayExpiryTime, FrameClock.Time + minExtension);

    protected override void OnFirstFrame() => VersionText = PlatformUtil.GetSettings<ProductInfo>() is { } product
        ? $"{product.Version}.{product.Build} ({PlatformUtil.ActivePlatform}), engine {AppFacts.EngineVersion}"
        : "Version info not found.";

    /// <summary>The handle outlasts its routine, so that one hold shows the banner once.</summary>
    protected override void OnFrame()
    {
        if (Input.Fingers.Length >= MinTouchCount) m_TouchingRoutine ??= StartRoutine(AwaitHold());
        else
        {
            StopRoutine(m_TouchingRoutine);
            m_TouchingRoutine = null;
        }
    }

    protected override void OnGui()
    {
        if (!Display) return;
        Gui.Scale = DevUI.GetScreenScale();
        using var area = GuiLayout.Area(new(new Vector2(0f, Engine.Display.SafeArea.Y) / Gui.Scale, Engine.Display.Size / Gui.Scale));
        using var plate = GuiLayout.Row(Gui.Skin.Box);
        GuiLayout.FlexibleSpace();
        GuiLayout.Label(VersionText, VersionStyle);
        GuiLayout.FlexibleSpace();
    }

    private IEnumerator AwaitHold()
    {
        yield return Wait.Seconds(TouchDuration);
        StartRoutine(ShowBanner());
    }

    private IEnumerator ShowBanner()
    {
        AnalyticsService.TrackEvent("Display Version");
        Display = true;
        ExtendDisplayExpiryTime(DisplayDuration);
        while (FrameClock.Time < DisplayExpiryTime) yield return null;
        Display = false;
    }
}
