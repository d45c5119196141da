using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>Asks for an e-mail address.</summary>
[ReferenceableView]
public class ErrorAccountMissingEmailView : ActionView
{
    protected override string GetBodyText() =>
        GetString("ErrorAccountMissingEmailView.Body.Text", "Please enter your <b>email</b> address.");
}

/// <summary>Says that what was typed is no e-mail address.</summary>
[ReferenceableView]
public class ErrorAccountInvalidEmailView : ActionView
{
    protected override string GetBodyText() =>
        GetString("ErrorAccountInvalidEmailView.Body.Text", "Please provide a <b>valid email</b> address.");
}

/// <summary>Asks for the account's password.</summary>
[ReferenceableView]
public class ErrorAccountSignInMissingPasswordView : ActionView
{
    protected override string GetBodyText() =>
        GetString("ErrorAccountSignInMissingPasswordView.Body.Text", "Please enter your <b>password</b>.");
}

/// <summary>Asks for a password for the new account.</summary>
[ReferenceableView]
public class ErrorAccountCreationMissingPasswordView : ActionView
{
    protected override string GetBodyText() =>
        GetString("ErrorAccountCreationMissingPasswordView.Body.Text", "Please create a <b>password</b>.");
}

/// <summary>Says that the service has refused the address and password.</summary>
[ReferenceableView]
public class ErrorAccountWrongCredentialsView : ActionView
{
    protected override string GetBodyText() =>
        GetString("ErrorAccountWrongCredentialsView.Body.Text", "Your email and password <b>don't match</b>. Please try again!");
}

/// <summary>Asks for the consent that is missing.</summary>
[ReferenceableView]
public class ErrorAccountDataCollectionView : ActionView
{
    protected override string GetBodyText() =>
        GetString("ErrorAccountDataCollectionView.Body.Text", "Please agree to our <b>data collection</b> terms to continue.");
}

/// <summary>Asks what the problem is.</summary>
[ReferenceableView]
public class ErrorContactUsMissingDescriptionView : ActionView
{
    protected override string GetBodyText() =>
        GetString("ErrorContactUsMissingDescriptionView.Body.Text", "Please write a <b>short description</b> of the problem.");
}

/// <summary>Asks what the question is.</summary>
[ReferenceableView]
public class ErrorContactUsMissingQuestionView : ActionView
{
    protected override string GetBodyText() =>
        GetString("ErrorContactUsMissingQuestionView.Body.Text", "Please enter a <b>question</b> or <b>comment</b>.");
}

/// <summary>Offers to write to support, after connecting has failed again and again.</summary>
[ReferenceableView]
public class ErrorContactUsView : ActionView
{
    protected override string GetBodyText() =>
        GetString("ErrorContactUsView.Body.Text", "<b>Having trouble?</b> Send us an email and we'll try to help.");

    protected override string GetPrimaryButtonText() => GetString("ErrorContactUsView.PrimaryButton.Text", "Contact us");
}

/// <summary>Apologizes after connecting has failed again and again, and offers to go on without an account.</summary>
[ReferenceableView]
public class AccountTroubleConnectingFullscreenErrorView : ActionView
{
    protected override string GetTitleText() =>
        GetString("AccountTroubleConnectingFullscreenErrorView.Title.Text", "Well, this is embarrassing.");

    protected override string GetBodyText() => GetString(
        "AccountTroubleConnectingFullscreenErrorView.Body.Text",
        "We’re having a lot of trouble connecting to our account system. Sorry about that!");

    protected override string GetPrimaryButtonText() =>
        GetString("AccountTroubleConnectingFullscreenErrorView.PrimaryButton.Text", "Retry");

    protected override string GetSecondaryButtonText() =>
        GetString("AccountTroubleConnectingFullscreenErrorView.SecondaryButton.Text", "Skip for now");
}
