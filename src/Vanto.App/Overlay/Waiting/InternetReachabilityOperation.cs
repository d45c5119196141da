/*
 * Settles in the constructor when there is no network; otherwise a routine names the kind of
 * network and completes after one yield. Waiting tasks watch KeepWaiting, which follows State.
 */
namespace VantoStore;

/// <summary>Asks the device, and no server, whether it is on a network. With one the check takes a frame, without it none.</summary>
public sealed class InternetReachabilityOperation : IInternetReachabilityOperation
{
    /// <summary>Starts the check.</summary>
    public InternetReachabilityOperation()
    {
        // If the runner returns no routine, the check also ends here as not reachable, so that
        // nobody waits for a routine that does not run.
        if (Connectivity.Reachability != Engine.Reachability.None && StoreTaskRunner.Start(Check()) is not null) return;
        (Reachability, State) = (InternetReachability.NotReachable, InternetReachabilityOperationState.Complete);
    }

    public InternetReachabilityOperationError Error => InternetReachabilityOperationError.None;

    /// <summary>
    /// Relies on the order of the enum: Unknown (0) and NotReachable (1) both count as unreachable.
    /// </summary>
    public bool IsReachable => Reachability > InternetReachability.NotReachable;

    public InternetReachability Reachability { get; private set; }

    public InternetReachabilityOperationState State { get; private set; } = InternetReachabilityOperationState.Running;

    public bool KeepWaiting => State == InternetReachabilityOperationState.Running;

    private IEnumerator Check()
    {
        // The device is asked a second time here, so a network lost since the constructor gives
        // Unknown.
        Reachability = Connectivity.Reachability switch
        {
            Engine.Reachability.CarrierData => InternetReachability.ReachableViaCarrierDataNetwork,
            Engine.Reachability.LocalNetwork => InternetReachability.ReachableViaLocalAreaNetwork,
            _ => InternetReachability.Unknown,
        };
        yield return null;
        State = InternetReachabilityOperationState.Complete;
    }
}
