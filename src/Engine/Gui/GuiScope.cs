namespace Engine;

/// <summary>An open group, area or scroll view of <see cref="GuiLayout"/>; disposing it closes that.</summary>
public readonly ref struct GuiScope
{
    private readonly bool m_Clips;
    private readonly int m_ScrollId;

    private GuiScope(int scrollId) => (m_Clips, m_ScrollId) = (true, scrollId);

    /// <summary>Closes the group.</summary>
    public void Dispose()
    {
        var pass = GuiPass.Current;
        var box = pass.Layout.End();
        if (m_ScrollId != 0) GuiScrolling.End(box, m_ScrollId);
        if (m_Clips) pass.Leave();
    }

    /// <summary>Clips what follows to a rectangle, moves its origin, and numbers its controls apart from all others.</summary>
    internal static GuiScope Enter(Rect clip, Vector2 origin, int key, bool scrolls = false)
    {
        GuiPass.Current.Enter(clip, origin, key);
        return new(scrolls ? key : 0);
    }
}
