namespace VantoPlayset.Utils.Renderer;

/// <summary>Tells when the renderer on its object comes into the view of any camera, and when it has left them all.</summary>
public sealed class VisibilityObserver : Component, IVisibilityListener
{
    private Drawable? m_Renderer;

    /// <summary>Raised on each change; the renderer knows which way it went.</summary>
    public event Action<VisibilityObserver>? OnVisibilityChange;

    /// <summary>The renderer that is watched.</summary>
    public Drawable? Renderer => this.Cached(ref m_Renderer);

    void IVisibilityListener.OnVisibilityChanged(bool isVisible) => OnVisibilityChange?.Invoke(this);
}
