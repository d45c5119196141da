using VantoCore;

namespace VantoAppLifecycle;

/// <summary>Tells when the app goes to the background and comes back, which on a desktop is minimising and restoring.</summary>
public sealed class AppLifecycleObserver : AppSingleton<AppLifecycleObserver>
{
    /// <summary>How a platform with notices of its own would call <see cref="OnWillEnterForeground"/> and its twin.</summary>
    public delegate void AppLifecycleCallbackFunction();

    /// <summary>Runs when the app comes back.</summary>
    public Action? OnWillEnterForegroundAction { get; set; }

    /// <summary>Runs when the app has gone to the background.</summary>
    public Action? OnDidEnterBackgroundAction { get; set; }

    /// <summary>A platform's own notice that the app comes back.</summary>
    public static void OnWillEnterForeground() => Existing?.Notice(nameof(OnWillEnterForeground), paused: false);

    /// <summary>A platform's own notice that the app has gone to the background.</summary>
    public static void OnDidEnterBackground() => Existing?.Notice(nameof(OnDidEnterBackground), paused: true);

    /// <summary>Would hand those two to the platform; here the pause callback says it all.</summary>
    public void Initialize() { }

    protected override void OnPaused(bool paused) => (paused ? OnDidEnterBackgroundAction : OnWillEnterForegroundAction)?.Invoke();

    private void Notice(string name, bool paused)
    {
        Log.Info($"[AppLifecycleObserver] {name}");
        OnPaused(paused);
    }
}
