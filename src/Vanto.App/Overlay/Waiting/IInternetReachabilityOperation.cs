namespace VantoStore;

/// <summary>A check for the internet, which a task can wait on.</summary>
public interface IInternetReachabilityOperation : IWaitable
{
    /// <summary>What went wrong.</summary>
    InternetReachabilityOperationError Error { get; }

    /// <summary>Whether there is any road.</summary>
    bool IsReachable { get; }

    /// <summary>The road that was found.</summary>
    InternetReachability Reachability { get; }

    /// <summary>How far the check has come.</summary>
    InternetReachabilityOperationState State { get; }
}
