namespace Engine;

/// <summary>For enabled components that paint over what the <see cref="Camera"/> on their object has drawn.</summary>
public interface IPostRenderListener
{
    /// <summary>Runs while <see cref="Painter"/> still has the camera's target and projection.</summary>
    void OnPostRender(Camera camera);
}
