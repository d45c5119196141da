using System.Globalization;
using static System.Globalization.CultureInfo;

namespace VantoUtils;

/// <summary>Dates as texts and as epoch times. A clock value is taken as it stands, whatever its kind.</summary>
public static class DateTimeUtil
{
    private const string Sortable = "u";
    private const string Iso8601 = "yyyy-MM-dd'T'HH:mm:ss.fff'Z'";

    /// <summary>Writes a date like "2024-03-05 07:08:09Z".</summary>
    public static string ToString(DateTime value) => value.ToString(Sortable, InvariantCulture);

    /// <summary>Reads what <see cref="ToString(DateTime)"/> writes, or else any date of the invariant culture.</summary>
    public static bool TryParse(string? text, out DateTime value) =>
        DateTime.TryParseExact(text, Sortable, InvariantCulture, DateTimeStyles.None, out value)
        || DateTime.TryParse(text, InvariantCulture, DateTimeStyles.None, out value);

    /// <summary>Reads a date as <see cref="TryParse"/> does; the earliest date of all if it is none.</summary>
    public static DateTime ToDateTime(string? text) => TryParse(text, out var value) ? value : DateTime.MinValue;

    /// <summary>Writes a date like "2024-03-05T07:08:09.045Z".</summary>
    public static string ToIso8601String(DateTime value) => value.ToString(Iso8601, InvariantCulture);

    /// <summary>Reads exactly what <see cref="ToIso8601String"/> writes.</summary>
    public static bool TryParseIso8601StringToDateTime(string? text, out DateTime value) =>
        DateTime.TryParseExact(text, Iso8601, InvariantCulture, DateTimeStyles.None, out value);

    /// <summary>Reads exactly what <see cref="ToIso8601String"/> writes.</summary>
    /// <exception cref="FormatException">The text is anything else.</exception>
    public static DateTime Iso8601StringToDateTime(string text) => DateTime.ParseExact(text, Iso8601, InvariantCulture);

    /// <summary>The universal time some milliseconds after the start of 1970, to the nearest whole one.</summary>
    public static DateTime ToUtcDateTime(double milliseconds) =>
        DateTime.UnixEpoch.AddMilliseconds(Math.Round(milliseconds, MidpointRounding.AwayFromZero));

    /// <summary>The milliseconds from the start of 1970 to a clock value.</summary>
    public static double ToUtcMillisecondsSinceEpoch(DateTime value) => (value - DateTime.UnixEpoch).TotalMilliseconds;

    /// <summary>The milliseconds from the start of 1970 until now.</summary>
    public static double UtcNowMillisecondsSinceEpoch() => ToUtcMillisecondsSinceEpoch(FrameClock.UtcNow);

    /// <summary>Writes a date for readers of one of the standard languages, or else of American English.</summary>
    public static string ToLocalizedString(DateTime value, string? activeLanguage, string format, bool capitalizeFirstLetter)
    {
        string text;
        try
        {
            text = value.ToString(format, GetCultureInfo(CultureOf(activeLanguage)));
        }
        catch (Exception exception) when (exception is FormatException or ArgumentException)
        {
            Log.Error(exception.Message);
            text = value.ToString(format, CurrentCulture);
        }

        return capitalizeFirstLetter && text.Length > 0 ? char.ToUpper(text[0], CurrentCulture) + text[1..] : text;
    }

    private static string CultureOf(string? language) => language switch
    {
        "zh-Hant" => "zh-HK",
        "zh-Hans" => "zh-CN",
        "es" => "es-ES",
        "ru" => "ru-RU",
        "fr" => "fr-FR",
        "de" => "de-DE",
        "pt-BR" => "pt-BR",
        "ja" => "ja-JP",
        _ => "en-US",
    };
}
