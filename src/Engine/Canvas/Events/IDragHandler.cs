namespace Engine;

/// <summary>Hears of drags that start on the graphics at and below its object. A drag takes the press away from other objects.</summary>
public interface IDragHandler
{
    /// <summary>The pointer has moved too far for a tap.</summary>
    void OnDragBegan(PointerEvent pointer) { }

    /// <summary>The pointer has moved; the first call comes in the frame in which the drag began.</summary>
    void OnDragged(PointerEvent pointer);

    /// <summary>The pointer has let go, or was taken away.</summary>
    void OnDragEnded(PointerEvent pointer) { }
}
