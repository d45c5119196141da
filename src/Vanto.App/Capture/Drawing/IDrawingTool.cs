using VantoTouch;

namespace VantoDrawing;

/// <summary>Turns the touches that a <see cref="DrawingController"/> lets draw into marks on a surface.</summary>
public interface IDrawingTool
{
    /// <summary>Draws what is new since the last time.</summary>
    void OnRender(DrawingSurface surface);

    /// <summary>Tells that a touch starts to draw; the controller does not heed the answer.</summary>
    bool OnTouchBegan(DrawingSurface surface, Touch touch);

    /// <summary>Tells of a drawing touch in each frame that it stays down.</summary>
    void OnTouchMoved(DrawingSurface surface, Touch touch);

    /// <summary>Tells that a drawing touch is over.</summary>
    void OnTouchEnded(DrawingSurface surface, Touch touch);

    /// <summary>Tells that a drawing touch was taken away.</summary>
    void OnTouchCancelled(DrawingSurface surface, Touch touch);
}
