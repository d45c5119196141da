using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>Greets a parent who has signed in.</summary>
[ReferenceableView]
public class AccountWelcomeBackView : ActionView
{
    protected override string GetTitleText() => GetString("AccountWelcomeBackView.Title.Text", "Welcome back!");

    protected override string GetBodyText() => GetString("AccountWelcomeBackView.Body.Text", "You're ready to play Vanto Orbly");

    protected override string GetPrimaryButtonText() => GetString("AccountWelcomeBackView.PrimaryButton.Text", "Play now");
}
