namespace VantoStore;

/// <summary>The flow that signs out, whatever the service answers. Its indicator stays until the opener takes it away.</summary>
public class AccountSignOutCoordinator : AccountCoordinator
{
    /// <summary>Runs when nobody is signed in any more.</summary>
    public Action? CompleteAction { get; set; }

    /// <summary>Queues the signing out, for an opener that does not run the flow itself.</summary>
    public void RunSignOut() => CoordinatorRunner?.RunNext(SignOut());

    protected override IEnumerator RunImpl()
    {
        yield return CoordinatorRunner?.RunAsTask(SignOut());
    }

    /// <summary>The signing out has ended.</summary>
    protected virtual void OnComplete() => CompleteAction?.Invoke();

    /// <summary>The view to show meanwhile, if any.</summary>
    protected virtual IViewLoader? CreateActivityIndicator() => LoaderOf<ActivityIndicatorSigningOutView>();

    private IEnumerator SignOut()
    {
        if (StoreModel is not { } model) yield break;
        yield return OpenAsTask(CreateActivityIndicator());

        var operation = model.Account.AccountSignOut();
        yield return operation;

        // Tokens that the service no longer accepts are as good as given back.
        var isClean = operation.State == AccountOperationState.Complete || operation.Error == AccountOperationError.AuthorizationFailed;
        StoreAnalytics.TrackEvent(
            "Account Sign Out Result", isClean ? new() { ["Action"] = "Success" } : WithFailure(new() { ["Action"] = "Error" }, operation));
        OnComplete();
    }
}
