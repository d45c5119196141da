using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>Names the account that another app has shared, and asks whether to go on with it.</summary>
[ReferenceableView]
public class AccountSingleSignOnConfirmationView : ActionView
{
    [Authored] internal LayoutHint? m_FooterDummyCenter;

    private AccountFormViewBase? m_AccountFormViewBase;

    /// <summary>The account's address.</summary>
    public string? AccountEmail { get; set; }

    /// <summary>The rectangle of the canvas, as of the last repaint.</summary>
    public CanvasRect? CanvasTransform { get; private set; }

    /// <summary>The parts that it has in common with a form.</summary>
    public AccountFormViewBase? AccountFormViewBase => this.Cached(ref m_AccountFormViewBase);

    /// <inheritdoc cref="AccountFormViewBase.FormBottomMeshGraphic"/>
    public CanvasRect? FormBottomMeshGraphic => AccountFormViewBase?.FormBottomMeshGraphic;

    /// <inheritdoc cref="AccountFormViewBase.FooterArea"/>
    public CanvasRect? FooterArea => AccountFormViewBase?.FooterArea;

    /// <inheritdoc cref="AccountFormViewBase.PrimaryVerticalLayoutGroup"/>
    public CanvasRect? PrimaryVerticalLayoutGroup => AccountFormViewBase?.PrimaryVerticalLayoutGroup;

    protected override void ApplyLocalization()
    {
        SetTitleText(GetString("AccountSingleSignOnConfirmationView.Title.Text", "Your Vanto account"));
        SetBodyText(GetStringFormat(
            "AccountSingleSignOnConfirmationView.Body.Text",
            "Would you like to continue with your\n<b><color=#B869B7>{0}</color></b> account?",
            CanvasText.Escape(AccountEmail ?? "")));
        SetPrimaryButtonText(GetString("AccountSingleSignOnConfirmationView.PrimaryButton.Text", "Continue"));
        SetSecondaryButtonText(GetString("AccountSingleSignOnConfirmationView.SecondaryButton.Text", "Use a different account"));
        RebuildFooter();
    }

    private void RebuildFooter()
    {
        CanvasTransform = Canvas?.Area;
        AccountFormViewBase?.RebuildLayout();
        if (FormBottomMeshGraphic is null) return;
        if (m_FooterDummyCenter is { } spacer && SecondaryButtonText is { } label)
            spacer.Width = spacer.Width with { Preferred = label.PreferredWidth };
        AccountFormViewBase?.PlaceBottomMeshGraphic(CanvasTransform);
    }
}
