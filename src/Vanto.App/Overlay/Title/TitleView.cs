using VantoLocalization;
using VantoUI;

namespace VantoStore;

/// <summary>What lies over the title scene: Continue, and two links for parents.</summary>
[ReferenceableView]
public class TitleView : AnimatedView
{
    private LocalizedMeshReference? m_LocalizedAppTitle;
    private Routine? m_LocalizationMeshRoutine;

    /// <summary>What Continue does.</summary>
    public Action? ContinueAction { get; set; }

    /// <summary>What For Parents does.</summary>
    public Action? ForParentsAction { get; set; }

    /// <summary>What Privacy Policy does.</summary>
    public Action? PrivacyPolicyAction { get; set; }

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

    public override void Repaint()
    {
        base.Repaint();
        ApplyVariantOptions();
        ApplyLocalization();
        Wire(ContinueButton, ContinueAction, DispatchContinueAction);
        Wire(ForParentsButton, ForParentsAction, DispatchForParentsAction);
        Wire(PrivacyPolicyButton, PrivacyPolicyAction, DispatchPrivacyPolicyAction);

        StopRoutine(m_LocalizationMeshRoutine);
        m_LocalizedAppTitle ??= AppTitleLocalizedMeshReference;
        if (m_LocalizedAppTitle is { } title && AppTitleMeshGraphic is { } graphic)
            m_LocalizationMeshRoutine = StartRoutine(LoadLocalizedTitleMesh(title, graphic));
    }

    /// <summary>Gives the view the colours and the title of this build, if it has options.</summary>
    protected virtual void ApplyVariantOptions()
    {
        if (StandaloneStoreOptionsUtil.GetCurrentOptions() is not { } options) return;
        ContinueButton?.Get<CapsuleGraphic>()?.Color = options.TitleColor;
        Recolor(ContinueButton?.Get<MeshGraphic>(), options.TitleColor);
        PrivacyPolicyButton?.Get<CanvasText>()?.Color = options.FooterTextColor;
        if (options.DisableAppTitle)
        {
            VantoLogoMesh?.Object.SetActive(false);
            AppTitleMeshGraphic?.Object.SetActive(false);
            return;
        }

        if (options.AppTitle is { } title) AppTitleMeshGraphic?.Mesh = title;
        Recolor(VantoLogoMesh, options.TitleColor);
        Recolor(AppTitleMeshGraphic, options.TitleColor);
    }

    /// <summary>Sets the two labels; where a getter has none, that of the template stays.</summary>
    protected virtual void ApplyLocalization()
    {
        if (GetContinueButtonText() is [_, ..] continueText) SetContinueButtonText(continueText);
        if (GetForParentsButtonText() is [_, ..] forParentsText) SetForParentsButtonText(forParentsText);
    }

    /// <summary>The label of Continue in the player's language.</summary>
    protected virtual string? GetContinueButtonText() => null;

    /// <summary>The label of For Parents in the player's language.</summary>
    protected virtual string? GetForParentsButtonText() => LocalizationUtil.GetString("TitleView.ForParents.Text", "For Parents");

    /// <summary>Labels Continue.</summary>
    protected virtual void SetContinueButtonText(string text) => ContinueButtonText?.Text = text;

    /// <summary>Labels For Parents.</summary>
    protected virtual void SetForParentsButtonText(string text) => ForParentsButtonText?.Text = text;

    private static void Recolor(MeshGraphic? graphic, Rgba color)
    {
        graphic?.Color = color;
        graphic?.RebuildMesh();
    }

    private static IEnumerator LoadLocalizedTitleMesh(LocalizedMeshReference title, MeshGraphic graphic)
    {
        var request = title.LoadAsync();
        yield return request;
        if (request.asset is { } mesh) graphic.Mesh = mesh;
    }

    private void DispatchContinueAction()
    {
        if (TitleViewBase?.TitleViewAnimation is { } animation) animation.OnRunAnimation(() => InvokeIfNotBusy(ContinueAction));
        else InvokeIfNotBusy(ContinueAction);
    }

    private void DispatchForParentsAction() => InvokeIfNotBusy(ForParentsAction);

    private void DispatchPrivacyPolicyAction() => InvokeIfNotBusy(PrivacyPolicyAction);
}
