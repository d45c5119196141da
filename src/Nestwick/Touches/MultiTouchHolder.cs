using VantoTouch;

namespace Nestwick.Touches;

/// <summary>Something that several fingers can hold at once. Whoever owns it feeds it touches.</summary>
public sealed class MultiTouchHolder : Component
{
    [Authored] internal Drawable? m_Renderer;
    private readonly List<Touch> m_Touches = [];

    /// <summary>Raised when the first finger takes hold.</summary>
    public event Action<Touch>? OnHold;

    /// <summary>Raised when the last finger lets go.</summary>
    public event Action<Touch>? OnRelease;

    /// <summary>The drawing whose bounds can be touched.</summary>
    public Drawable? Renderer => m_Renderer.OrNull();

    /// <summary>A finger has come down on it.</summary>
    public void OnTouchDown(Touch touch) => Hold(touch);

    /// <summary>A finger has slid onto it.</summary>
    public void OnTouchEnter(Touch touch) => Hold(touch);

    /// <summary>A finger has lifted.</summary>
    public void OnTouchUp(Touch touch) => Release(touch);

    /// <summary>A finger has slid off.</summary>
    public void OnTouchExit(Touch touch) => Release(touch);

    /// <summary>A finger was taken away.</summary>
    public void OnTouchCancelled(Touch touch) => Release(touch);

    private void Hold(Touch touch)
    {
        if (m_Touches.Contains(touch)) return;
        m_Touches.Add(touch);
        if (m_Touches.Count == 1) OnHold?.Invoke(touch);
    }

    private void Release(Touch touch)
    {
        if (m_Touches.Remove(touch) && m_Touches.Count == 0) OnRelease?.Invoke(touch);
    }
}
