namespace Engine;

/// <summary>A corner of a graphic's triangles, in the space of the graphic's object.</summary>
public readonly record struct CanvasVertex(Vector3 Position, Rgba32 Color, Vector2 Uv0 = default, Vector2 Uv1 = default)
{
    /// <summary>Makes a corner in the plane of the canvas.</summary>
    public CanvasVertex(Vector2 position, Rgba32 color, Vector2 uv = default) : this(position.WithZ(0f), color, uv) { }
}
