using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>Says that something went wrong.</summary>
[ReferenceableView]
public class ErrorGenericView : ActionView
{
    protected override string GetBodyText() => GetString("ErrorGenericView.Body.Text", "Something went wrong. Please <b>try again</b>!");
}

/// <summary>Says that there is no internet.</summary>
[ReferenceableView]
public class ErrorNoInternetView : ActionView
{
    protected override string GetBodyText() => GetString("ErrorNoInternetView.Body.Text", "Oops. No <b>internet connection</b>");
}

/// <summary>Says that there is no internet, and offers to try again.</summary>
[ReferenceableView]
public class ErrorNoInternetRetryView : ActionView
{
    protected override string GetBodyText() => GetString("ErrorNoInternetView.Body.Text", "Oops. No <b>internet connection</b>!");

    protected override string GetPrimaryButtonText() => GetString("ErrorNoInternetView.PrimaryButton.Text", "Retry");
}

/// <summary>Says that a server does not answer, and offers to try again.</summary>
[ReferenceableView]
public class ErrorTroubleConnectingView : ActionView
{
    protected override string GetBodyText() =>
        GetString("ErrorTroubleConnectingView.Body.Text", "Hmm - we're having <b>trouble connecting</b>.");

    protected override string GetPrimaryButtonText() => GetString("ErrorTroubleConnectingView.PrimaryButton.Text", "Retry");
}
