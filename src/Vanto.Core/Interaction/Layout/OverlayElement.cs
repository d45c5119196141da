namespace VantoLayout;

/// <summary>A drawing of a cut-out that is shown and hidden with its whole object.</summary>
public sealed class OverlayElement : Component, IOverlayElement
{
    [Authored] internal OverlayType m_OverlayType;

    public OverlayType OverlayType => m_OverlayType;

    public void Activate() => Object.SetActive(true);

    public void Deactivate() => Object.SetActive(false);
}
