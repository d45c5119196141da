namespace VantoLayout;

/// <summary>Shows one of the drawings of device cut-outs below it, for checking a layout against them.</summary>
public sealed class Overlay : Component
{
    [Authored] internal OverlayType m_ActiveOverlay;

    /// <summary>The cut-out that is to be shown.</summary>
    public OverlayType ActiveOverlay => m_ActiveOverlay;

    /// <summary>Shows the elements of the active type and hides all others.</summary>
    public void OnOverlayTypeChanged()
    {
        foreach (var element in Object.GetAllInChildren<IOverlayElement>(includeInactive: true))
        {
            if (element.OverlayType == ActiveOverlay) element.Activate();
            else element.Deactivate();
        }
    }
}
