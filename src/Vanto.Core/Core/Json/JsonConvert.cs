using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace VantoUtils;

/// <summary>Turns public fields and properties into JSON and back. Bad text raises a <see cref="JsonException"/>.</summary>
public static class JsonConvert
{
    private static readonly PerRun<bool> s_EnableLogging = new();
    private static readonly ConcurrentDictionary<JsonSerializerOptions, JsonSerializerOptions> s_Indented = new();

    private static readonly JsonSerializerOptions s_Plain = new()
    {
        PropertyNameCaseInsensitive = true,
        IncludeFields = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NewLine = "\n",

        // A stored character goes three levels deeper with each part that hangs on another.
        MaxDepth = 256,
    };

    /// <summary>How the text is laid out.</summary>
    public enum Formatting
    {
        /// <summary>All on one line.</summary>
        None = 0,

        /// <summary>One member a line.</summary>
        Indented = 1,
    }

    /// <summary>What members are called in the text.</summary>
    public enum Settings
    {
        /// <summary>As they are declared.</summary>
        None = 0,

        /// <summary>In underscore_lower_case, for writing.</summary>
        ObjectToJson = 1,

        /// <summary>The same, for reading.</summary>
        JsonToObject = 2,
    }

    /// <summary>The library's settings for <see cref="Settings.ObjectToJson"/>.</summary>
    public static JsonSerializerOptions ObjectToJsonSettings { get; } = WithMappedNames();

    /// <summary>The library's settings for <see cref="Settings.JsonToObject"/>.</summary>
    public static JsonSerializerOptions JsonToObjectSettings { get; } = WithMappedNames();

    /// <summary>Whether <see cref="UnwrapDictionary"/> logs what it writes and what it leaves out.</summary>
    public static ref bool EnableLogging => ref s_EnableLogging.Value;

    /// <summary>Writes a value; absent members are written as null.</summary>
    public static string SerializeObject(object? value, Formatting formatting = Formatting.None, Settings settings = Settings.None) =>
        JsonSerializer.Serialize(value, OptionsFor(settings, formatting));

    /// <summary>Reads a value, matching names in any case; unknown members are passed over, missing ones keep their defaults.</summary>
    public static T? DeserializeObject<T>(string text, Settings settings = Settings.None) =>
        JsonSerializer.Deserialize<T>(text, OptionsFor(settings));

    /// <inheritdoc cref="DeserializeObject{T}"/>
    public static object? DeserializeObject(string text, Type type, Settings settings = Settings.None) =>
        JsonSerializer.Deserialize(text, type, OptionsFor(settings));

    /// <summary>Whether the library indents for a formatting.</summary>
    public static bool MapFormatting(Formatting formatting) => formatting == Formatting.Indented;

    /// <summary>The library's settings that map names; null where names stand as they are.</summary>
    public static JsonSerializerOptions? MapSettings(Settings settings) => settings switch
    {
        Settings.ObjectToJson => ObjectToJsonSettings,
        Settings.JsonToObject => JsonToObjectSettings,
        _ => null,
    };

    /// <summary>Does nothing, since the library runs wherever the game does.</summary>
    public static void CheckIfSupported() { }

    /// <summary>Writes texts, numbers, flags and further dictionaries one member a line, and leaves out everything else.</summary>
    public static string UnwrapDictionary(Dictionary<string, object?> dictionary)
    {
        var members = new List<string>();
        foreach (var (key, value) in dictionary)
        {
            if (Literal(value) is { } literal) members.Add($"{SerializeObject(key)}: {literal}");
            else if (EnableLogging) Log.Info($"JsonConvert: Unsupported value type.\nKey: {key}, Val: {value}");
        }

        var text = $"{{\n{string.Join(",\n", members)}\n}}";
        if (EnableLogging) Log.Info(text);
        return text;
    }

    private static string? Literal(object? value) => value switch
    {
        string or int or bool => SerializeObject(value),
        float number when float.IsFinite(number) => number.ToString("G7", CultureInfo.InvariantCulture),
        double number when double.IsFinite(number) => number.ToString("G15", CultureInfo.InvariantCulture),
        Dictionary<string, object?> inner => UnwrapDictionary(inner),
        _ => null,
    };

    private static JsonSerializerOptions WithMappedNames() =>
        new(s_Plain) { PropertyNamingPolicy = new UnderscoreLowerCasePropertyNameContractResolver() };

    private static JsonSerializerOptions OptionsFor(Settings settings, Formatting formatting = Formatting.None)
    {
        var options = MapSettings(settings) ?? s_Plain;
        return MapFormatting(formatting) ? s_Indented.GetOrAdd(options, static compact => new(compact) { WriteIndented = true }) : options;
    }
}
