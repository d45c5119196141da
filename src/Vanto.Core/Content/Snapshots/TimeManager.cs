namespace VantoApp.Content;

/// <summary>A snapshot of the settings of the clocks.</summary>
public sealed class TimeManager : SettingsSnapshot<TimeManager>
{
    [Authored] internal float m_FixedTimestep;
    [Authored] internal float m_MaximumAllowedTimestep;
    [Authored] internal float m_TimeScale;

    /// <summary>The settings that the game started with; null until they are taken.</summary>
    public static TimeManager? DefaultTimeManager { get => Default; set => Default = value; }

    /// <summary>Takes the present settings as the default, unless there is one.</summary>
    public static void CreateDefaultTimeManager() => CreateDefault();

    public override void Reset()
    {
        m_FixedTimestep = 0.02f;
        m_MaximumAllowedTimestep = 0.3333333f;
        m_TimeScale = 1f;
    }

    public override void Pull()
    {
        m_FixedTimestep = FrameClock.FixedStep;
        m_MaximumAllowedTimestep = FrameClock.MaxDelta;
        m_TimeScale = FrameClock.TimeScale;
    }

    public override void Push()
    {
        FrameClock.FixedStep = m_FixedTimestep;
        FrameClock.MaxDelta = m_MaximumAllowedTimestep;
        FrameClock.TimeScale = m_TimeScale;
    }
}
