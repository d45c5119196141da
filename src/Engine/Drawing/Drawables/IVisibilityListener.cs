namespace Engine;

/// <summary>For components, switched on or not, that want to know when a <see cref="Drawable"/> on their object is seen.</summary>
public interface IVisibilityListener
{
    /// <summary>Runs after drawing, when the first camera has come to see the drawable or the last one has lost it.</summary>
    void OnVisibilityChanged(bool isVisible);
}
