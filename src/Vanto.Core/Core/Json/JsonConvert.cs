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
    private static readonly ConcurrentDictionary<(bool MapsNames, bool IsIndented), JsonSerializerOptions> s_Options = new();

    /// <summary>How the text is laid out.</summary>
    public enum Formatting
    {
        None = 0,
        Indented = 1,
    }

    /// <summary>Whether member names stand as they are, or in underscore_lower_case (both of the other two).</summary>
    public enum Settings
    {
        None = 0,
        ObjectToJson = 1,
        JsonToObject = 2,
    }

    /// <summary>Whether <see cref="UnwrapDictionary"/> logs what it writes and what it leaves out.</summary>
    public static ref bool EnableLogging => ref s_EnableLogging.Value;

    /// <summary>Writes a value; absent members are written as null.</summary>
    public static string SerializeObject(object? value, Formatting formatting = Formatting.None, Settings settings = Settings.None) =>
        JsonSerializer.Serialize(value, MapSettings(settings, formatting));

    /// <summary>Reads a value, matching names in any case; unknown members are passed over, missing ones keep their defaults.</summary>
    public static T? DeserializeObject<T>(string text, Settings settings = Settings.None) =>
        JsonSerializer.Deserialize<T>(text, MapSettings(settings));

    /// <inheritdoc cref="DeserializeObject{T}"/>
    public static object? DeserializeObject(string text, Type type, Settings settings = Settings.None) =>
        JsonSerializer.Deserialize(text, type, MapSettings(settings));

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

    private static JsonSerializerOptions MapSettings(Settings settings, Formatting formatting = Formatting.None) =>
        s_Options.GetOrAdd((settings is Settings.ObjectToJson or Settings.JsonToObject, formatting == Formatting.Indented), MakeOptions);

    private static JsonSerializerOptions MakeOptions((bool MapsNames, bool IsIndented) choice) => new()
    {
        PropertyNamingPolicy = choice.MapsNames ? new UnderscoreLowerCasePropertyNameContractResolver() : null,
        WriteIndented = choice.IsIndented,
        PropertyNameCaseInsensitive = true,
        IncludeFields = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NewLine = "\n",

        // A stored character goes three levels deeper with each part that hangs on another.
        MaxDepth = 256,
    };
}
