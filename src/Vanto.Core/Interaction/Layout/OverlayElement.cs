namespace VantoLayout;

/// <summary>The cut-outs that an <see cref="Overlay"/> can show.</summary>
public enum OverlayType
{
    None = 0,
    iPhoneX_Notch_Left = 1,
    iPhoneX_Notch_Left_SafeArea = 2,
    iPhoneX_Notch_Right = 3,
    iPhoneX_Notch_Right_SafeArea = 4,
}

/// <summary>A drawing of one cut-out.</summary>
public interface IOverlayElement
{
    /// <summary>The cut-out that it draws.</summary>
    OverlayType OverlayType { get; }

    /// <summary>Shows the drawing.</summary>
    void Activate();

    /// <summary>Hides the drawing.</summary>
    void Deactivate();
}

/// <summary>A drawing of a cut-out that is shown and hidden with its whole object.</summary>
public sealed class OverlayElement : Component, IOverlayElement
{
    [Authored] internal OverlayType m_OverlayType;

    public OverlayType OverlayType => m_OverlayType;

    public void Activate() => Object.SetActive(true);

    public void Deactivate() => Object.SetActive(false);
}
