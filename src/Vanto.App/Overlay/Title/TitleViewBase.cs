using VantoLocalization;
using VantoUI;

namespace VantoStore;

/// <summary>The parts of the <see cref="TitleView"/>'s template, any of which may be missing.</summary>
public sealed class TitleViewBase : Component
{
    [Authored] internal CanvasButton? m_ContinueButton;
    [Authored] internal CanvasText? m_ContinueButtonText;
    [Authored] internal CanvasText? m_ForParentsButtonText;
    [Authored] internal CanvasButton? m_ForParentsButton;
    [Authored] internal CanvasButton? m_PrivacyPolicyButton;
    [Authored] internal MeshGraphic? m_VantoLogoMesh;
    [Authored] internal LocalizedMeshReference? m_AppTitleLocalizedMeshReference;
    [Authored] internal MeshGraphic? m_AppTitleMesh;
    [Authored] internal TitleViewAnimation? m_TitleViewAnimation;

    /// <summary>The button that starts play.</summary>
    public CanvasButton? ContinueButton => m_ContinueButton.OrNull();

    /// <summary>Its label.</summary>
    public CanvasText? ContinueButtonText => m_ContinueButtonText.OrNull();

    /// <summary>The label of the link for parents.</summary>
    public CanvasText? ForParentsButtonText => m_ForParentsButtonText.OrNull();

    /// <summary>The link for parents.</summary>
    public CanvasButton? ForParentsButton => m_ForParentsButton.OrNull();

    /// <summary>The link to the privacy policy.</summary>
    public CanvasButton? PrivacyPolicyButton => m_PrivacyPolicyButton.OrNull();

    /// <summary>The maker's logo.</summary>
    public MeshGraphic? VantoLogoMesh => m_VantoLogoMesh.OrNull();

    /// <summary>The drawn name of the game in each language.</summary>
    public LocalizedMeshReference? AppTitleLocalizedMeshReference => m_AppTitleLocalizedMeshReference.OrNull();

    /// <summary>Shows that name.</summary>
    public MeshGraphic? AppTitleMesh => m_AppTitleMesh.OrNull();

    /// <summary>The answer to a tap on Continue.</summary>
    public StandaloneStore.IViewAnimation? TitleViewAnimation => m_TitleViewAnimation.OrNull();
}
