namespace SandaloneStore;

/// <summary>Shrinks a text until it fits one line, whenever it changes. The words that it starts with count as fitted.</summary>
public sealed class SingleLineBestFit : Component
{
    /// <summary>After more steps than this, the fit goes on in the next frame.</summary>
    public const int MaxIterations = 20;

    [Authored] internal CanvasText? m_Text;
    [Authored] internal int m_MinSize = 24;
    [Authored] internal bool m_MultilineOverflow = true;

    private string? m_CachedText;
    private int m_MaxSize;

    protected override void OnFirstFrame()
    {
        if (this.Cached(ref m_Text) is not { } text) return;
        text.BestFit = text.Wraps = false;
        (m_MaxSize, m_CachedText) = (text.FontSize, text.Text);
        StartRoutine(KeepFitted(text));
    }

    /// <summary>Being hidden has ended the routine.</summary>
    protected override void OnEnabled()
    {
        if (m_CachedText is not null && m_Text.IsAlive()) StartRoutine(KeepFitted(m_Text));
    }

    protected override void OnDisabled() => StopAllRoutines();

    private IEnumerator KeepFitted(CanvasText text)
    {
        while (true)
        {
            yield return null;
            if (text.Text == m_CachedText) continue;

            text.Wraps = false;
            text.FontSize = m_MaxSize;
            m_CachedText = text.Text;
            for (var steps = 1; text.FontSize > m_MinSize && text.IsOverflowingHorizontal(); steps++)
            {
                text.FontSize--;
                if (steps % (MaxIterations + 1) == 0) yield return null;
            }

            if (m_MultilineOverflow && text.FontSize == m_MinSize && text.IsOverflowingHorizontal()) text.Wraps = true;
        }
    }
}
