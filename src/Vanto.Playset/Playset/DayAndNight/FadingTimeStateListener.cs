namespace VantoPlayset.Time;

/// <summary>A listener that answers with one fade at a time. A running fade reads its goal each frame, and so turns round.</summary>
public abstract class FadingTimeStateListener : TimeStateListener
{
    private Routine? m_Fade;

    /// <summary>Raised when the listener has taken over a time.</summary>
    public event Action? OnTimeChanged;

    /// <summary>Whether a fade is under way; deactivating the object ends it.</summary>
    public bool IsFading => m_Fade is { IsDone: false };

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
