namespace Tests;

/// <summary>Small canvases for tests.</summary>
public static class TestCanvas
{
    /// <summary>An overlay canvas that takes presses.</summary>
    public static Canvas Overlay(Vector2 designSize = default)
    {
        if (CanvasEvents.Current is null) new SceneObject("Events").Add<CanvasEvents>();
        var canvas = new SceneObject("Canvas").Author<Canvas>(canvas => canvas.DesignSize = designSize);
        canvas.Object.Add<CanvasHitTester>();
        return canvas;
    }

    /// <summary>Adds a child with a component and a rectangle, whose middle lies some way from that of the parent.</summary>
    public static T Child<T>(this Component parent, float width = 100f, float height = 100f, Vector2 at = default) where T : Component
    {
        var item = new SceneObject(typeof(T).Name, parent.Transform);
        item.Add<CanvasRect>().Pin(CanvasAlignment.MiddleCenter, new(width, height), at);
        return item.GetOrAdd<T>();
    }
}
