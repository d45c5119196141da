using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>The form for signing in.</summary>
[ReferenceableView]
public class AccountSignInView : AbstractAccountFormView, IAccountFormResult
{
    [Authored] internal CanvasText? m_TitleText, m_BodyText;
    [Authored] internal SceneObject? m_CreateAccountRoot, m_CreateAccountSpacer;
    [Authored] internal CanvasText? m_CreateAccountText;
    [Authored] internal CanvasButton? m_CreateAccountButton, m_BackButton, m_CloseButton;
    [Authored] internal AbstractFormInput? m_EmailInput, m_PasswordInput;
    [Authored] internal CanvasButton? m_SignInButton;
    [Authored] internal CanvasText? m_SignInButtonText;
    [Authored] internal CanvasButton? m_ForgotPasswordButton;
    [Authored] internal CanvasText? m_ForgotPasswordText;

    /// <summary>What closing does; without it there is no close button.</summary>
    public Action? CloseAction { get; set; }

    /// <summary>What the main button does.</summary>
    public Action? SignInAction { get; set; }

    /// <summary>What the link under it does.</summary>
    public Action? ForgotPasswordAction { get; set; }

    /// <summary>What the link under the title does; without it that line is hidden.</summary>
    public Action? CreateAccountAction { get; set; }

    /// <summary>Goes into its field at the next repaint, once.</summary>
    public string? PrefilledEmail { get; set; }

    /// <inheritdoc cref="PrefilledEmail"/>
    public string? PrefilledPassword { get; set; }

    public string? EmailAddress => m_EmailInput?.InputText;

    public string? Password => m_PasswordInput?.InputText;

    public bool IsPolicyAndTermsChecked => true;

    public override void Repaint()
    {
        base.Repaint();
        Prefill(m_EmailInput, PrefilledEmail);
        Prefill(m_PasswordInput, PrefilledPassword);
        PrefilledEmail = PrefilledPassword = null;

        m_TitleText?.Text = GetTitleText();
        m_BodyText?.Text = GetBodyText();
        m_CreateAccountText?.Text = GetCreateAccountText();
        m_SignInButtonText?.Text = GetSignInText();
        m_ForgotPasswordText?.Text = GetForgotPasswordText();

        WireButtons();
        m_BackButton?.Object.SetActive(BackAction is not null);
        m_CloseButton?.Object.SetActive(CloseAction is not null);
        m_CreateAccountRoot?.SetActive(CreateAccountAction is not null);
        m_CreateAccountSpacer?.SetActive(CreateAccountAction is null);
    }

    public override void InitializeDummyValues()
    {
        base.InitializeDummyValues();
        BackAction = CreateAccountAction = () => { };
    }

    /// <summary>The heading.</summary>
    protected virtual string GetTitleText() => GetString("AccountSignInView.Title.Text", "Hello again!");

    /// <summary>The words before the link to a new account.</summary>
    protected virtual string GetBodyText() => GetString("AccountSignInView.Body.Text", "Need an account?");

    /// <summary>That link.</summary>
    protected virtual string GetCreateAccountText() => GetString("AccountSignInView.CreateAccount.Text", "Get Started?");

    /// <summary>The main button's label.</summary>
    protected virtual string GetSignInText() => GetString("AccountSignInView.SignInButton.Text", "Sign in");

    /// <summary>The link under it.</summary>
    protected virtual string GetForgotPasswordText() => GetString("AccountSignInView.ForgotPasswordButton.Text", "Forgot password?");

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        CloseAction = SignInAction = ForgotPasswordAction = CreateAccountAction = null;
        WireButtons();
    }

    private void WireButtons()
    {
        Wire(m_BackButton, BackAction);
        Wire(m_CloseButton, CloseAction);
        Wire(m_SignInButton, SignInAction);
        Wire(m_ForgotPasswordButton, ForgotPasswordAction);
        Wire(m_CreateAccountButton, CreateAccountAction);
    }
}
