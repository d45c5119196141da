namespace VantoStore;

/// <summary>The flow that resumes making an account where an earlier run began it, and else ends at once.</summary>
public class AccountCompleteCreationCoordinator : ChainingCoordinator
{
    /// <summary>Runs before the creation flow is opened.</summary>
    public Action? ImpressionAction { get; set; }

    /// <inheritdoc cref="AccountCredentialsCoordinator.BackAction"/>
    public Action? BackAction { get; set; }

    /// <summary>Runs if there is nothing to resume.</summary>
    public Action? ExitAction { get; set; }

    /// <inheritdoc cref="AccountCreationCoordinator.SkipAction"/>
    public Action? SkipAction { get; set; }

    /// <inheritdoc cref="AccountCredentialsCoordinator.CompleteAction"/>
    public Action? CompleteAction { get; set; }

    protected override IEnumerator RunImpl()
    {
        if (Account is { IsAccountCreationInProgress: true, IsUserSignedIn: false })
        {
            OnAccountCreationInProgress();
            yield break;
        }

        Account.IsAccountCreationInProgress = false;
        OnAccountCreationNotInProgress();
    }

    /// <summary>There is something to resume.</summary>
    protected virtual void OnAccountCreationInProgress()
    {
        ImpressionAction?.Invoke();
        Run(Create<AccountCreationCoordinator>("Complete Creation", flow =>
        {
            flow.BackAction = BackAction;
            flow.CompleteAction = CompleteAction;
            flow.SkipAction = SkipAction;
        }));
    }

    /// <summary>There is not.</summary>
    protected virtual void OnAccountCreationNotInProgress() => ExitAction?.Invoke();
}
