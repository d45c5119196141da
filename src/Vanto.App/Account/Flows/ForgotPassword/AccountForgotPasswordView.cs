using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>Asks for the address to which the way to a new password is mailed.</summary>
[ReferenceableView]
public class AccountForgotPasswordView : AbstractAccountFormView
{
    [Authored] internal CanvasText? m_TitleText;
    [Authored] internal CanvasText? m_BodyText;
    [Authored] internal CanvasButton? m_BackButton;
    [Authored] internal AbstractFormInput? m_EmailInput;
    [Authored] internal CanvasButton? m_ResetPasswordButton;
    [Authored] internal CanvasText? m_ResetPasswordButtonText;

    /// <summary>What the main button does.</summary>
    public Action? ResetPasswordAction { get; set; }

    /// <summary>What was typed.</summary>
    public string Email => m_EmailInput?.InputText ?? "";

    public override void Repaint()
    {
        base.Repaint();
        m_TitleText?.Text = GetTitleText();
        m_BodyText?.Text = GetBodyText();
        m_ResetPasswordButtonText?.Text = GetForgotPasswordText();
        WireButtons();
    }

    /// <summary>What the main button calls.</summary>
    public void DispatchResetPasswordAction() => InvokeIfNotBusy(ResetPasswordAction);

    /// <summary>Marks the field if what was typed is no address.</summary>
    public void ForceValidationHighlightState() => m_EmailInput?.ForceValidationHighlightState();

    /// <summary>The heading in the player's language.</summary>
    protected virtual string GetTitleText() => GetString("AccountForgotPasswordView.Title.Text", "Forgot you password?");

    /// <summary>The line under it.</summary>
    protected virtual string GetBodyText() => GetString("AccountForgotPasswordView.Body.Text", "Don't worry! It's easy to get a new one.");

    /// <summary>The main button's label.</summary>
    protected virtual string GetForgotPasswordText() => GetString("AccountForgotPasswordView.ForgotPasswordButton.Text", "Reset password");

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ResetPasswordAction = null;
        WireButtons();
    }

    private void WireButtons()
    {
        Wire(m_BackButton, BackAction, DispatchBackAction);
        Wire(m_ResetPasswordButton, ResetPasswordAction, DispatchResetPasswordAction);
    }
}
