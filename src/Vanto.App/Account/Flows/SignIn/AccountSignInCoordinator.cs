using static VantoStore.AccountContactUsForm;

namespace VantoStore;

/// <summary>The flow in which a parent signs in with an e-mail address and a password.</summary>
public class AccountSignInCoordinator : AccountCredentialsCoordinator
{
    private const string ResultEvent = "Account Sign In Result", NestedContext = "Sign In";

    /// <summary>What the link to a new account does; without it the flow opens the creation flow itself.</summary>
    public Action? CreateAccountAction { get; set; }

    /// <summary>Whether the form goes without that link.</summary>
    public bool HideCreateAccount { get; set; }

    /// <summary>Always true: whoever has an account has agreed.</summary>
    public override bool IsPolicyAndTermsChecked { get => true; set { } }

    /// <summary>At which failed connection help is offered; 0 for never.</summary>
    protected virtual int MaxSignInTroubleConnectingErrorsCount => Prefs.MaxSignInTroubleConnectingErrorsCount;

    /// <inheritdoc cref="StoreHelpers.IsValidEmailAddress"/>
    public static bool IsValidEmailAddress(string? emailAddress) => StoreHelpers.IsValidEmailAddress(emailAddress);

    /// <summary>Opens the form, with the address and without the password.</summary>
    public void RunSignInForm() => CoordinatorRunner?.RunNext(OpenForm());

    /// <summary>Checks and sends what was typed.</summary>
    public void RunSignInOperation() => CoordinatorRunner?.RunNext(SignIn(EmailAddress, Password));

    /// <summary>Says that connecting has failed, or offers help if it has done so too often.</summary>
    public void TroubleConnecting()
    {
        if (CountsUpTo(MaxSignInTroubleConnectingErrorsCount)) OnReachedMaxTroubleConnectingErrors();
        else OnTroubleConnectingError();
    }

    protected override IEnumerator RunImpl()
    {
        yield return CoordinatorRunner?.RunAsTask(OpenForm());
    }

    /// <summary>The form was left backwards.</summary>
    protected virtual void OnSignInFormBack() => BackAction?.Invoke();

    /// <summary>The form was closed.</summary>
    protected virtual void OnSignInFormClose() => CloseAction?.Invoke();

    /// <summary>The parent wants a new account instead.</summary>
    protected virtual void OnSignInFormCreateAccount()
    {
        if (CreateAccountAction is { } create) create();
        else Run(CreateAccountCreationCoordinator(EmailAddress, BackAction ?? RunSignInForm, RunSignInForm, null, OnSuccess));
    }

    /// <summary>The form was sent.</summary>
    protected virtual void OnSignInFormContinue() => RunSignInOperation();

    /// <summary>The parent asks for a new password.</summary>
    protected virtual void OnSignInFormForgotPassword() => Run(Create<AccountForgotPasswordCoordinator>(NestedContext, flow =>
        (flow.PrefilledEmailAddress, flow.BackAction) = (EmailAddress, RunSignInForm)));

    /// <summary>No address was typed.</summary>
    protected virtual void OnEmailAddressMissingOverlayError() => OpenErrorAsOverlay<ErrorAccountMissingEmailView>();

    /// <summary>What was typed is no address.</summary>
    protected virtual void OnEmailAddressNotValidOverlayError() => OpenErrorAsOverlay<ErrorAccountInvalidEmailView>();

    /// <summary>No password was typed.</summary>
    protected virtual void OnPasswordMissingOverlayError() => OpenErrorAsOverlay<ErrorAccountSignInMissingPasswordView>();

    /// <summary>The service gave no usable answer.</summary>
    protected virtual void OnTroubleConnectingError() => Open(RetryLoaderOf<ErrorTroubleConnectingView>(RunSignInForm, RunSignInOperation));

    /// <summary>It has done so too often.</summary>
    protected virtual void OnReachedMaxTroubleConnectingErrors() => Open(CreateContactUsPopupViewLoader(RunSignInForm, OnContactUs));

    /// <summary>The parent takes the offer of help.</summary>
    protected virtual void OnContactUs() =>
        Run(CreateContactUsCoordinator(RunSignInForm, ForceOpenView.Form, IssueType.AccountOrSubscription));

