using VantoLocalization;
using VantoUI;

namespace VantoStore;

public partial class TitleView
{
    /// <summary>The parts of the template.</summary>
    public TitleViewBase? TitleViewBase => this.Get<TitleViewBase>();

    /// <inheritdoc cref="TitleViewBase.ContinueButton"/>
    public CanvasButton? ContinueButton => TitleViewBase?.ContinueButton;

    /// <inheritdoc cref="TitleViewBase.ContinueButtonText"/>
    public CanvasText? ContinueButtonText => TitleViewBase?.ContinueButtonText;

    /// <inheritdoc cref="TitleViewBase.ForParentsButtonText"/>
    public CanvasText? ForParentsButtonText => TitleViewBase?.ForParentsButtonText;

    /// <inheritdoc cref="TitleViewBase.ForParentsButton"/>
    public CanvasButton? ForParentsButton => TitleViewBase?.ForParentsButton;

    /// <inheritdoc cref="TitleViewBase.PrivacyPolicyButton"/>
    public CanvasButton? PrivacyPolicyButton => TitleViewBase?.PrivacyPolicyButton;

    /// <inheritdoc cref="TitleViewBase.VantoLogoMesh"/>
    public MeshGraphic? VantoLogoMesh => TitleViewBase?.VantoLogoMesh;

    /// <inheritdoc cref="TitleViewBase.AppTitleLocalizedMeshReference"/>
    public LocalizedMeshReference? AppTitleLocalizedMeshReference => TitleViewBase?.AppTitleLocalizedMeshReference;

    /// <inheritdoc cref="TitleViewBase.AppTitleMesh"/>
    public MeshGraphic? AppTitleMeshGraphic => TitleViewBase?.AppTitleMesh;
}
