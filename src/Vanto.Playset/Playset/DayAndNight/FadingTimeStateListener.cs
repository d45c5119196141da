namespace VantoPlayset.Time;

/// <summary>A listener that answers with one fade at a time. A running fade reads its goal each frame, and so turns round.</summary>
public abstract class FadingTimeStateListener : TimeStateListener
{
    /// <summary>In frames, so that one which never gets there holds nothing up.</summary>
    private const int LongestFade = 600;

    private Routine? m_Fade;

    /// <summary>Raised when the listener has taken over a time.</summary>
    public event Action? OnTimeChanged;

    /// <summary>Whether a fade is under way; deactivating the object ends it.</summary>
    public bool IsFading => m_Fade is { IsDone: false };

    /// <summary>Brings a fade that is under way to its end at once.</summary>
    public void FinishFade()
    {
        if (!IsFading) return;
        StopRoutine(m_Fade);
        var steps = Steps();
        for (var frame = 0; frame < LongestFade && steps.MoveNext(); frame++) { }
    }

    /// <summary>The fade from how things are now, one step a frame.</summary>
    private protected abstract IEnumerator Steps();

    private protected void StartFade()
    {
        if (!IsFading) m_Fade = StartRoutine(Steps());
    }

    private protected void NotifyTimeChanged()
    {
        StartFade();
        OnTimeChanged?.Invoke();
    }
}
