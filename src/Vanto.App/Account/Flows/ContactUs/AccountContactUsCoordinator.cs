/*
 * Runs the exchange with support as a chain of callbacks rather than one long routine. RunImpl
 * opens the form; its send event queues Send, which checks the address and the notes and only then
 * makes the request. The outcome opens the next view: the thanks, an error, or a retry view that
 * leads back to the form or sends again. The typed values travel through these calls as arguments,
 * while the two private fields remember the last message that arrived, for the report made on
 * closing.
 */
using static VantoStore.AccountContactUsForm;

namespace VantoStore;

/// <summary>The flow by which a parent writes to support.</summary>
public class AccountContactUsCoordinator : AccountCoordinator
{
    /// <summary>
    /// Needed beside the type because an unset IssueType equals AccountOrSubscription (0), which
    /// would read as a sent message. Once true it stays so, even if a later message fails.
    /// </summary>
    private bool m_WasFormSubmitted;
    private IssueType m_LastSubmittedIssueType;

    /// <summary>The panel that the first form opens at.</summary>
    public ForceOpenView ForceOpenView { get; set; }

    /// <summary>The subject of that panel.</summary>
    public IssueType ForceOpenIssueType { get; set; }

    /// <summary>The one way out of the flow.</summary>
    public Action? CloseAction { get; set; }

    /// <summary>Opens a new form.</summary>
    public void RunContactUsForm(
        ForceOpenView forceOpenView, IssueType issueType, string? senderEmail, string? senderName, string? notes) =>
        Open(CreateContactUsForm(Close, Close, OnSendEmail, forceOpenView, issueType, senderEmail, senderName, notes));

    /// <summary>Queues the checking and sending of a message.</summary>
    public void RunContactUsOperation(IssueType issueType, string? senderName, string? senderEmail, string? notes) =>
        CoordinatorRunner?.RunNext(Send(issueType, senderName, senderEmail, notes));

    /// <summary>
    /// Ends as soon as the form is opened; what follows is started by the form's callbacks.
    /// </summary>
    protected override IEnumerator RunImpl()
    {
        // Another parent may have signed in in another window.
        Preferences.Refresh();
        // Without a store model or a signed-in parent this is null, and the address field starts
        // empty.
        var address = StoreModel?.Account is { IsUserSignedIn: true } account ? account.UserEmailAddress : null;
        // The subject counts only for Form and Result; with None the view opens at the list of
        // subjects and ignores it.
        RunContactUsForm(ForceOpenView, ForceOpenIssueType, address, null, null);
        yield break;
    }

    /// <summary>The form was closed.</summary>
    protected virtual void OnClose() => CloseAction?.Invoke();

    /// <summary>The button that sends was tapped.</summary>
    protected virtual void OnSendEmail(IssueType issueType, string? senderName, string? senderEmail, string? notes) =>
        RunContactUsOperation(issueType, senderName, senderEmail, notes);

    /// <summary>The message has arrived.</summary>
    protected virtual void OnContactUsSuccess(IssueType issueType, string? senderName, string? senderEmail, string? notes) =>
        RunContactUsForm(ForceOpenView.Result, issueType, null, null, null);

    /// <summary>The address is missing or is none.</summary>
    protected virtual void OnContactUsInvalidEmailError(IssueType issueType, string? senderName, string? senderEmail, string? notes)
    {
        // Reached when the address has failed the check in Send, so this only picks the wording:
        // null or "" counts as missing, anything else, even a single space, as invalid.
        if (string.IsNullOrEmpty(senderEmail)) OpenErrorAsOverlay<ErrorAccountMissingEmailView>();
        else OpenErrorAsOverlay<ErrorAccountInvalidEmailView>();
    }

    /// <summary>The notes are empty.</summary>
    protected virtual void OnContactUsInvalidNotesError(IssueType issueType, string? senderName, string? senderEmail, string? notes)
    {
        if (issueType == IssueType.GeneralQuestion) OpenErrorAsOverlay<ErrorContactUsMissingQuestionView>();
        else OpenErrorAsOverlay<ErrorContactUsMissingDescriptionView>();
    }

