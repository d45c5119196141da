namespace VantoStore;

/// <summary>Something that can be told how large to be.</summary>
public interface IScaleResizer
{
    /// <summary>Takes a scale, the same in all directions.</summary>
    void OnResizeTransform(float scaleValue);
}
