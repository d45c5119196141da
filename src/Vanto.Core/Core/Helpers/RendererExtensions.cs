namespace VantoUtils;

/// <summary>Bounds that make sense for a renderer with nothing to draw, too.</summary>
public static class RendererExtensions
{
    /// <summary>The renderer's bounds in the scene; bounds without any size stand at the renderer's own position.</summary>
    public static Box3 GetBounds(this Drawable renderer)
    {
        var bounds = renderer.Bounds;
        return bounds.IsEmpty ? bounds with { Center = renderer.Transform.Position } : bounds;
    }
}
