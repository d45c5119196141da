namespace VantoUI;

/// <summary>Finds canvas rectangles on the screen.</summary>
public static class CanvasExtentions
{
    /// <summary>The pixels that a rectangle covers, counted from the top left corner of the screen with y growing downward.</summary>
    public static Rect GetScreenRect(this Canvas canvas, CanvasRect rectTransform)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rectTransform.GetSceneCorners(corners);
        var (topLeft, bottomRight) = (canvas.SceneToScreen(corners[1]), canvas.SceneToScreen(corners[3]));
        return Rect.FromMinMax(topLeft with { Y = Display.Height - topLeft.Y }, bottomRight with { Y = Display.Height - bottomRight.Y });
    }
}
