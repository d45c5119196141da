using VantoDeviceInfo;

namespace VantoStore;

/// <summary>The flow in which a parent makes an account, having agreed to its terms.</summary>
public class AccountCreationCoordinator : AccountCredentialsCoordinator
{
    private const string ResultEvent = "Create Account Result", NestedContext = "Account Creation";

    /// <summary>What signing in instead does; without it the flow opens the sign-in flow itself.</summary>
    public Action? SignInAction { get; set; }

    /// <summary>Runs when the parent gives up on a service that does not answer.</summary>
    public Action? SkipAction { get; set; }

    /// <summary>Whether the parent has agreed, which ticks the box when the form opens.</summary>
    public override bool IsPolicyAndTermsChecked { get; set; }

    /// <summary>At which failed connection skipping is offered; 0 for never.</summary>
    protected virtual int MaxCreationTroubleConnectingErrorsCount => Prefs.MaxCreationTroubleConnectingErrorsCount;

    /// <summary>After how many skips a creation that was begun is no longer resumed; 0 for never.</summary>
    protected virtual int MaxAccountCreationSkippedCount => Prefs.MaxAccountCreationSkippedCount;

    /// <summary>Where the privacy link leads.</summary>
    protected virtual string PrivacyPolicyUrl => Prefs.AccountPrivacyPolicyUrl ?? "";

    /// <summary>Where the link to the terms leads.</summary>
    protected virtual string TermsOfUseUrl => Prefs.AccountTermsOfUseUrl ?? "";

    /// <summary>Whether parents in a region must consent to the use of their data first.</summary>
    public static bool IsRegionCodeInRestrictedRegion(string? regionCode)
    {
        if (string.IsNullOrEmpty(regionCode)) Log.Warning("[AccountCreationCoordinator] Could not get region code.", StoreContext.Store);
        return regionCode is "CN" or "TW" or "HK" or "MO";
    }

    /// <summary>Opens the form, after asking for consent where that is due.</summary>
    public void RunAccountCreation()
    {
        if (IsRegionCodeInRestrictedRegion(DeviceUtil.Region) && StoreModel?.IsDataCollectionAllowed != true) RunAccountDataCollection();
        else RunAccountCreationForm();
    }

    /// <summary>Opens the form, with the address and the tick and without the password.</summary>
    public void RunAccountCreationForm() => Open(CreateAccountCreationForm(
        EmailAddress,
        BackAction is null ? null : OnCreateAccountFormBack,
        CloseAction is null ? null : OnCreateAccountFormClose,
        OnCreateAccountFormContinue,
        OnCreateAccountFormSignIn,
        OnCreateAccountPrivacyPolicy,
        OnCreateAccountTermsOfUse,
        IsPolicyAndTermsChecked));

    /// <summary>Asks for consent.</summary>
    public void RunAccountDataCollection() => Run(CreateAccountDataCollectionCoordinator());

    /// <summary>Checks and sends what was typed.</summary>
    public void RunAccountCreationOperation() => CoordinatorRunner?.RunNext(CreateAccount(EmailAddress, Password, IsPolicyAndTermsChecked));

    /// <summary>Ends the flow without an account.</summary>
    public void SkipCreation()
    {
        Track(ResultEvent, "Skip");
        var (skipped, limit) = (++Account.AccountCreationSkippedCount, MaxAccountCreationSkippedCount);
        if (limit > 0 && skipped >= limit && Account.IsAccountCreationInProgress) Account.IsAccountCreationInProgress = false;
        OnCreationSkip();
    }

    /// <summary>Opens the sign-in flow, which can be closed if this one can, and else leads back.</summary>
    public void RunSignIn() => Run(CreateAccountSignInCoordinator(
        EmailAddress, CloseAction is null ? BackAction ?? RunAccountCreationForm : null, CloseAction, RunAccountCreationForm, OnSuccess));

    /// <summary>Shows the privacy policy in the browser, to an adult.</summary>
    public void OpenPrivacyPolicyAfterParentalLock(Action? passAction, Action? cancelAction)
    {
        TrackLink("Store Link To Privacy Policy");
        OpenUrlAfterParentalLock(PrivacyPolicyUrl, passAction, cancelAction);
    }

