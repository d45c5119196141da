using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>The form for a new account.</summary>
[ReferenceableView]
public class AccountCreationView : AbstractAccountFormView, IAccountFormResult
{
    [Authored] internal CanvasText? m_TitleText, m_AlreadyHaveAnAccountText, m_AlreadyHaveAnAccountSignInText;
    [Authored] internal CanvasButton? m_BackButton, m_CloseButton, m_SignInAccountButton;
    [Authored] internal AbstractFormInput? m_EmailInput, m_PasswordInput;
    [Authored] internal CanvasButton? m_ContinueButton;
    [Authored] internal CanvasText? m_ContinueButtonText, m_FooterTitleText;
    [Authored] internal CanvasToggle? m_FooterPolicyAndTermsToggle;
    [Authored] internal CanvasButton? m_FooterPrivacyButton;
    [Authored] internal CanvasText? m_FooterPrivacyButtonText, m_FooterAndText;
    [Authored] internal CanvasButton? m_FooterTermsButton;
    [Authored] internal CanvasText? m_FooterTermsButtonText;

    /// <summary>What closing does; without it there is no close button.</summary>
    public Action? CloseAction { get; set; }

    /// <summary>What the link under the title does.</summary>
    public Action? SignInAction { get; set; }

    /// <summary>What the main button does.</summary>
    public Action? CreateAccountAction { get; set; }

    /// <summary>What the link to the privacy policy does.</summary>
    public Action? PrivacyPolicyAction { get; set; }

    /// <summary>What the link to the terms does.</summary>
    public Action? TermsOfUseAction { get; set; }

    /// <summary>Goes into its field at the next repaint, once.</summary>
    public string? PrefilledEmail { get; set; }

    /// <inheritdoc cref="PrefilledEmail"/>
    public string? PrefilledPassword { get; set; }

    public string? EmailAddress => m_EmailInput?.InputText;

    public string? Password => m_PasswordInput?.InputText;

    public bool IsPolicyAndTermsChecked
    {
        get => m_FooterPolicyAndTermsToggle?.IsChecked ?? false;
        set => m_FooterPolicyAndTermsToggle?.IsChecked = value;
    }

    public override void Repaint()
    {
        base.Repaint();
        Prefill(m_EmailInput, PrefilledEmail);
        Prefill(m_PasswordInput, PrefilledPassword);
        PrefilledEmail = PrefilledPassword = null;

        m_TitleText?.Text = GetTitleText();
        m_AlreadyHaveAnAccountText?.Text = GetAlreadyHaveAnAccountText();
        m_AlreadyHaveAnAccountSignInText?.Text = GetSignInText();
        m_ContinueButtonText?.Text = GetContinueButtonText();
        m_FooterTitleText?.Text = GetFooterTitleText();
        m_FooterPrivacyButtonText?.Text = GetFooterPrivacyPolicyText();
        m_FooterAndText?.Text = GetFooterAndText();
        m_FooterTermsButtonText?.Text = GetFooterTermsOfUseText();

        WireButtons();
        m_BackButton?.Object.SetActive(BackAction is not null);
        m_CloseButton?.Object.SetActive(CloseAction is not null);
    }

    /// <summary>The heading.</summary>
    protected virtual string GetTitleText() => GetString("AccountCreationView.Title.Text", "Create your Vanto account");

    /// <summary>The words before the link to signing in.</summary>
    protected virtual string GetAlreadyHaveAnAccountText() =>
        GetString("AccountCreationView.AlreadyHaveAnAccount.Text", "Already have an account?");

    /// <summary>That link.</summary>
    protected virtual string GetSignInText() => GetString("AccountCreationView.SignInButton.Text", "Sign in");

    /// <summary>The main button's label.</summary>
    protected virtual string GetContinueButtonText() => GetString("AccountCreationView.ContinueButton.Text", "Continue");

    /// <summary>The words before the links to the two documents.</summary>
    protected virtual string GetFooterTitleText() => GetString("AccountCreationView.FooterTitle.Text", "By continuing, you agree to our");

    /// <summary>The first of those links.</summary>
    protected virtual string GetFooterPrivacyPolicyText() => GetString("AccountCreationView.FooterPrivacy.Text", "Privacy Policy");

    /// <summary>The second.</summary>
    protected virtual string GetFooterTermsOfUseText() => GetString("AccountCreationView.FooterTerms.Text", "Terms of Use");

    /// <summary>The word between them.</summary>
    protected virtual string GetFooterAndText() => GetString("AccountCreationView.FooterAnd.Text", "and");

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        CloseAction = SignInAction = CreateAccountAction = PrivacyPolicyAction = TermsOfUseAction = null;
        WireButtons();
    }

    private void WireButtons()
    {
        Wire(m_BackButton, BackAction);
        Wire(m_CloseButton, CloseAction);
        Wire(m_SignInAccountButton, SignInAction);
        Wire(m_ContinueButton, CreateAccountAction);
        Wire(m_FooterPrivacyButton, PrivacyPolicyAction);
        Wire(m_FooterTermsButton, TermsOfUseAction);
    }
}
