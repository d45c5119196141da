using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>The second form of the move to an account: the password, with links to the two documents.</summary>
[ReferenceableView]
public class AccountMigrationSetPasswordView : AbstractAccountFormView
{
    [Authored] internal CanvasText? m_TitleText, m_BodyText, m_ContinueText, m_FooterTitleText, m_PrivacyText, m_AndText, m_TermsOfUseText;
    [Authored] internal AbstractFormInput? m_PasswordInput;
    [Authored] internal CanvasButton? m_BackButton, m_ContinueButton, m_PrivacyPolicyButton, m_TermsOfUseButton;

    /// <summary>What the main button does.</summary>
    public Action? ContinueAction { get; set; }

    /// <summary>What the link to the privacy policy does.</summary>
    public Action? PrivacyPolicyAction { get; set; }

    /// <summary>What the link to the terms does.</summary>
    public Action? TermsOfUseAction { get; set; }

    /// <summary>Goes into the field at the next repaint, once.</summary>
    public string? PrefilledPassword { get; set; }

    /// <summary>What the field holds.</summary>
    public string? Password => m_PasswordInput?.InputText;

    public override void Repaint()
    {
        base.Repaint();
        Prefill(m_PasswordInput, PrefilledPassword);
        PrefilledPassword = null;

        m_TitleText?.Text = GetString("AccountMigrationSetPassword.Title.Text", "Create your Vanto account");
        m_BodyText?.Text = GetString(
            "AccountMigrationSetPassword.Body.Text", "Create one password your entire family can use to\nshare your subscription.");
        m_ContinueText?.Text = GetString("AccountMigrationSetPassword.Continue.Text", "Continue");
        m_FooterTitleText?.Text = GetString("AccountMigrationSetPassword.FooterTitle.Text", "By continuing, you agree to our");
        m_PrivacyText?.Text = GetString("AccountMigrationSetPassword.FooterPrivacy.Text", "Privacy Policy");
        m_AndText?.Text = GetString("AccountMigrationSetPassword.FooterAnd.Text", "and");
        m_TermsOfUseText?.Text = GetString("AccountMigrationSetPassword.FooterTermsOfUse.Text", "Terms of Use");
        WireButtons();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ContinueAction = PrivacyPolicyAction = TermsOfUseAction = null;
        WireButtons();
    }

    private void WireButtons()
    {
        Wire(m_BackButton, BackAction);
        Wire(m_ContinueButton, ContinueAction);
        Wire(m_PrivacyPolicyButton, PrivacyPolicyAction);
        Wire(m_TermsOfUseButton, TermsOfUseAction);
    }
}
