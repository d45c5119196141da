namespace VantoStore;

/// <summary>At each repaint of its view, makes a video as wide as the screen, or wider where it would be lower than its offset.</summary>
public sealed class VideoResizerComponent : Component
{
    [Authored] internal CanvasRect? m_VideoRectTransform;
    [Authored] internal VideoComponent? m_VideoComponent;

    protected override void OnCreated() => Object.GetOrAdd<ViewListener>().ViewRepaintImpl = _ => Resize();

    private void Resize()
    {
        if (this.GetInParents<Canvas>() is not { } canvas || m_VideoRectTransform.OrNull() is not { } area) return;
        var ratio = m_VideoComponent?.VideoSizeRatio ?? 1f;
        var height = MathF.Max(Display.Width / ratio / canvas.ScaleFactor, MathF.Abs(area.AnchoredPosition.Y));
        area.SizeDelta = new(ratio * height, height);
    }
}