    /// <summary>Shows the terms of use in the browser, to an adult.</summary>
    public void OpenTermsOfUseAfterParentalLock(Action? passAction, Action? cancelAction)
    {
        TrackLink("Store Link To Terms Of Use");
        OpenUrlAfterParentalLock(TermsOfUseUrl, passAction, cancelAction);
    }

    /// <summary>Opens a link behind the gate, which shows even if it was passed a moment ago.</summary>
    public void OpenUrlAfterParentalLock(string? url, Action? passAction, Action? cancelAction)
    {
        var gate = CreateParentalLockCoordinator("Outbound Link", Pass, null, cancelAction);
        gate?.IsForced = true;
        Run(gate);

        void Pass()
        {
            Browser.Open(url);
            passAction?.Invoke();
        }
    }

    /// <summary>Says that connecting has failed. After too many times it offers to skip, unless the parent can go back.</summary>
    public void TroubleConnecting()
    {
        if (BackAction is null && CountsUpTo(MaxCreationTroubleConnectingErrorsCount)) OnReachedMaxTroubleConnectingErrors();
        else OnTroubleConnectingError();
    }

    protected override IEnumerator RunImpl()
    {
        RunAccountCreation();
        yield break;
    }

    /// <summary>The form was sent.</summary>
    protected virtual void OnCreateAccountFormContinue() => RunAccountCreationOperation();

    /// <summary>The form was left backwards.</summary>
    protected virtual void OnCreateAccountFormBack() => BackAction?.Invoke();

    /// <summary>The form was closed.</summary>
    protected virtual void OnCreateAccountFormClose() => CloseAction?.Invoke();

    /// <summary>The parent has an account already.</summary>
    protected virtual void OnCreateAccountFormSignIn() => SignInInstead();

    /// <summary>The privacy link was tapped.</summary>
    protected virtual void OnCreateAccountPrivacyPolicy() =>
        OpenPrivacyPolicyAfterParentalLock(RunAccountCreationForm, RunAccountCreationForm);

    /// <summary>The link to the terms was tapped.</summary>
    protected virtual void OnCreateAccountTermsOfUse() => OpenTermsOfUseAfterParentalLock(RunAccountCreationForm, RunAccountCreationForm);

    /// <summary>No address was typed.</summary>
    protected virtual void OnEmailAddressMissingError() => OpenErrorAsOverlay<ErrorAccountMissingEmailView>();

    /// <summary>What was typed is no address.</summary>
    protected virtual void OnEmailAddressNotValidError() => OpenErrorAsOverlay<ErrorAccountInvalidEmailView>();

    /// <summary>No password was typed.</summary>
    protected virtual void OnPasswordMissingError() => OpenErrorAsOverlay<ErrorAccountCreationMissingPasswordView>();

    /// <summary>The parent has not agreed. Agreeing on the note goes on with the request.</summary>
    protected virtual void OnPolicyAndTermsOfUseError()
    {
        var note = CreateErrorAccountPolicyAndTermsView(CloseTopView, CloseTopView, () => CoordinatorRunner?.CloseIfNotBusy(Agree, false));
        Open(note, keepPrevious: true);

        void Agree()
        {
            IsPolicyAndTermsChecked = true;
            RunAccountCreationOperation();
        }
    }

    /// <summary>The device is on no network.</summary>
    protected virtual void OnNoInternetError() =>
        Open(RetryLoaderOf<ErrorNoInternetRetryView>(RunAccountCreationForm, RunAccountCreationOperation));

    /// <summary>The address has an account.</summary>
    protected virtual void OnAccountAlreadyExistError(string emailAddress) => Run(Create<AccountAlreadyExistsCoordinator>(null, flow =>
    {
        flow.EmailAddress = emailAddress;
        flow.BackAction = RunAccountCreationForm;
        flow.SignInAction = SignInInstead;
    }));

    /// <summary>The service refused the input with words of its own.</summary>
    protected virtual void OnCustomServerError(string errorText) => ShowServerMessage(errorText, RunAccountCreationForm);

