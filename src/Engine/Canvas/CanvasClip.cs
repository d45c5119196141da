namespace Engine;

/// <summary>Cuts the maskable graphics at and below its object to the upright box around its rectangle, for eyes and fingers.</summary>
public sealed class CanvasClip : CanvasPart
{
    /// <summary>What is left, in the scene, of a clip further out.</summary>
    internal Rect Within(Rect? outer)
    {
        var box = Area.SceneBox();
        var (min, max) = (box.Min.XY(), box.Max.XY());
        if (outer is { } limit) (min, max) = (Vector2.Max(min, limit.Min), Vector2.Min(max, limit.Max));
        return Rect.FromMinMax(min, Vector2.Max(min, max));
    }
}
