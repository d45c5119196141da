/*
 * Decides once, when a drag begins, whether the outer views get it, and keeps that answer until
 * the drag ends. Pass applies the answer to the begin, move and end events and skips views that
 * are no longer alive.
 */
namespace VantoStore;

/// <summary>Hands the drags of an inner control on to outer scroll views, if they begin in an allowed direction.</summary>
public sealed class PassThroughDragHandler : Component, IDragHandler
{
    [Authored] internal CanvasScrollView?[] m_ScrollRects = [];
    [Authored] internal bool m_AllowVerticalPass = true;
    [Authored] internal bool m_AllowHorizontalPass = true;

    private bool m_ShouldPassDrag;

    public void OnDragPossible(PointerEvent pointer)
    {
        // No direction is known yet, so the views hear of a possible drag whatever the flags say.
        foreach (var view in m_ScrollRects) view.OrNull()?.OnDragPossible(pointer);
    }

    public void OnDragBegan(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Delta);
        // Both comparisons are strict: a delta of (5, -2) is horizontal, while (3, 3) is neither
        // and is not passed.
        m_ShouldPassDrag = (m_AllowHorizontalPass && way.X > way.Y) || (m_AllowVerticalPass && way.Y > way.X);
        Pass(pointer, static (view, pointer) => view.OnDragBegan(pointer));
    }

    public void OnDragged(PointerEvent pointer) => Pass(pointer, static (view, pointer) => view.OnDragged(pointer));

    public void OnDragEnded(PointerEvent pointer)
    {
        // The flag is cleared only afterwards, or the views would miss the end.
        Pass(pointer, static (view, pointer) => view.OnDragEnded(pointer));
        m_ShouldPassDrag = false;
    }

    private void Pass(PointerEvent pointer, Action<CanvasScrollView, PointerEvent> tell)
    {
        if (!m_ShouldPassDrag) return;
        foreach (var view in m_ScrollRects)
        {
            if (view.IsAlive()) tell(view, pointer);
        }
    }
}