    /// <summary>The service has too often given no usable answer.</summary>
    protected virtual void OnReachedMaxTroubleConnectingErrors() => ShowView<AccountTroubleConnectingFullscreenErrorView>(view =>
    {
        view.BackAction = view.PrimaryAction = RunAccountCreationForm;
        view.SecondaryAction = SkipCreation;
    });

    /// <summary>The service gave no usable answer.</summary>
    protected virtual void OnTroubleConnectingError() =>
        Open(RetryLoaderOf<ErrorTroubleConnectingView>(RunAccountCreationForm, RunAccountCreationOperation));

    /// <summary>The parent has given up for now.</summary>
    protected virtual void OnCreationSkip() => SkipAction?.Invoke();

    /// <summary>The form. Each of its actions first hands what was typed and ticked to this flow.</summary>
    protected virtual IViewLoader? CreateAccountCreationForm(
        string? emailAddress, Action? backAction, Action? closeAction, Action? continueAction, Action? signInAction,
        Action? privacyPolicyAction, Action? termsOfUseAction, bool isPolicyAndTermsOfUseChecked) => LoaderOf<AccountCreationView>(view =>
    {
        view.PrefilledEmail = emailAddress;
        view.BackAction = Collecting(view, backAction);
        view.CloseAction = Collecting(view, closeAction);
        view.CreateAccountAction = Collecting(view, continueAction);
        view.SignInAction = Collecting(view, signInAction);
        view.PrivacyPolicyAction = Collecting(view, privacyPolicyAction);
        view.TermsOfUseAction = Collecting(view, termsOfUseAction);
        view.IsPolicyAndTermsChecked = isPolicyAndTermsOfUseChecked;
    });

    /// <summary>The sign-in flow. Each way out of it first hands what was typed there to this flow.</summary>
    protected virtual AccountSignInCoordinator? CreateAccountSignInCoordinator(
        string? emailAddress, Action? backAction, Action? closeAction, Action? createAccountAction, Action? completeAction) =>
        Create<AccountSignInCoordinator>(NestedContext, flow =>
        {
            flow.EmailAddress = emailAddress;
            flow.BackAction = Collecting(flow, backAction);
            flow.CloseAction = Collecting(flow, closeAction);
            flow.CreateAccountAction = Collecting(flow, createAccountAction);
            flow.CompleteAction = Collecting(flow, completeAction);
        });

    /// <summary>The note that asks to agree.</summary>
    protected virtual IViewLoader? CreateErrorAccountPolicyAndTermsView(Action? closeAction, Action? backAction, Action? primaryAction) =>
        LoaderOf<ErrorAccountPolicyAndTermsView>(view =>
        {
            view.CloseAction = closeAction;
            view.BackAction = backAction;
            view.PrimaryAction = primaryAction;
        });

    /// <summary>The flow that asks for consent, after which this one starts over.</summary>
    protected virtual AccountDataCollectionCoordinator? CreateAccountDataCollectionCoordinator() =>
        Create<AccountDataCollectionCoordinator>(NestedContext, flow =>
            (flow.BackAction, flow.CompleteAction) = (BackAction, RunAccountCreation));

    private static void TrackLink(string eventName) => StoreAnalytics.TrackEvent(eventName, new() { ["Context"] = "Create Account" });

    private void SignInInstead() => (SignInAction ?? RunSignIn)();

    private IEnumerator CreateAccount(string? email, string? password, bool hasAgreed)
    {
        if (string.IsNullOrEmpty(email)) OnEmailAddressMissingError();
        else if (!StoreHelpers.IsValidEmailAddress(email)) OnEmailAddressNotValidError();
        else if (string.IsNullOrEmpty(password)) OnPasswordMissingError();
        else if (!hasAgreed) OnPolicyAndTermsOfUseError();
        else yield return Request(CreateActivityIndicator(), model => model.AccountCreation(email, password), call => End(call, email));
    }

    private void End(IAccountCreationOperation? operation, string email)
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
        if (reason == AccountCreationOperationError.EmailAlreadyExists) OnAccountAlreadyExistError(email);
        else if (reason == AccountCreationOperationError.InputValidationError && operation.ErrorResponseText is [_, ..] message)
            OnCustomServerError(message);
        else TroubleConnecting();
    }
}
