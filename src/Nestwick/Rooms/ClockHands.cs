using System.Globalization;

namespace Nestwick.Time;

/// <summary>Turns the hands of a clock to the device's time, or to a fixed one.</summary>
public class ClockHands : Component
{
    [Authored] internal SceneObject? m_HourHandObject;
    [Authored] internal SceneObject? m_MinuteHandObject;
    [Authored] internal string? m_SpecificTime;
    [Authored] internal int m_TimeOffset;

    /// <summary>The short hand, drawn pointing up.</summary>
    public virtual Transform? HourHand => m_HourHandObject.OrNull()?.Transform;

    /// <summary>The long hand, drawn pointing up.</summary>
    public virtual Transform? MinuteHand => m_MinuteHandObject.OrNull()?.Transform;

    /// <summary>A time to show for ever, written as the device's culture does; empty for the time that it is.</summary>
    public virtual string? SpecificTime { get => m_SpecificTime; set => m_SpecificTime = value; }

    /// <summary>The hours that the clock is ahead.</summary>
    public virtual int TimeOffset { get => m_TimeOffset; set => m_TimeOffset = value; }

    /// <summary>Shows a time, to the second.</summary>
    public void UpdateHands(DateTime time)
    {
        var minutes = time.Second / 60f + time.Minute;
        HourHand?.LocalAngle = -30f * Maths.Wrap(minutes / 60f + time.Hour + TimeOffset, 12f);
        MinuteHand?.LocalAngle = -6f * minutes;
    }

    protected override void OnFrame() =>
        UpdateHands(string.IsNullOrEmpty(SpecificTime) ? FrameClock.LocalNow : DateTime.Parse(SpecificTime, CultureInfo.CurrentCulture));
}
