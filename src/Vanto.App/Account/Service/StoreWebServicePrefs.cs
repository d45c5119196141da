using VantoPlatform;

namespace VantoStore;

/// <summary>Where the account service of one environment is, and who this app is to it.</summary>
public sealed class StoreWebServicePrefs
{
    [Authored] internal ClientIdDictionary m_ClientIds = new();
    [Authored] internal string? m_ServerUrl;
    [Authored] internal string? m_ConfigProductLine;

    /// <summary>The build's client identifier, else the platform's, else that for any platform; empty without one.</summary>
    public string ClientId => VantoStoreOptionsUtil.GetCurrentOptions()?.ClientId is [_, ..] own
        ? own
        : m_ClientIds.Dict.GetValueOrDefault(PlatformUtil.ActivePlatform) ?? m_ClientIds.Dict.GetValueOrDefault(Platform.Unknown) ?? "";

    /// <summary>The base address of the service; setting it changes nothing.</summary>
    public string? ServerUrl { get => m_ServerUrl; set { } }

    /// <summary>The build's product line, else the one given here.</summary>
    public string? ConfigProductLine => VantoStoreOptionsUtil.GetCurrentOptions()?.ProductLine is [_, ..] own ? own : m_ConfigProductLine;

    /// <summary>Takes the values that the settings file has.</summary>
    internal void Configure(ServiceSettings.AccountService service)
    {
        if (service.Address != "") m_ServerUrl = service.Address;
        if (service.ProductLine != "") m_ConfigProductLine = service.ProductLine;
        if (service.ClientId != "") m_ClientIds = new() { m_Keys = [Platform.Unknown], m_Values = [service.ClientId] };
    }

    /// <summary>A dictionary that content stores as two lists.</summary>
    public class SerializableDictionary<TKey, TValue> where TKey : notnull
    {
        [Authored] internal List<TKey> m_Keys = [];
        [Authored] internal List<TValue> m_Values = [];

        /// <summary>The keys.</summary>
        public List<TKey> Keys => m_Keys;

        /// <summary>Their values.</summary>
        public List<TValue> Values => m_Values;

        /// <summary>The pairs, as they were when first asked for.</summary>
        public Dictionary<TKey, TValue> Dict => field ??= m_Keys.Zip(m_Values).ToDictionary();
    }

    /// <summary>The client identifier of each platform.</summary>
    public sealed class ClientIdDictionary : SerializableDictionary<Platform, string>;
}
