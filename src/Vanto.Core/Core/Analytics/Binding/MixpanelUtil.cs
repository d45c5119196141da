using System.Threading;
using VantoDeviceInfo;
using VantoPlatform;

namespace VantoMixpanelBinding;

/// <summary>Starts analytics on first use and hands them to the platform. While the mode is disabled, it does nothing at all.</summary>
/// <remarks>One call runs at a time, since a crash is reported from whichever thread has failed.</remarks>
public static class MixpanelUtil
{
    private static readonly Lock s_Lock = new();
    private static readonly PerRun<IMixpanelPlatform?> s_Platform = new();
    private static readonly PerRun<Dictionary<string, object?>> s_SuperProperties = new(() => []);

    /// <summary>Whether analytics are switched on.</summary>
    public static bool IsEnabled => MixpanelAnalyticsOptions.Mode != AnalyticsMode.Disabled;

    /// <summary>The token of the mode's project, a secret; null while disabled.</summary>
    public static string? MixpanelToken => MixpanelAnalyticsOptions.Mode switch
    {
        AnalyticsMode.Production => MixpanelConstants.TokenRelease,
        AnalyticsMode.Development => MixpanelConstants.TokenDebug,
        _ => null,
    };

    /// <summary>What tells this device's events from others; null, with an error, while disabled.</summary>
    public static string? MixpanelId
    {
        get
        {
            string? id = null;
            if (IsEnabled) Use(platform => id = platform.MixpanelId);
            else Log.Error("[Mixpanel] Error: Mixpanel has not been initialized properly.");
            return id;
        }
    }

    /// <summary>No mode starts the platform with its log on.</summary>
    public static bool IsDebuggingEnabled => false;

    /// <summary>The properties that go with every event.</summary>
    public static ref Dictionary<string, object?> SuperProperties => ref s_SuperProperties.Value;

    /// <summary>The apps of the family whose presence is reported.</summary>
    public static List<DeviceUtil.App> SubscriptionApps { get; } =
    [
        new() { BundleId = "com.vanto.orbly", Name = "Orbly" },
        new() { BundleId = "com.vanto.orblyschool", Name = "Orbly School" },
        new() { BundleId = "com.vanto.kinlo", Name = "Kinlo" },
    ];

    /// <summary>Starts analytics and crash reporting, once, if the mode is not disabled.</summary>
    public static void Initialize() => Use(static _ => { });

    /// <summary>Reports an event.</summary>
    public static void TrackEvent(string eventName, Dictionary<string, object?>? properties = null) => Use(platform =>
    {
        var eventInfo = properties is null ? "" : $", eventInfo = {DictionaryToString(properties)}";
        Log.Info($"[Mixpanel.TrackEvent] eventName = {eventName}{eventInfo}");
        platform.TrackEvent(eventName, properties);
    });

    /// <inheritdoc cref="IMixpanelPlatform.TimeEvent"/>
    public static void TimeEvent(string eventName) => Use(platform =>
    {
        Log.Info($"[Mixpanel.TimeEvent] eventName = {eventName}");
        platform.TimeEvent(eventName);
    });

    /// <summary>Sets a property that goes with every later event.</summary>
    public static void SetProperty(string key, object? value) => Use(platform =>
    {
        SuperProperties[key] = value;
        Log.Info($"[Mixpanel.SetProperty] key = {key}, value = {value}");
        platform.RegisterSuperProperties(SuperProperties);
    });

    /// <inheritdoc cref="IMixpanelPlatform.SetAlias"/>
    public static void SetAlias(string alias, string original) => Use(platform => platform.SetAlias(alias, original));

    /// <inheritdoc cref="IMixpanelPlatform.ArchiveEvents"/>
    public static void ArchiveEvents() => Use(static platform => platform.ArchiveEvents());

    /// <inheritdoc cref="IMixpanelPlatform.EnableDebugMode"/>
    public static void EnableDebugMode() => Use(static platform => platform.EnableDebugMode());

    /// <inheritdoc cref="IMixpanelPlatform.DisableDebugMode"/>
    public static void DisableDebugMode() => Use(static platform => platform.DisableDebugMode());

    /// <summary>Adds the facts of app and device unless they are there, looks for the family's apps again, and registers all.</summary>
    public static void InitializeDefaultSuperProperties() => Use(static platform =>
    {
        if (!SuperProperties.ContainsKey("App Name")) AddFacts(SuperProperties);
        SuperProperties["Installed Apps"] =
            DeviceUtil.CheckAppsAvailability(SubscriptionApps).Where(app => app.Installed).Select(app => app.Name).ToList();
        platform.RegisterSuperProperties(SuperProperties);
    });

    /// <summary>Logs the super properties, one a line.</summary>
    public static void LogSuperProperties() =>
        Log.Info(string.Concat(SuperProperties.Select(property => Log.Format("VANTO: {0} = {1}\n", property.Key, property.Value))));

    /// <summary>Writes properties like "{ a = 1, b = 2 }".</summary>
    public static string DictionaryToString(Dictionary<string, object?> dictionary) => dictionary.Count == 0
        ? "{}"
        : $"{{ {string.Join(", ", dictionary.Select(entry => Log.Format("{0} = {1}", entry.Key, entry.Value)))} }}";

    private static void Use(Action<IMixpanelPlatform> work)
    {
        lock (s_Lock)
        {
            if (IsEnabled) work(s_Platform.Value ?? Start());
        }
    }

    private static AndroidMixpanelPlatform Start()
    {
        Log.Info("[Mixpanel] Initializing Mixpanel...");
        var platform = new AndroidMixpanelPlatform(MixpanelToken, DeviceUtil.VendorId, enableLogging: false);
        s_Platform.Value = platform;
        InitializeDefaultSuperProperties();
        MixpanelCrashReporter.Initialize();
        LogSuperProperties();
        return platform;
    }

    private static void AddFacts(Dictionary<string, object?> facts)
    {
        var product = PlatformUtil.GetSettings<ProductInfo>();
        facts["App Name"] = product is null ? "Unknown" : $"{product.AnalyticsName}{PlatformUtil.ActivePlatform}";
        facts["App Id"] = DeviceUtil.BundleId;
        facts["Url Scheme"] = DeviceUtil.UrlScheme;
        facts["Internet Connection Type"] = DeviceUtil.InternetConnectionType;
        facts["Language Code"] = DeviceUtil.Language;
        facts["Locale"] = DeviceUtil.Locale;
        facts["Platform"] = DeviceUtil.Platform.ToString();
        facts["Device Country Code"] = DeviceUtil.Region;
        foreach (var (feature, isThere) in DeviceUtil.PlatformFeatures) facts[feature] = isThere;
        facts["Screen Density"] = DeviceUtil.ScreenDensity;
        facts["Screen Orientation"] = DeviceUtil.ScreenOrientation.ToString();
        facts["Screen Height px"] = DeviceUtil.ScreenHeight;
        facts["Screen Width px"] = DeviceUtil.ScreenWidth;
        facts["Timezone"] = DeviceUtil.TimeZone;
        facts["Bundle Version"] = DeviceUtil.BundleVersion;
        facts["Bundle Version Code"] = DeviceUtil.BundleVersionCode;
    }
}
