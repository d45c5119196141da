using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>The first form of the move to an account: the address.</summary>
[ReferenceableView]
public class AccountMigrationUpdateEmailView : AbstractAccountFormView
{
    [Authored] internal CanvasText? m_TitleText, m_BodyText, m_ContinueButtonText, m_UseDifferentAccountButtonText;
    [Authored] internal AbstractFormInput? m_EmailInput;
    [Authored] internal CanvasButton? m_BackButton, m_ContinueButton, m_UseDifferentAccountButton;

    /// <summary>What the main button does.</summary>
    public Action? ContinueAction { get; set; }

    /// <summary>What the link under it does.</summary>
    public Action? UseDifferentAccountAction { get; set; }

    /// <summary>Goes into the field at the next repaint, once.</summary>
    public string? PrefilledEmail { get; set; }

    /// <summary>What the field holds.</summary>
    public string? Email => m_EmailInput?.InputText;

    public override void Repaint()
    {
        base.Repaint();
        Prefill(m_EmailInput, PrefilledEmail);
        PrefilledEmail = null;

        m_TitleText?.Text = GetString("AccountMigrationUpdateEmail.Title.Text", "Update your email");
        m_BodyText?.Text = GetString(
            "AccountMigrationUpdateEmail.Body.Text", "Your whole family can use this email to access\nOrbly on all devices.");
        m_ContinueButtonText?.Text = GetString("AccountMigrationUpdateEmail.Continue.Text", "Continue");
        m_UseDifferentAccountButtonText?.Text =
            GetString("AccountMigrationUpdateEmail.UseDifferentAccount.Text", "Use a different account");
        WireButtons();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ContinueAction = UseDifferentAccountAction = null;
        WireButtons();
    }

    private void WireButtons()
    {
        Wire(m_BackButton, BackAction);
        Wire(m_ContinueButton, ContinueAction);
        Wire(m_UseDifferentAccountButton, UseDifferentAccountAction);
    }
}
