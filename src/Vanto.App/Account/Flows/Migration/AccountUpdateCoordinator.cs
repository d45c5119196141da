namespace VantoStore;

/// <summary>Makes an account from two forms, the address and then the password, and ends on a view of its own.</summary>
/// <remarks>The request and its errors are those of the creation flow, so an error leads back to that flow's one form.</remarks>
public class AccountUpdateCoordinator : AccountCreationCoordinator
{
    /// <summary>Opens the form for the address.</summary>
    public void RunUpdateEmailForm() => ShowView<AccountMigrationUpdateEmailView>(view =>
    {
        view.PrefilledEmail = EmailAddress;
        view.BackAction = BackAction;
        view.UseDifferentAccountAction = RunSignIn;
        view.ContinueAction = () =>
        {
            EmailAddress = view.Email;
            CoordinatorRunner?.RunNext(CheckEmail());
        };
    });

    /// <summary>Opens the form for the password.</summary>
    public void RunUpdatePasswordForm() => ShowView<AccountMigrationSetPasswordView>(view =>
    {
        view.PrefilledPassword = Password;
        view.BackAction = Keeping(RunUpdateEmailForm);
        view.ContinueAction = Keeping(RunAccountCreationOperation);
        view.PrivacyPolicyAction = Keeping(() => OpenPrivacyPolicyAfterParentalLock(RunUpdatePasswordForm, RunUpdatePasswordForm));
        view.TermsOfUseAction = Keeping(() => OpenTermsOfUseAfterParentalLock(RunUpdatePasswordForm, RunUpdatePasswordForm));

        Action Keeping(Action next) => () =>
        {
            Password = view.Password;
            next();
        };
    });

    protected override IEnumerator RunImpl()
    {
        RunUpdateEmailForm();
        yield break;
    }

    protected override void OnSuccess() => ShowView<AccountMigrationCompletedView>(view => view.PlayNowAction = CompleteAction);

    private IEnumerator CheckEmail()
    {
        if (string.IsNullOrEmpty(EmailAddress)) OnEmailAddressMissingError();
        else if (!StoreHelpers.IsValidEmailAddress(EmailAddress)) OnEmailAddressNotValidError();
        else
        {
            RunUpdatePasswordForm();
            yield return null;
        }
    }
}
