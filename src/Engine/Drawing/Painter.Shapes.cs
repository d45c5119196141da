namespace Engine;

public static partial class Painter
{
    /// <summary>Fills an upright rectangle, given in the scene, or in pixels where those are drawn in.</summary>
    public static void DrawRect(Rect area, Rgba color) =>
        Draw(s_Quad, Affine.From(area.Center.WithZ(0f), Quaternion.Identity, (area.Size * 0.5f).WithZ(1f)), tint: color);

    /// <summary>Draws a line between two points of that same space; its width is in pixels, however large the scene is shown.</summary>
    public static void DrawLine(Vector3 from, Vector3 to, Rgba color, float width = 1f)
    {
        var toPixels = ToPixels;
        var (start, end) = (toPixels.Point(from).XY(), toPixels.Point(to).XY());
        var along = (end - start) * 0.5f;
        var across = new Vector2(-along.Y, along.X).Normalized() * width * 0.5f;
        var inPixels = new Affine(along.WithZ(0f), across.WithZ(0f), Vector3.UnitZ, (start + along).WithZ(0f));
        Draw(s_Quad, toPixels.Inverse * inPixels, tint: color);
    }
}
