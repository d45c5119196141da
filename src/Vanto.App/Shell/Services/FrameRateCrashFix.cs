/*
 * Lowers the target frame rate to 30 on pause and puts the earlier rate back on resume, unless the
 * rate was changed in between.
 */
using VantoCore;

namespace VantoApp;

/// <summary>Halves the frame rate while the game is in the background.</summary>
public sealed class FrameRateCrashFix : AppSingleton<FrameRateCrashFix>
{
    private const int PausedFrameRate = 30;

    private int m_FrameRateBefore = PausedFrameRate;

    /// <summary>The start-up hook.</summary>
    public static void TryGettingInstance() => _ = Instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.Name = "FrameRateCrashFix Singleton";
    }

    protected override void OnPaused(bool paused)
    {
        // The right side is read before anything is assigned: a target of 60 is stored first, then
        // 30 is set.
        if (paused) (m_FrameRateBefore, FrameClock.TargetFrameRate) = (FrameClock.TargetFrameRate, PausedFrameRate);
        else if (FrameClock.TargetFrameRate == PausedFrameRate) FrameClock.TargetFrameRate = m_FrameRateBefore;
    }
}
