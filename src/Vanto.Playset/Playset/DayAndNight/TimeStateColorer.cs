using VantoPlayset.Effects.Color;

namespace VantoPlayset.Time;

/// <summary>Tints a drawing at one time, and lets it have its own colours at the other.</summary>
public sealed class TimeStateColorer : FadingTimeStateListener
{
    /// <summary>Who colours the drawing.</summary>
    [Authored] public MaterialColorer? MaterialColorer;

    /// <summary>When the tint is full.</summary>
    [Authored] public TimeState TintTime;

    /// <summary>The full tint.</summary>
    [Authored] public Rgba TintColor;

    /// <summary>The share of the gap that pulls each frame.</summary>
    [Authored] public float Response;

    /// <summary>The share of the velocity that is kept each frame.</summary>
    [Authored] public float Damping;

    /// <summary>The time that it last took over.</summary>
    public TimeState TimeState { get; set; }

    /// <summary>The share of the tint that is on.</summary>
    public float Progress { get; set; }

    public override void TimeStateChanged(TimeState timeState)
    {
        TimeState = timeState;
        NotifyTimeChanged();
    }

    /// <summary>Starts the fade, unless it is under way.</summary>
    public void Fade() => StartFade();

    /// <summary>The routine of the fade.</summary>
    public IEnumerator FadeAsync() => TimeFades.Spring(Progress, () => TimeState == TintTime ? 1f : 0f, Response, Damping, Tint);

    private protected override IEnumerator Steps() => FadeAsync();

    private void Tint(float progress)
    {
        Progress = progress;
        MaterialColorer.OrNull()?.Color = Rgba.Lerp(Rgba.White, TintColor, progress);
    }
}
