using VantoKinlo.Creator.Views.Controls;

namespace VantoKinlo.Creator.Views;

/// <summary>Fills a scroller with some objects and logs what it selects, for trying out its settings.</summary>
public sealed class TestScroller : Component
{
    [Authored] internal Scroller? m_Scroller;
    [Authored] internal SceneObject?[] m_TestSceneObjects = [];

    /// <summary>Glides to the first object.</summary>
    public void MenuGoto0Animated() => m_Scroller?.ScrollTo(m_TestSceneObjects.FirstOrDefault(), animated: true);

    /// <summary>Jumps to the first object.</summary>
    public void MenuGoto0Instant() => m_Scroller?.ScrollTo(m_TestSceneObjects.FirstOrDefault(), animated: false);

    /// <summary>Glides to the last object.</summary>
    public void MenuGotoLastAnimated() => m_Scroller?.ScrollTo(m_TestSceneObjects.LastOrDefault(), animated: true);

    /// <summary>Jumps to the last object.</summary>
    public void MenuGotoLastInstant() => m_Scroller?.ScrollTo(m_TestSceneObjects.LastOrDefault(), animated: false);

    protected override void OnEnabled() => m_Scroller?.SelectionDidChange += LogSelection;

    protected override void OnDisabled() => m_Scroller?.SelectionDidChange -= LogSelection;

    protected override void OnFirstFrame()
    {
        foreach (var item in m_TestSceneObjects)
        {
            if (item.IsAlive()) m_Scroller.OrNull()?.Add(item);
        }
    }

    private static void LogSelection(SceneObject? selected) => Log.Info($"Selection change: {selected?.Name ?? "null"}", selected);
}
