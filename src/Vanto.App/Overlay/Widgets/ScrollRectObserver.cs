namespace VantoStore;

/// <summary>Reports the drags of the scroll view on its object.</summary>
public sealed class ScrollRectObserver : Component, IDragHandler
{
    private CanvasScrollView? m_ScrollRect;

    /// <summary>The scroll view.</summary>
    public CanvasScrollView? ScrollRect => this.Cached(ref m_ScrollRect);

    /// <summary>Runs when a drag begins.</summary>
    public Action? BeginDragAction { get; set; }

    /// <summary>Runs when it ends.</summary>
    public Action? EndDragAction { get; set; }

    public void OnDragBegan(PointerEvent pointer) => BeginDragAction?.Invoke();

    public void OnDragged(PointerEvent pointer) { }

    public void OnDragEnded(PointerEvent pointer) => EndDragAction?.Invoke();
}
