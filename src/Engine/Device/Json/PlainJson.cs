using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>Writes and reads plain records: public fields, by their exact names, in the order of their declaration.</summary>
/// <remarks>A field holds a text, a number, a flag, an enum (as its number), another record, or an array or list of these.</remarks>
public static class PlainJson
{
    /// <summary>Writes a record. An absent text is written as "", an absent list as [] and an absent record as null.</summary>
    public static string Write(object record, bool indented = false)
    {
        var buffer = new ArrayBufferWriter<byte>();
        var options = new JsonWriterOptions { Indented = indented, NewLine = "\n", Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
        using (var writer = new Utf8JsonWriter(buffer, options)) JsonShape.Of(record.GetType()).Write(writer, record);
        return Encoding.UTF8.GetString(buffer.WrittenSpan);
    }

    /// <summary>Reads a record. Unknown members are passed over; missing ones, and those of the wrong kind, keep their defaults.</summary>
    /// <exception cref="FormatException">The text is not JSON.</exception>
    public static T Read<T>(string text) where T : new()
    {
        try
        {
            using var document = JsonDocument.Parse(text.AsMemory().TrimStart('\uFEFF'));
            return JsonShape.Of(typeof(T)).Read(document.RootElement) is T record ? record : new();
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or ArgumentException)
        {
            // The last two stand for half a surrogate pair, escaped or raw.
            throw new FormatException($"The text is not JSON: {exception.Message}", exception);
        }
    }

    /// <summary>Reads a record if the text is JSON; if not, the record has all its defaults.</summary>
    public static bool TryRead<T>(string? text, out T record) where T : new()
    {
        try
        {
            record = Read<T>(text ?? "");
            return true;
        }
        catch (FormatException)
        {
            record = new();
            return false;
        }
    }
}
