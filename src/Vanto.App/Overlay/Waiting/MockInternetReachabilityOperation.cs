namespace VantoStore;

/// <summary>A check for the internet that answers what it is told to.</summary>
public sealed class MockInternetReachabilityOperation : IInternetReachabilityOperation
{
    /// <summary>A check that found no network.</summary>
    public static MockInternetReachabilityOperation NotReachable => Finding(InternetReachability.NotReachable);

    /// <summary>A check that found a local one.</summary>
    public static MockInternetReachabilityOperation Reachable => Finding(InternetReachability.ReachableViaLocalAreaNetwork);

    public InternetReachabilityOperationError Error { get; set; }

    public bool IsReachable => Reachability > InternetReachability.NotReachable;

    public InternetReachability Reachability { get; set; }

    public InternetReachabilityOperationState State { get; set; }

    public bool KeepWaiting => State == InternetReachabilityOperationState.Running;

    private static MockInternetReachabilityOperation Finding(InternetReachability reachability) =>
        new() { Reachability = reachability, State = InternetReachabilityOperationState.Complete };
}
