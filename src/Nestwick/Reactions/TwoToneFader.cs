using VantoPlayset.Effects.Color;

namespace Nestwick;

/// <summary>Blends the drawing on its object evenly between a resting and an active colour.</summary>
public abstract class TwoToneFader : Component
{
    [Authored] internal Rgba m_RestColor;
    [Authored] internal Rgba m_ActiveColor;
    [Authored] internal float m_LerpOutTime;
    [Authored] internal float m_LerpInTime;
    private MaterialColorer? m_MaterialColorer;

    /// <summary>Who colours the drawing.</summary>
    public MaterialColorer? MaterialColorer => this.Cached(ref m_MaterialColorer);

    /// <summary>The seconds that the last change has run.</summary>
    public float TimeElapsed { get; set; }

    /// <summary>The colour that is shown.</summary>
    public Rgba CurrentColor { get; set; }

    /// <summary>How far the last change has come, from 0 to 1.</summary>
    public float Progress { get; set; }

    /// <summary>Changes to the active colour.</summary>
    [SceneCallable]
    public void Activate() => ChangeTo(m_ActiveColor, m_LerpInTime);

    /// <summary>Changes to the resting colour.</summary>
    [SceneCallable]
    public void Disable() => ChangeTo(m_RestColor, m_LerpOutTime);

    private protected void ShowAtOnce(bool isActive) => Show(isActive ? m_ActiveColor : m_RestColor);

    private void Show(Rgba color)
    {
        CurrentColor = color;
        MaterialColorer?.Color = color;
    }

    private void ChangeTo(Rgba color, float seconds)
    {
        StopAllRoutines();
        StartRoutine(Blend(CurrentColor, color, seconds));
    }

    private IEnumerator Blend(Rgba from, Rgba to, float seconds)
    {
        for (TimeElapsed = Progress = 0f; TimeElapsed <= seconds;)
        {
            TimeElapsed += FrameClock.Delta;
            Progress = TimeElapsed < seconds ? TimeElapsed / seconds : 1f;
            Show(Progress < 1f ? Rgba.Lerp(from, to, Progress) : to);
            yield return null;
        }
    }
}
