namespace Engine;

/// <summary>Lets the graphics of the canvas on its object take presses. An inner canvas needs one of its own.</summary>
[Requires(typeof(Canvas))]
public sealed class CanvasHitTester : HitTester
{
    private Canvas? m_Canvas;

    private protected override (float Camera, int Order, long Serial) DrawingRank =>
        Root is { } root ? (root.Camera?.Order ?? float.PositiveInfinity, root.SortingOrder, root.Serial) : default;

    private Canvas? Root => this.Cached(ref m_Canvas)?.Root;

    public override SceneObject? HitAt(Pointer pointer)
    {
        if (Root is not { } root || !(root.IsOverlay || root.Camera is { IsOn: true }) || !root.PixelRect.Contains(pointer.Position))
            return null;
        return CanvasBranch.Whole.TopTargetAt(root.Object, root.ScreenToScene(pointer.Position).XY())?.Object;
    }
}