    /// <summary>The device is on no network.</summary>
    protected virtual void OnNoInternetError() => Open(RetryLoaderOf<ErrorNoInternetRetryView>(RunSignInForm, RunSignInOperation));

    /// <summary>Address and password do not belong together.</summary>
    protected virtual void OnWrongPasswordError() =>
        ShowView<ErrorAccountWrongCredentialsView>(view => view.BackAction = view.CloseAction = RunSignInForm);

    /// <summary>The service refused the input with words of its own.</summary>
    protected virtual void OnCustomServerError(string errorMessageText) => ShowServerMessage(errorMessageText, RunSignInForm);

    /// <summary>The form. Each of its actions first hands what was typed to this flow.</summary>
    protected virtual IViewLoader? CreateSignInForm(
        string? email, Action? backAction, Action? closeAction, Action? signInAction, Action? forgotPasswordAction,
        Action? createAccountAction) => LoaderOf<AccountSignInView>(view =>
    {
        view.PrefilledEmail = email;
        view.BackAction = Collecting(view, backAction);
        view.CloseAction = Collecting(view, closeAction);
        view.SignInAction = Collecting(view, signInAction);
        view.ForgotPasswordAction = Collecting(view, forgotPasswordAction);
        view.CreateAccountAction = Collecting(view, createAccountAction);
    });

    /// <summary>The creation flow. Each way out of it first hands what was typed there to this flow.</summary>
    protected virtual AccountCreationCoordinator? CreateAccountCreationCoordinator(
        string? emailAddress, Action? backAction, Action? signInAction, Action? skipAction, Action? completeAction) =>
        Create<AccountCreationCoordinator>(NestedContext, flow =>
        {
            flow.EmailAddress = emailAddress;
            flow.BackAction = Collecting(flow, backAction);
            flow.SignInAction = Collecting(flow, signInAction);
            flow.SkipAction = Collecting(flow, skipAction);
            flow.CompleteAction = Collecting(flow, completeAction);
        });

    /// <summary>The offer of help.</summary>
    protected virtual IViewLoader? CreateContactUsPopupViewLoader(Action? closeAction, Action? contactUsAction) =>
        LoaderOf<ErrorContactUsView>(view => (view.CloseAction, view.PrimaryAction) = (closeAction, contactUsAction));

    private IEnumerator OpenForm()
    {
        var form = CreateSignInForm(
            EmailAddress,
            BackAction is null ? null : OnSignInFormBack,
            CloseAction is null ? null : OnSignInFormClose,
            OnSignInFormContinue,
            ForgotPassword,
            HideCreateAccount ? null : OnSignInFormCreateAccount);
        yield return OpenAsTask(form);
    }

    private void ForgotPassword()
    {
        Track(ResultEvent, "Forgot Password");
        OnSignInFormForgotPassword();
    }

    private IEnumerator SignIn(string? email, string? password)
    {
        if (string.IsNullOrEmpty(email)) OnEmailAddressMissingOverlayError();
        else if (!IsValidEmailAddress(email)) OnEmailAddressNotValidOverlayError();
        else if (string.IsNullOrEmpty(password)) OnPasswordMissingOverlayError();
        else yield return Request(CreateActivityIndicator(), model => model.AccountSignIn(email, password), call => End(call, email));
    }

    private void End(IAccountSignInOperation? operation, string email)
    {
        if (operation is null)
        {
            TrackNoInternet(ResultEvent);
            OnNoInternetError();
            return;
        }

        if (operation.State == AccountOperationState.Complete)
        {
            Succeed(ResultEvent, email);
            return;
        }

        TrackFailure(ResultEvent, operation, operation.RequestError);
        var reason = operation.Error == AccountOperationError.RequestError ? operation.RequestError : default;
        if (reason == AccountSignInOperationError.WrongInformation) OnWrongPasswordError();
        else if (reason == AccountSignInOperationError.InputValidationError && operation.ErrorResponseText is [_, ..] message)
            OnCustomServerError(message);
        else TroubleConnecting();
    }
}
