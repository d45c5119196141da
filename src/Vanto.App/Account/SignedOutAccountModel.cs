namespace VantoStore;

/// <summary>The account while the game has no way to sign in: there is never anything to fetch.</summary>
public sealed class SignedOutAccountModel : IAccountModel
{
    public bool IsUserSignedIn => false;

    public Action? OnAccountDataUpdated { get; set; }

    public void FetchData(Action? onComplete = null)
    {
        Guarded.Run(OnAccountDataUpdated);
        onComplete?.Invoke();
    }
}