    /// <summary>There is no network.</summary>
    protected virtual void OnContactUsNoInternetError(IssueType issueType, string? senderName, string? senderEmail, string? notes) =>
        OfferRetry<ErrorNoInternetRetryView>(issueType, senderName, senderEmail, notes);

    /// <summary>The request has failed.</summary>
    protected virtual void OnContactUsTroubleConnectingError(IssueType issueType, string? senderName, string? senderEmail, string? notes) =>
        OfferRetry<ErrorTroubleConnectingView>(issueType, senderName, senderEmail, notes);

    /// <summary>The view to show while the message is under way, if any.</summary>
    protected virtual IViewLoader? CreateActivityIndicator() => LoaderOf<ActivityIndicatorConnectingView>();

    /// <summary>The form.</summary>
    protected virtual IViewLoader? CreateContactUsForm(
        Action closeAction, Action backAction, AccountContactUsView.SendContactUsEmail sendAction,
        ForceOpenView forceOpenView, IssueType issueType, string? senderEmail, string? senderName, string? notes) =>
        LoaderOf<AccountContactUsView>(view =>
        {
            (view.CloseAction, view.BackAction) = (closeAction, backAction);
            // The view raises this even when fields are wrong, so the handler must not take the
            // values as checked.
            view.SendEmailEvent += sendAction;
            (view.ForceOpenTo, view.ForceOpenToIssueType) = (forceOpenView, issueType);
            view.PrefilledSenderEmail = senderEmail;
            view.PrefilledSenderName = senderName;
            view.PrefilledNotes = notes;
        });

    /// <summary>
    /// Serves as both the close and the back action of the form, so leaving either way is reported
    /// and ends in OnClose.
    /// </summary>
    private void Close()
    {
        ContactUsEvents.TrackClosed(m_WasFormSubmitted ? m_LastSubmittedIssueType : null);
        OnClose();
    }

    /// <summary>
    /// Going back reopens the form filled with the failed message; retrying queues Send again with
    /// the same values, checks included. Mind the order: the form takes email before name, the
    /// operation name before email, and as both are strings a swap would still compile.
    /// </summary>
    private void OfferRetry<T>(IssueType type, string? name, string? email, string? notes) where T : ActionView => Open(RetryLoaderOf<T>(
        back: () => RunContactUsForm(ForceOpenView.Form, type, email, name, notes),
        retry: () => RunContactUsOperation(type, name, email, notes)));

    /// <summary>
    /// Being an iterator, it does nothing until the runner steps it. A message that fails a check
    /// makes no request and reports no failure to analytics.
    /// </summary>
    private IEnumerator Send(IssueType type, string? name, string? email, string? notes)
    {
        // The address is checked before the notes, so a message wrong in both shows just the error
        // for the address.
        if (!StoreHelpers.IsValidEmailAddress(email)) OnContactUsInvalidEmailError(type, name, email, notes);
        else if (string.IsNullOrEmpty(notes)) OnContactUsInvalidNotesError(type, name, email, notes);
        else yield return Request(CreateActivityIndicator(), account => account.AccountContactUs(email, $"{type}", name, notes), End);

        // Called with the outcome of the request. It captures the arguments of Send, so a retry
        // repeats this very message whatever has become of the form.
        void End(IAccountOperation? operation)
        {
            // Matches neither null nor an operation in another state; both fall through to the
            // failure path.
            if (operation is { State: AccountOperationState.Complete })
            {
                (m_WasFormSubmitted, m_LastSubmittedIssueType) = (true, type);
                // The fields must be set before this, since closing the thanks runs Close, which
                // reads them.
                OnContactUsSuccess(type, name, email, notes);
                return;
            }

            ContactUsEvents.TrackFailure(type, operation);
            // A null operation means that there was no network; one that exists but is not
            // complete means that the request failed.
            if (operation is null) OnContactUsNoInternetError(type, name, email, notes);
            else OnContactUsTroubleConnectingError(type, name, email, notes);
        }
    }
}
