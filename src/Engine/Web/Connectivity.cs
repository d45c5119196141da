using System.Net.NetworkInformation;

namespace Engine;

/// <summary>Whether the device is on a network. A desktop knows a local network or none; headless, it is on one.</summary>
public static class Connectivity
{
    /// <summary>Routines ask every frame while they wait, and the system takes long to answer.</summary>
    private const float SecondsBetweenLooks = 2f;

    private static readonly PerRun<Reachability?> s_Pretended = new();
    private static readonly PerRun<(Reachability Found, float StaleAt)> s_LastLook = new();

    /// <summary>The answer to give in place of the true one.</summary>
    public static ref Reachability? Pretended => ref s_Pretended.Value;

    /// <summary>The road that is open now.</summary>
    public static Reachability Reachability => Pretended ?? (Host.IsSandboxed ? Reachability.LocalNetwork : Look());

    private static Reachability Look()
    {
        ref var last = ref s_LastLook.Value;
        if (FrameClock.RealTime >= last.StaleAt)
            last = (IsOnNetwork() ? Reachability.LocalNetwork : Reachability.None, FrameClock.RealTime + SecondsBetweenLooks);
        return last.Found;
    }

    private static bool IsOnNetwork()
    {
        try
        {
            return NetworkInterface.GetIsNetworkAvailable();
        }
        catch (NetworkInformationException)
        {
            // Where the system will not tell, the request itself finds out.
            return true;
        }
    }
}
