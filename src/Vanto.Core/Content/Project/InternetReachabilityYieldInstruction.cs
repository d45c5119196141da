namespace VantoApp.Project;

/// <summary>One test of whether content may be downloaded now. It can be waited for, though the answer stands once it is made.</summary>
public sealed class InternetReachabilityYieldInstruction : IWaitable, IDisposable
{
    /// <summary>Tests on behalf of a component; without one the internet counts as out of reach.</summary>
    public InternetReachabilityYieldInstruction(Component? host)
    {
        if (!host.IsAlive())
        {
            Log.Error("The host component reference passed to InternetReachabilityYieldInstruction is null.", ProjectServices.LogContext);
            return;
        }

        var (error, reason) = Connectivity.Reachability switch
        {
            Reachability.None => (ProjectNavigatorError.NoInternet, "Internet not reachable"),
            Reachability.CarrierData when ProjectServices.DownloadViaWiFiOnly =>
                (ProjectNavigatorError.NoWifi, "There is no access to Wifi"),
            _ => (ProjectNavigatorError.None, null),
        };
        (Error, IsInternetReachable) = (error, reason is null);
        if (reason is not null) Log.Info($"ProjectNavigator-> {reason}", ProjectServices.LogContext);
    }

    /// <summary>Why nothing may be downloaded.</summary>
    public ProjectNavigatorError Error { get; }

    /// <summary>Whether content may be downloaded.</summary>
    public bool IsInternetReachable { get; }

    /// <summary>Whether the test has ended.</summary>
    public bool IsDone => true;

    public bool KeepWaiting => !IsDone;

    /// <summary>Gives the test up, which changes nothing once it has ended.</summary>
    public void Dispose() { }
}
