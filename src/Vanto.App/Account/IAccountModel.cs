namespace VantoStore;

/// <summary>The parent's account.</summary>
public interface IAccountModel
{
    /// <summary>Whether a parent is signed in.</summary>
    bool IsUserSignedIn { get; }

    /// <summary>Raised after each refresh.</summary>
    Action? OnAccountDataUpdated { get; set; }

    /// <summary>Refreshes what is known of the account.</summary>
    void FetchData(Action? onComplete = null);
}
