using VantoPlayset.Effects.Color;
using VantoPlayset.Time;

namespace Nestwick.Time;

/// <summary>Tints a drawing at one time of its room, and lets it have its own colours at the other.</summary>
public sealed class LocalTimeStateColorer : LocalTimeStateListener
{
    [Authored] internal MaterialColorer? m_MaterialColorer;
    [Authored] internal TimeState m_TintTime;
    [Authored] internal Rgba m_TintColor;
    [Authored] internal float m_Response;
    [Authored] internal float m_Damping;

    /// <summary>The time that it was last told.</summary>
    public TimeState TimeState { get; set; }

    /// <summary>The share of the tint that is on.</summary>
    public float Progress { get; set; }

    public override void TimeStateChanged(TimeState state)
    {
        TimeState = state;
        Fade();
    }

    /// <summary>Starts the fade anew from where the tint stands.</summary>
    public void Fade()
    {
        StopAllRoutines();
        StartRoutine(TimeFades.Spring(Progress, () => TimeState == m_TintTime ? 1f : 0f, m_Response, m_Damping, Tint));
    }

    private void Tint(float progress)
    {
        Progress = progress;
        m_MaterialColorer.OrNull()?.Color = Rgba.Lerp(Rgba.White, m_TintColor, progress);
    }
}
