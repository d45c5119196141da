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

    /// <summary>The flat box around all renderers on the active objects at and below a root; a canvas does not count as one.</summary>
    /// <param name="root">Where the search begins.</param>
    /// <param name="position">Gives the box its depth, and without any renderer its place.</param>
    /// <param name="renderers">A working list that the caller keeps, so that only the first call allocates.</param>
    public static Box3 GetFlatBounds(Transform root, Vector3 position, ref List<Drawable>? renderers)
    {
        Box3? all = null;
        renderers = root.Object.GetAllInChildren(into: renderers);
        foreach (var renderer in renderers)
        {
            if (renderer is Canvas) continue;
            var own = renderer.GetBounds();
            all = all?.Including(own) ?? own;
        }

        return all is { } found ? new(found.Center.WithZ(position.Z), found.Size.WithZ(0f)) : new(position, default);
    }
}
