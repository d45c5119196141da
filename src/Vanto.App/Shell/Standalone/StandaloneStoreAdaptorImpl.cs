using VantoApp.Project;
using VantoStore;

namespace Standalone.Project;

/// <summary>Gives a standalone project its title overlay.</summary>
public static class StandaloneStoreAdaptorImpl
{
    /// <summary>The start-up hook. The overlay's string tables need none: the localization settings list them.</summary>
    public static void InitializeStandaloneStoreAdaptor()
    {
        if (ProjectInfo.Instance is { IsStandaloneProject: true })
            StandaloneStore.CreateFacadeFunc = static () => new StandaloneStoreFacade();
    }
}
