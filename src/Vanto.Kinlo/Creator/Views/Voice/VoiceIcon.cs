using VantoTouch;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>The tile of a voice: it has a colour, and reports taps.</summary>
public sealed class VoiceIcon : Component
{
    [Authored] internal Rgba m_Colour;
    [Authored] internal TouchAreaObserver? m_TouchArea;
    [Authored] internal TouchAreaObserver? m_TouchObserver;

    /// <summary>Called at a tap.</summary>
    public Action<VoiceIcon>? OnTap { get; set; }

    /// <summary>The colour of the voice.</summary>
    public Rgba Colour => m_Colour;

    /// <summary>Which option the tile stands for.</summary>
    public int ElementIndex { get; set; }

    /// <summary>What reports the touches.</summary>
    public TouchAreaObserver? TouchObserver => this.CachedInChildren(ref m_TouchObserver, includeInactive: true);

    protected override void OnEnabled() => TouchObserver?.TouchUpDelegate = OnTouchUp;

    protected override void OnDisabled() => m_TouchObserver?.TouchUpDelegate = null;

    private void OnTouchUp(TouchArea area, Touch touch)
    {
        if (touch.IsTap && Cells.IsInPlace(this)) OnTap?.Invoke(this);
    }
}
