using System.IO;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace VantoPlatform;

/// <summary>The addresses, ids and secrets of the web services, from a file outside the source. Without one, all are empty.</summary>
/// <remarks>Classes and not records, whose text form would put the secrets into any log line that names them.</remarks>
public sealed class ServiceSettings
{
    /// <summary>The file that is looked for beside the program.</summary>
    public const string FileName = "services.json";

    private static readonly PerRun<ServiceSettings> s_Current = new(() => new());

    /// <summary>The settings of this run. They are set before the start-up hooks run.</summary>
    public static ref ServiceSettings Current => ref s_Current.Value;

    /// <summary>The account service of each environment.</summary>
    public Dictionary<Environment, AccountService> Account { get; init; } = [];

    /// <summary>Where bug reports go.</summary>
    public string SupportAddress { get; init; } = "";

    /// <summary>What tells the newest version.</summary>
    public string UpdateAddress { get; init; } = "";

    /// <summary>The page that a new version comes from.</summary>
    public string StoreAddress { get; init; } = "";

    /// <summary>The host of downloaded bundles.</summary>
    public string BundleHost { get; init; } = "";

    /// <summary>The service that names such a host.</summary>
    public string BundleHostProvider { get; init; } = "";

    /// <summary>The cloud that delivers bundles.</summary>
    public string CloudAddress { get; init; } = "";

    /// <summary>This game's project in that cloud.</summary>
    public string CloudProject { get; init; } = "";

    /// <summary>The project's bucket of bundles.</summary>
    public string CloudBucket { get; init; } = "";

    /// <summary>The service that tells the download region.</summary>
    public string GeolocationAddress { get; init; } = "";

    /// <summary>Its key, a secret.</summary>
    public string GeolocationKey { get; init; } = "";

    /// <summary>How events are tracked; empty for not at all.</summary>
    public string AnalyticsMode { get; init; } = "";

    /// <summary>The token of the real project, a secret.</summary>
    public string AnalyticsProductionToken { get; init; } = "";

    /// <summary>The token of the project for trials, a secret.</summary>
    public string AnalyticsDevelopmentToken { get; init; } = "";

    /// <summary>Where events go that are sent one by one.</summary>
    public string AnalyticsAddress { get; init; } = "";

    /// <summary>The pass phrase of the file that the maker's games share, a secret.</summary>
    public string PassPhrase { get; init; } = "";

    /// <summary>Its salt, a secret.</summary>
    public string Salt { get; init; } = "";

    /// <summary>What the file has under names that are no settings. The values may be secrets all the same.</summary>
    [JsonInclude, JsonExtensionData] internal Dictionary<string, JsonElement> Unknown { get; init; } = [];

    /// <summary>Reads a settings file; one that cannot be read costs a warning and configures nothing.</summary>
    public static ServiceSettings Read(string path)
    {
        try
        {
            var options = new JsonSerializerOptions(JsonSerializerDefaults.Web) { RespectNullableAnnotations = true };
            var settings = JsonSerializer.Deserialize<ServiceSettings>(File.ReadAllText(path), options) ?? new();
            var accounts = settings.Account.Keys.Select(settings.AccountOf);
            foreach (var key in settings.Unknown.Keys.Concat(accounts.SelectMany(service => service.Unknown.Keys)))
                Log.Warning($"There is no setting \"{key}\", which {path} has; is it misspelled?");
            return settings;
        }
        catch (Exception exception) when (exception is JsonException or ArgumentException || exception.IsFileError())
        {
            // The parser's own message could quote a secret.
            var reason = exception is JsonException json ? $"see line {json.LineNumber + 1}" : exception.Message.TrimEnd('.');
            Log.Warning($"Could not read the services in {path} ({reason}); none is used.");
            return new();
        }
    }

    /// <summary>The account service of an environment, with empty values if it has none.</summary>
    public AccountService AccountOf(Environment environment) => Account.GetValueOrDefault(environment) ?? new();

    /// <summary>Where the account service is, and who this game is to it.</summary>
    public sealed class AccountService
    {
        /// <summary>The base address, to which paths are appended.</summary>
        public string Address { get; init; } = "";

        /// <summary>The game's client identifier.</summary>
        public string ClientId { get; init; } = "";

        /// <summary>The game's product line.</summary>
        public string ProductLine { get; init; } = "";

        /// <summary>The product line of the app whose sign-in this game may take over.</summary>
        public string SingleSignOnProductLine { get; init; } = "";

        /// <inheritdoc cref="ServiceSettings.Unknown"/>
        [JsonInclude, JsonExtensionData] internal Dictionary<string, JsonElement> Unknown { get; init; } = [];
    }
}
