namespace VantoStore;

/// <summary>One call of the account service. It starts when it is made, and a routine can wait for it while it runs.</summary>
public interface IAccountOperation : IWaitable
{
    /// <summary>Why it failed.</summary>
    AccountOperationError Error { get; }

    /// <summary>How far it has come.</summary>
    AccountOperationState State { get; }

    /// <summary>Until when it, or what it brought, counts.</summary>
    DateTime ExpiresAt { get; }

    /// <summary>Whether it has failed or that time is past.</summary>
    bool HasExpiredData { get; }

    /// <summary>Where the request went.</summary>
    string? RequestUrl { get; }

    /// <summary>The status of the last reply; 0 without one.</summary>
    long RequestResponseCode { get; }

    /// <summary>The text of the last reply, fit for a log: "****" in place of one that could hold a secret.</summary>
    string? RequestResult { get; }

    /// <summary>Stops waiting. The request goes on, and a late reply still counts.</summary>
    void Cancel();
}
