namespace VantoStore;

/// <summary>The parts of an <see cref="AbstractAccountFormView"/>'s template, any of which may be missing.</summary>
public class AccountFormViewBase : Component
{
    [Authored] internal CanvasRect? m_FormBottomMeshGraphic;
    [Authored] internal CanvasRect? m_FooterArea;
    [Authored] internal CanvasRect? m_PrimaryVerticalLayoutGroup;

    /// <summary>The shape along the lower edge.</summary>
    public CanvasRect? FormBottomMeshGraphic => m_FormBottomMeshGraphic.OrNull();

    /// <summary>The block below the fields.</summary>
    public CanvasRect? FooterArea => m_FooterArea.OrNull();

    /// <summary>What holds the title, the fields and the buttons.</summary>
    public CanvasRect? PrimaryVerticalLayoutGroup => m_PrimaryVerticalLayoutGroup.OrNull();
}
