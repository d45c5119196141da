using VantoCore.Analytics;

namespace VantoAppLifecycle;

/// <summary>Counts the app's launches, and times each period of its use.</summary>
public static class AppLifecycleAnalytics
{
    /// <summary>The events at a launch, and at the end of each period of use.</summary>
    public const string EventAppStart = "App Start", EventAppExit = "App Exit";

    /// <summary>The two stored preferences.</summary>
    public const string PlayerPrefsAppInstallTimeKey = "appInstallTime", PlayerPrefsNumberOfLaunchesKey = "numberOfLaunches";

    /// <summary>The property that tells the number of the launch.</summary>
    public const string NumberOfLaunchesCountKey = "count";

    private static readonly PerRun<bool> s_IsInitialized = new();

    /// <summary>Whether this launch has been tracked.</summary>
    public static ref bool IsInitialized => ref s_IsInitialized.Value;

    /// <summary>The seconds from the start of 1970 to when this was first asked. From 2038 on, read them as unsigned.</summary>
    public static int AppInstallTime
    {
        get
        {
            if (Preferences.GetInt(PlayerPrefsAppInstallTimeKey) == 0)
                Preferences.SetInt(PlayerPrefsAppInstallTimeKey, (int)(long)(FrameClock.UtcNow - DateTime.UnixEpoch).TotalSeconds);
            return Preferences.GetInt(PlayerPrefsAppInstallTimeKey);
        }
    }

    /// <summary>The launches so far; a new value is saved at once.</summary>
    public static int AppLaunchCounter
    {
        get => Preferences.GetInt(PlayerPrefsNumberOfLaunchesKey);
        set
        {
            Preferences.SetInt(PlayerPrefsNumberOfLaunchesKey, value);
            Preferences.Save();
        }
    }

    /// <summary>Counts and reports this launch, once, and begins the first period of use.</summary>
    public static void TrackAppStart()
    {
        if (IsInitialized) return;
        IsInitialized = true;
        if (AppLifecycleObserver.Instance is { } observer)
        {
            observer.OnWillEnterForegroundAction -= OnWillEnterForeground;
            observer.OnWillEnterForegroundAction += OnWillEnterForeground;
            observer.OnDidEnterBackgroundAction -= OnDidEnterBackground;
            observer.OnDidEnterBackgroundAction += OnDidEnterBackground;
        }

        _ = AppInstallTime;
        AnalyticsService.TrackEvent(EventAppStart, new() { [NumberOfLaunchesCountKey] = ++AppLaunchCounter });
        OnWillEnterForeground();
    }

    /// <summary>Forgets the launches and the time of the first.</summary>
    public static void ClearPlayerPrefs()
    {
        Preferences.Delete(PlayerPrefsNumberOfLaunchesKey);
        Preferences.Delete(PlayerPrefsAppInstallTimeKey);
    }

    /// <summary>Begins a period of use.</summary>
    public static void OnWillEnterForeground() => AnalyticsService.TimeEvent(EventAppExit);

    /// <summary>Ends and reports it.</summary>
    public static void OnDidEnterBackground() => AnalyticsService.TrackEvent(EventAppExit, []);
}
