namespace VantoStore;

/// <summary>Scales its object on request.</summary>
public sealed class ScaleResizerComponent : Component, IScaleResizer
{
    public void OnResizeTransform(float scaleValue) => Transform.LocalScale = new(scaleValue);
}
