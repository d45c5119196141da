using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>Asks whether the parent really wants to sign out.</summary>
[ReferenceableView]
public class AccountSignOutConfirmView : ActionView
{
    protected override string GetBodyText() => GetString("AccountSignOutConfirmView.Body.Text", "Are you <b>sure</b> you have to go?");

    protected override string GetPrimaryButtonText() => GetString("AccountSignOutConfirmView.PrimaryButton.Text", "Sign out now");
}
