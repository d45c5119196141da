namespace VantoStore;

/// <summary>The flow that has the way to a new password mailed. It asks for the address only if it was given no good one.</summary>
public class AccountForgotPasswordCoordinator : AccountCoordinator
{
    private const string EventName = "Account Reset Password Result";

    /// <summary>The one way out of the flow.</summary>
    public Action? BackAction { get; set; }

    /// <summary>The address that the opener knows, if any.</summary>
    public string? PrefilledEmailAddress { get; set; }

    /// <summary>The address of the last request.</summary>
    public string? EmailAddress { get; set; }

    /// <inheritdoc cref="StoreHelpers.IsValidEmailAddress"/>
    public static bool IsValidEmailAddress(string? emailAddress) => StoreHelpers.IsValidEmailAddress(emailAddress);

    /// <summary>Opens a new, empty form.</summary>
    public void RunForgotPasswordForm() => Open(CreateForgotPasswordForm(OnBack, RunValidateEmail));

    /// <summary>Goes on with the address in a form, or says what is wrong with it.</summary>
    public void RunValidateEmail(AccountForgotPasswordView view)
    {
        if (IsValidEmailAddress(view.Email))
        {
            OnResetPassword(view.Email);
            return;
        }

        if (view.Email == "") OnEmailAddressMissingError();
        else OnEmaiAddresslNotValidError();
        view.ForceValidationHighlightState();
    }

    /// <summary>Queues the request for an address.</summary>
    public void RunResetPassword(string? emailAddress)
    {
        EmailAddress = emailAddress;
        CoordinatorRunner?.RunNext(Request(CreateActivityIndicator(), account => account.AccountResetPassword(emailAddress), End));
    }

    /// <summary>Repeats the last request.</summary>
    public void RetryResetPassword() => RunResetPassword(EmailAddress);

    /// <summary>Leaves an error for where the address came from: the opener, or the form.</summary>
    public void Back()
    {
        if (string.IsNullOrEmpty(PrefilledEmailAddress)) RunForgotPasswordForm();
        else OnBack();
    }

    protected override IEnumerator RunImpl()
    {
        if (IsValidEmailAddress(PrefilledEmailAddress)) RunResetPassword(PrefilledEmailAddress);
        else RunForgotPasswordForm();
        yield break;
    }

    /// <summary>The field is empty.</summary>
    protected virtual void OnEmailAddressMissingError() => OpenErrorAsOverlay<ErrorAccountMissingEmailView>();

    /// <summary>What was typed is no address.</summary>
    protected virtual void OnEmaiAddresslNotValidError() => OpenErrorAsOverlay<ErrorAccountInvalidEmailView>();

    /// <summary>A good address was entered.</summary>
    protected virtual void OnResetPassword(string emailAddress) => RunResetPassword(emailAddress);

    /// <summary>The mail is under way.</summary>
    protected virtual void OnSuccess() => ShowView<AccountCheckEmailView>(view =>
    {
        view.AccountEmail = EmailAddress;
        view.BackAction = view.PrimaryAction = OnBack;
    });

    /// <summary>The request has failed, whatever the service said.</summary>
    protected virtual void OnTroubleConnectingError() => Open(RetryLoaderOf<ErrorTroubleConnectingView>(Back, RetryResetPassword));

    /// <summary>There is no network.</summary>
    protected virtual void OnNoInternetError() => Open(RetryLoaderOf<ErrorNoInternetRetryView>(Back, RetryResetPassword));

    /// <summary>The flow is left.</summary>
    protected virtual void OnBack() => BackAction?.Invoke();

    /// <summary>The form.</summary>
    protected virtual IViewLoader? CreateForgotPasswordForm(Action backAction, Action<AccountForgotPasswordView> resetPasswordAction) =>
        LoaderOf<AccountForgotPasswordView>(view =>
        {
            view.BackAction = backAction;
            view.ResetPasswordAction = () => resetPasswordAction(view);
        });

    /// <summary>The view to show while the service is asked, if any.</summary>
    protected virtual IViewLoader? CreateActivityIndicator() => LoaderOf<ActivityIndicatorConnectingView>();

    private void End(IAccountOperation? operation)
    {
        if (operation is { State: AccountOperationState.Complete })
        {
            StoreAnalytics.TrackEvent(EventName, new() { ["Action"] = "Success" });
            OnSuccess();
            return;
        }

        StoreAnalytics.TrackEvent(EventName, WithFailure(new() { ["Action"] = "ErrorScreen" }, operation));
        if (operation is null) OnNoInternetError();
        else OnTroubleConnectingError();
    }
}
