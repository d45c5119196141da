namespace VantoStore;

/// <summary>Gives some texts one font size: the largest at which all of them fit.</summary>
public sealed class TextSizeFitter : Component
{
    private Routine? m_Pending;
    private bool m_IsApplying;

    /// <summary>The texts.</summary>
    public HashSet<CanvasText> Values { get; } = [];

    /// <summary>Takes a text in, and follows its changes.</summary>
    public void Add(CanvasText? text)
    {
        if (!text.IsAlive()) return;
        if (Values.Add(text)) text.Changed += Invalidate;
        Invalidate();
    }

    /// <summary>Takes several in.</summary>
    public void Add(CanvasText?[]? texts) => Array.ForEach(texts ?? [], Add);

    /// <summary>Lets a text go, at the size that it has.</summary>
    public void Remove(CanvasText? text)
    {
        if (text is null) return;
        text.Changed -= Invalidate;
        Values.Remove(text);
        Invalidate();
    }

    /// <summary>Lets all go; their changes still cause passes.</summary>
    public void Clear()
    {
        Values.Clear();
        Invalidate();
    }

    /// <summary>Has the texts fitted in the next frame, once for all who ask until then.</summary>
    public void Invalidate()
    {
        if (!m_IsApplying && m_Pending is not { IsDone: false } && this.IsAlive()) m_Pending = StartRoutine(ApplyAsync());
    }

    /// <summary>A task that waits a frame and fits the texts.</summary>
    public IEnumerator ApplyAsync()
    {
        yield return null;
        Apply();
    }

    /// <summary>Fits the texts now, within the widest limits that any of them has.</summary>
    public void Apply()
    {
        StopRoutine(m_Pending);
        Values.RemoveWhere(text => !text.IsAlive());
        if (Values.Count == 0) return;

        var (min, max) = (Values.Min(text => text.MinFontSize), Values.Max(text => text.MaxFontSize));
        var size = Values.Min(text => text.BestSizeWithin(min, max));
        m_IsApplying = true;
        foreach (var text in Values) (text.BestFit, text.FontSize) = (false, size);
        foreach (var text in Values) text.GetInParents<Canvas>()?.RebuildNow();
        m_IsApplying = false;
    }
}
