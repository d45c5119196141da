namespace VantoStore;

/// <summary>The flow that asks for consent to the use of data, and goes on only with it.</summary>
public class AccountDataCollectionCoordinator : AccountCoordinator
{
    /// <summary>What going back does; without it there is no back button.</summary>
    public Action? BackAction { get; set; }

    /// <summary>Runs when consent is given.</summary>
    public Action? CompleteAction { get; set; }

    /// <summary>Stores the answer, also a refusal, and goes on or says why not.</summary>
    public void RunAccountDataCollectionSubmit(bool allowed)
    {
        StoreModel?.IsDataCollectionAllowed = allowed;
        if (allowed) CompleteAction?.Invoke();
        else OnAccountDataCollectionNotValidError();
    }

    protected override IEnumerator RunImpl()
    {
        Open(CreateAccountDataCollectionView());
        yield break;
    }

    /// <summary>The view with the two boxes.</summary>
    protected virtual IViewLoader? CreateAccountDataCollectionView() =>
        LoaderOf<AccountDataCollectionView>(view => (view.BackAction, view.ContinueAction) = (BackAction, RunAccountDataCollectionSubmit));

    /// <summary>Not both are ticked.</summary>
    protected virtual void OnAccountDataCollectionNotValidError() => OpenErrorAsOverlay<ErrorAccountDataCollectionView>();
}
