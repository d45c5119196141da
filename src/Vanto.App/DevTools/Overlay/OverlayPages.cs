/*
 * Keeps the page list and its popup in step: the popup's selected index is an index into the list,
 * so adding or removing a page also hands the popup fresh names. Built-in pages come first, and
 * the sweep for invalid pages, run on layout events, stops short of them.
 */
using static VantoDebug.DevUI;

namespace VantoDebug;

/// <summary>The overlay's pages, and the popup that chooses among them.</summary>
internal sealed class OverlayPages
{
    public const float PopupWidth = 300f;

    private readonly List<DevUIPage> m_Pages;

    public OverlayPages(OverlayStyles styles, params DevUIPage[] builtIn)
    {
        m_Pages = [.. builtIn];
        FirstRemovablePageIndex = builtIn.Length;
        Popup = styles.MakePopup(Names, PopupWidth);
    }

    public IReadOnlyList<DevUIPage> Pages => m_Pages;

    public int FirstRemovablePageIndex { get; }

    public Popup Popup { get; }

    private string[] Names => [.. m_Pages.Select(page => page.Name)];

    /// <summary>
    /// Ordinal, case-sensitive match; the first of equal names wins, and -1 means none.
    /// </summary>
    public int IndexOf(string name) => m_Pages.FindIndex(page => page.Name == name);

    public DevUIPage Add(DevUIPage page, bool silent)
    {
        m_Pages.Add(page);
        Popup.ListContent = Names;
        if (silent) return page;

        if (page.ContextObject.IsAlive()) Log.Info($"DevUI: Added Page: {page.Name}", page.ContextObject);
        else if (page.ContextGroup is { } group)
            Log.Info($"DevUI: Added Group Page: {page.Name} ({group.Count} items)", group.FirstOrDefault());
        return page;
    }

    public void RemovePage(int index)
    {
        // The page is still counted here, so Count - 2 is the last index after removal: 3 for five
        // pages.
        if (Popup.SelectedIndex >= index) Popup.SelectedIndex = Math.Max(0, m_Pages.Count - 2);
        Log.Warning($"DevUI: Removed Page: {m_Pages[index].Name}", m_Pages[index].ContextObject);
        m_Pages.RemoveAt(index);
        Popup.ListContent = Names;
    }

    public void RemoveInvalid()
    {
        // Runs backwards so that a removal shifts only pages already checked.
        for (var i = m_Pages.Count - 1; i >= FirstRemovablePageIndex; i--)
        {
            if (m_Pages[i].IsInvalid) RemovePage(i);
        }
    }
}
