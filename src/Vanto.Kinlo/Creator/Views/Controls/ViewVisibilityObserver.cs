using VantoPlayset.Utils;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>Tells whether any camera draws a view, so that it builds its tiles only then.</summary>
public sealed class ViewVisibilityObserver : Component, IVisibilityListener
{
    [Authored] internal Drawable? m_Renderer;

    /// <summary>A camera began to draw the view.</summary>
    public event Action<ViewVisibilityObserver>? DidBecomeVisible;

    /// <summary>No camera draws the view any more.</summary>
    public event Action<ViewVisibilityObserver>? DidBecomeInvisible;

    /// <summary>The renderer that stands for the view.</summary>
    public Drawable? Renderer => this.Cached(ref m_Renderer);

    /// <summary>Whether a camera draws it.</summary>
    public bool IsVisible => Renderer is { IsVisible: true };

    /// <summary>The renderer of an object, which gets a square if it has none.</summary>
    public static Drawable GetOrAddRenderer(SceneObject sceneObject) => sceneObject.Get<Drawable>() ?? sceneObject.AddDefaultRenderer();

    public void OnVisibilityChanged(bool isVisible) => (isVisible ? DidBecomeVisible : DidBecomeInvisible)?.Invoke(this);

    protected override void OnAuthored() => m_Renderer = GetOrAddRenderer(Object);
}
