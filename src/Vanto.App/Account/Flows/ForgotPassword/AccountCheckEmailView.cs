using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>Says that the way to a new password has been mailed.</summary>
[ReferenceableView]
public class AccountCheckEmailView : ActionView
{
    /// <summary>Where it went.</summary>
    public string? AccountEmail { get; set; }

    public override void InitializeDummyValues()
    {
        base.InitializeDummyValues();
        AccountEmail = "robin@example.com";
    }

    protected override void ApplyLocalization()
    {
        SetTitleText(GetString("AccountCheckEmailView.Title.Text", "Check your email"));
        SetBodyText(GetStringFormat(
            "AccountCheckEmailView.Body.Text", "We just sent password reset instructions to <b>{0}</b>", AccountEmail ?? ""));
        SetPrimaryButtonText(GetString("AccountCheckEmailView.PrimaryButton.Text", "Back to Sign In"));
    }
}
