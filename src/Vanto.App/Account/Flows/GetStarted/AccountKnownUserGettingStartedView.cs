using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>The welcome for a parent who has an account: the button signs in, and the link skips.</summary>
[ReferenceableView]
public class AccountKnownUserGettingStartedView : AccountGettingStartedView
{
    protected override string GetSignInText() => GetString("GettingStarted.SkipForNowButton.Text", "Skip for now");

    protected override string GetStartedText() => GetString("GettingStarted.SignIn.Text", "Sign in");
}
