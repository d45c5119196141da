using VantoDebug;

namespace VantoStore;

/// <summary>What the overlay logs with, so that the developer console files its messages in two groups.</summary>
public static class StoreContext
{
    private static readonly PerRun<SceneObject> s_Store = new(() => DevUI.Instance.AddConsoleMessageGroup("VantoStore"));
    private static readonly PerRun<SceneObject> s_Analytics = new(() => DevUI.Instance.AddConsoleMessageGroup("VantoStoreAnalytics"));

    /// <summary>The context of the overlay's warnings and errors.</summary>
    public static SceneObject Store => s_Store.Value;

    /// <summary>The context of messages about analytics.</summary>
    public static SceneObject Analytics => s_Analytics.Value;

    /// <summary>Start-up hook: registers both groups.</summary>
    public static void Init() => _ = (Analytics, Store);
}
