namespace VantoStore;

/// <summary>Where the app finds its overlay.</summary>
public static partial class StandaloneStore
{
    private static readonly PerRun<Func<IStandaloneStoreFacade>?> s_CreateFacadeFunc = new();
    private static readonly PerRun<IStandaloneStoreFacade?> s_Facade = new();

    /// <summary>Makes the facade; the shell installs it at start-up.</summary>
    public static ref Func<IStandaloneStoreFacade>? CreateFacadeFunc => ref s_CreateFacadeFunc.Value;

    /// <summary>The facade, whose first use builds the whole overlay; null while nothing is installed to make it.</summary>
    public static IStandaloneStoreFacade? Facade => s_Facade.Value ??= CreateFacadeFunc?.Invoke();

    /// <summary>Whether a flow runs or a view is open, and the back key is the overlay's. Asking builds nothing.</summary>
    public static bool IsOverlayOpen => s_Facade.Value is { IsReady: false };
}
