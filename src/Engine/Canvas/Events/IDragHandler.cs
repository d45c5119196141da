namespace Engine;

/// <summary>Hears of drags that start on the graphics at and below its object. A drag takes the press away from other objects.</summary>
/// <remarks>All enabled handlers on the nearest object that has one hear of it.</remarks>
public interface IDragHandler
{
    /// <summary>A pointer has come down, and may start a drag.</summary>
    void OnDragPossible(PointerEvent pointer) { }

    /// <summary>The pointer has moved too far for a tap.</summary>
    void OnDragBegan(PointerEvent pointer) { }

    /// <summary>The pointer has moved; the first call comes in the frame in which the drag began.</summary>
    void OnDragged(PointerEvent pointer);

    /// <summary>The pointer has let go, or was taken away.</summary>
    void OnDragEnded(PointerEvent pointer) { }
}
