using VantoPlatform;

namespace VantoStore;

/// <summary>The overlay's packaged settings: the view table and the values of each flow.</summary>
public sealed class StorePrefs : Asset
{
    internal const string ResourcePath = "VantoStore/StorePrefs_Persistant";
    private const string MockPresetKey = "VantoStoreEditor.MockPreset";

    private static readonly PerRun<StorePrefs?> s_Instance = new();

    [Authored] internal StoreViewsPrefs m_ViewsPrefs = new();
    [Authored] internal StoreAccountPrefs m_AccountPrefs = new();
    [Authored] internal StoreParentalLockPrefs m_ParentalLockPrefs = new();
    [Authored] internal SocialSharePrefs m_SocialSharePrefs = new();
    [Authored] internal StoreWebServicePrefs m_WebServiceProductionPrefs = new();
    [Authored] internal StoreWebServicePrefs m_WebServiceStagingPrefs = new();
    [Authored] internal StoreWebServicePrefs m_WebServiceDevelopmentPrefs = new();

    /// <summary>The settings of this app.</summary>
    /// <exception cref="InvalidOperationException">The content has none.</exception>
    public static StorePrefs Instance => Available ?? throw new InvalidOperationException("Could not load StorePrefs_Persistant.asset");

    /// <summary>The settings of this app or null, for those who have defaults of their own.</summary>
    public static StorePrefs? Available => s_Instance.Value = s_Instance.Value.OrNull() ?? Load();

    /// <summary>The template of each view type.</summary>
    public StoreViewsPrefs Views => m_ViewsPrefs;

    /// <summary>The limits and links of the account screens.</summary>
    public StoreAccountPrefs Account => m_AccountPrefs;

    /// <summary>The ages and the time-out of the parental gate.</summary>
    public StoreParentalLockPrefs StoreParentalLockPrefs => m_ParentalLockPrefs;

    /// <summary>The link of the share prompt.</summary>
    public SocialSharePrefs SocialSharePrefs => m_SocialSharePrefs;

    /// <summary>The account service in use.</summary>
    public StoreWebServicePrefs WebService => m_WebServiceProductionPrefs;

    /// <summary>Always production: a built game cannot be switched to other servers, and setting it changes nothing.</summary>
    public StoreEnvironment Environment { get => StoreEnvironment.Production; set { } }

    /// <summary>The made-up server replies that a developer has picked, kept across runs; null for none.</summary>
    public string? MockPreset
    {
        get => Preferences.Has(MockPresetKey) ? Preferences.GetText(MockPresetKey) : null;
        set
        {
            if (string.IsNullOrEmpty(value))
            {
                Preferences.Delete(MockPresetKey);
                return;
            }

            Preferences.SetText(MockPresetKey, value);
            Preferences.Save();
        }
    }

    /// <summary>The account service of an environment.</summary>
    public StoreWebServicePrefs GetWebServicePrefs(StoreEnvironment environment) => environment switch
    {
        StoreEnvironment.Production => m_WebServiceProductionPrefs,
        StoreEnvironment.Staging => m_WebServiceStagingPrefs,
        _ => m_WebServiceDevelopmentPrefs,
    };

    /// <summary>The content names no service: that comes from the settings file.</summary>
    private static StorePrefs? Load()
    {
        var prefs = Packaged.Load<StorePrefs>(ResourcePath);
        foreach (var environment in Enum.GetValues<StoreEnvironment>())
            prefs?.GetWebServicePrefs(environment).Configure(ServiceSettings.Current.AccountOf((VantoPlatform.Environment)environment));
        if (ServiceSettings.Current.AccountOf(VantoPlatform.Environment.Production).SingleSignOnProductLine is [_, ..] line)
            prefs?.Account.m_SingleSignOnProductLine = line;
        return prefs;
    }
}
