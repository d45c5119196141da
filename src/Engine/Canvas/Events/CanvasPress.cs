/*
 * Turns the phases of one pointer into calls on the nearest press handler and the nearest drag
 * handler at or above the object hit. Begin picks both, Follow passes on movement, and End runs
 * from Follow once the pointer is up, or from CanvasEvents to cancel. A null PointerId marks a
 * spare that Begin may fill again.
 */
namespace Engine;

/// <summary>One pointer on a canvas, from coming down to letting go; then it is used again.</summary>
internal sealed class CanvasPress
{
    private const float DragInches = 0.1f;

    private PointerEvent m_Event;
    private Component? m_Pressed;
    private Component? m_Draggable;
    private bool m_IsOver;
    private bool m_IsDragging;

    /// <summary>The pointer that is followed; none while this is a spare.</summary>
    public int? PointerId { get; private set; }

    public void Begin(Pointer pointer, SceneObject hit)
    {
        PointerId = pointer.Id;
        m_IsOver = true;
        m_IsDragging = false;
        m_Event = new(pointer.Id, pointer.Position, pointer.Position, default);
        (m_Pressed, m_Draggable) = (HandlerOf<IPressHandler>(hit), HandlerOf<IDragHandler>(hit));
        Tell<IPressHandler>(m_Pressed, static (handler, pointer, _) => handler.OnPointerDown(pointer));
        Tell<IDragHandler>(m_Draggable, static (handler, pointer, _) => handler.OnDragPossible(pointer));
    }

    public void Follow(Pointer pointer)
    {
        // Both values are worked out from the old event, so Delta is the way since the last call:
        // from (10, 10) to (14, 10) gives (4, 0).
        m_Event = m_Event with { Position = pointer.Position, Delta = pointer.Position - m_Event.Position };
        try
        {
            if (m_Event.Delta != default) Drag();

            // What lies under a resting finger can change too, and that decides the click.
            if (pointer.Phase != PointerPhase.Stationary) Cross(pointer);
        }
        finally
        {
            // In a finally block, so that a handler that throws cannot leave the press held.
            if (!pointer.IsDown) End(mayClick: pointer.Phase == PointerPhase.Ended);
        }
    }

    /// <summary>
    /// Clears the state before telling anyone; on a spare it tells nobody, so CanvasEvents can end
    /// all presses alike.
    /// </summary>
    public void End(bool mayClick)
    {
        var dragged = m_IsDragging ? m_Draggable : null;
        PointerId = null;
        m_Draggable = null;
        m_IsDragging = false;
        Release(mayClick && m_IsOver);
        Tell<IDragHandler>(dragged, static (handler, pointer, _) => handler.OnDragEnded(pointer));
    }

    private static Component? HandlerOf<T>(SceneObject? hit)
    {
        for (var place = hit?.Transform; place is not null; place = place.Parent)
        {
            foreach (var component in place.Object.Components)
            {
                if (component is T && component.IsOn) return component;
            }
        }

        return null;
    }

    private void Drag()
    {
        if (m_Draggable is not { IsOn: true } owner) return;
        if (!m_IsDragging)
        {
            // Measured from the start, so slow drift adds up; at 160 dpi a drag begins 16 pixels
            // away.
            if (Vector2.Distance(m_Event.Position, m_Event.Start) < DragInches * Display.Dpi) return;
            m_IsDragging = true;
            // A scroll view dragged by a button on it takes the press away without a click; an
            // object that handles both keeps it.
            if (m_Pressed is { } pressed && pressed.Object != owner.Object) Release(isClick: false);
            Tell<IDragHandler>(owner, static (handler, pointer, _) => handler.OnDragBegan(pointer));
        }

        // Reads the field again, as OnDragBegan may have led to End, which empties it.
        Tell<IDragHandler>(m_Draggable, static (handler, pointer, _) => handler.OnDragged(pointer));
    }

    /// <summary>Tells the handler that took the pointer, and the enabled ones beside it.</summary>
    private void Tell<T>(Component? first, Action<T, PointerEvent, bool> tell, bool flag = false)
    {
        // Checked anew each turn, since a handler may destroy the object or change its components.
        for (var i = 0; first.IsAlive() && i < first.Object.Components.Length; i++)
        {
            var component = first.Object.Components[i];
            if (component is T handler && (component.IsOn || component == first)) tell(handler, m_Event, flag);
        }
    }

    private void Cross(Pointer pointer)
    {
        if (m_Pressed.OrNull() is not { } pressed || m_IsOver == (HandlerOf<IPressHandler>(HitTester.TopHit(pointer)) == pressed)) return;
        m_IsOver = !m_IsOver;
        Tell<IPressHandler>(pressed, static (handler, pointer, isOver) => handler.OnPointerCrossed(pointer, isOver), m_IsOver);
    }

    /// <summary>
    /// Emptying m_Pressed first means one release per press, even when End follows a drag that took
    /// it.
    /// </summary>
    private void Release(bool isClick)
    {
        (var pressed, m_Pressed) = (m_Pressed.OrNull(), null);
        Tell<IPressHandler>(pressed, static (handler, pointer, isClick) => handler.OnPointerUp(pointer, isClick), isClick);
    }
}
