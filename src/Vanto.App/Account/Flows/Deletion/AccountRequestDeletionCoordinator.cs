using static VantoStore.AccountContactUsForm;

namespace VantoStore;

/// <summary>The flow that asks support to delete the account. A view for which there is no loader is skipped.</summary>
public class AccountRequestDeletionCoordinator : AccountCoordinator
{
    /// <summary>The one way out of the flow.</summary>
    public Action? CloseAction { get; set; }

    /// <summary>The account's address, if the opener knows it.</summary>
    public string? PrefilledEmail { get; set; }

    /// <summary>Queues the opening of the form.</summary>
    public void RunRequestAccountDeletion() => CoordinatorRunner?.RunNext(OpenForm());

    /// <summary>Queues the checking of the address and, if that will do, the request.</summary>
    public void OnSendEmail(string? name, string? email, string? notes) => CoordinatorRunner?.RunNext(Verify(name, email, notes));

    /// <summary>Queues the request.</summary>
    public void OnRunAccountRequestDeletionOperation(IssueType issueType, string? name, string? email, string? notes) =>
        CoordinatorRunner?.RunNext(Send(issueType, name, email, notes));

    protected override IEnumerator RunImpl()
    {
        RunRequestAccountDeletion();
        yield break;
    }

    /// <summary>The view to show before the form and while the request is under way.</summary>
    protected virtual IViewLoader? CreateActivityIndicator() => LoaderOf<ActivityIndicatorView>();

    /// <summary>The note that what was typed is no address.</summary>
    protected virtual IViewLoader? CreateInvalidEmailErrorView() =>
        LoaderOf<ErrorAccountInvalidEmailView>(view => view.CloseAction = CloseTopView);

    /// <summary>The note that the address is missing.</summary>
    protected virtual IViewLoader? CreateMissingEmailErrorView() =>
        LoaderOf<ErrorAccountMissingEmailView>(view => view.CloseAction = CloseTopView);

    /// <summary>The form.</summary>
    protected virtual IViewLoader? CreateAccountRequestDeletionView() => LoaderOf<AccountRequestDeletionView>(view =>
    {
        view.CloseAction = CloseAction;
        view.SendAction = OnSendEmail;
        view.PrefilledEmail = PrefilledEmail;
    });

    /// <summary>The message that there is no network.</summary>
    protected virtual IViewLoader? CreateNoInternetError(IssueType issueType, string? name, string? email, string? notes) =>
        CreateError<ErrorNoInternetRetryView>(issueType, name, email, notes);

    /// <summary>The message that the request has failed.</summary>
    protected virtual IViewLoader? CreateTroubleConnectingError(IssueType issueType, string? name, string? email, string? notes) =>
        CreateError<ErrorTroubleConnectingView>(issueType, name, email, notes);

    /// <summary>The thanks; without them the flow closes at once.</summary>
    protected virtual IViewLoader? CreateAccountRequestDeletionCompleteView() =>
        LoaderOf<AccountRequestDeletionCompleteView>(view => view.CloseAction = CloseAction);

    private ViewLoader<T>? CreateError<T>(IssueType type, string? name, string? email, string? notes) where T : ActionView =>
        LoaderOf<T>(view =>
        {
            view.CloseAction = CloseAction;
            view.PrimaryAction = () => OnRunAccountRequestDeletionOperation(type, name, email, notes);
        });

    private IEnumerator OpenForm()
    {
        yield return OpenAsTask(CreateActivityIndicator());
        yield return OpenAsTask(CreateAccountRequestDeletionView());
    }

    private IEnumerator Verify(string? name, string? email, string? notes)
    {
        yield return StoreHelpers.IsValidEmailAddress(email)
            ? Send(IssueType.AccountDeletion, name, email, notes)
            : OpenAsTask(string.IsNullOrEmpty(email) ? CreateMissingEmailErrorView() : CreateInvalidEmailErrorView(), keepPrevious: true);
    }

    private IEnumerator Send(IssueType type, string? name, string? email, string? notes)
    {
        IAccountOperation? operation = null;
        yield return Request(
            CreateActivityIndicator(),
            account => account.AccountContactUs(email, $"{type}", name, string.IsNullOrEmpty(notes) ? "No notes provided." : notes),
            ended => operation = ended);

        if (operation is not { State: AccountOperationState.Complete })
        {
            ContactUsEvents.TrackFailure(type, operation);
            yield return OpenAsTask(operation is null
                ? CreateNoInternetError(type, name, email, notes)
                : CreateTroubleConnectingError(type, name, email, notes));
        }
        else if (CreateAccountRequestDeletionCompleteView() is { } thanks)
        {
            yield return OpenAsTask(thanks);
        }
        else
        {
            CloseAction?.Invoke();
        }
    }
}
