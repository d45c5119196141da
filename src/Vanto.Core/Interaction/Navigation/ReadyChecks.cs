namespace VantoNavigation;

/// <summary>What every <see cref="IDelayableSceneController"/> does with its checks.</summary>
public static class ReadyChecks
{
    /// <summary>Asks the checks in order up to the first that says no; once all have said yes, they are dropped.</summary>
    public static bool Pass(ref Func<bool>? checks)
    {
        foreach (var check in Delegate.EnumerateInvocationList(checks))
        {
            if (!check()) return false;
        }

        checks = null;
        return true;
    }
}
