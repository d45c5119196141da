using System.Buffers;
using System.IO;
using System.Text.Json;

namespace Engine;

/// <summary>The preferences as one JSON object. Saving lays this run's changes over what the file holds by then.</summary>
internal sealed class PreferenceFile
{
    private readonly HashSet<string> m_ChangedKeys = [];
    private readonly string? m_Path;
    private Dictionary<string, object> m_Values = [];

    /// <param name="path">The file, or null to keep the values in memory alone.</param>
    public PreferenceFile(string? path)
    {
        m_Path = path;
        if (path is null) return;
        try
        {
            if (Read(path) is { } values) m_Values = values;
            else Log.Warning($"The preferences in {path} are damaged; going on with the defaults.");
        }
        catch (Exception exception) when (exception.IsFileError())
        {
            Log.Warning($"Could not read the preferences; going on with the defaults. {exception.Message}");
        }
    }

    /// <summary>A number, a text, or null for nothing.</summary>
    public object? this[string key]
    {
        get => m_Values.GetValueOrDefault(key);
        set
        {
            // The file may hold a key that this run has not seen, so a deletion always counts.
            if (value is null || !Equals(this[key], value)) m_ChangedKeys.Add(key);
            Store(m_Values, key, value);
        }
    }

    public bool Save()
    {
        if (m_Path is null || m_ChangedKeys.Count == 0) return true;
        try
        {
            // Another window may have written meanwhile. A file that cannot be read now may be whole, and is left alone.
            var merged = Read(m_Path);
            if (merged is null) SafeFile.SetAside(m_Path);
            merged = WithChanges(merged ?? m_Values);

            SafeFile.WriteBytes(m_Path, ToJson(merged));
            m_Values = merged;
            m_ChangedKeys.Clear();
            return true;
        }
        catch (Exception exception) when (exception.IsFileError())
        {
            Log.Warning($"Could not save the preferences: {exception.Message}");
            return false;
        }
    }

    /// <summary>Takes what the file holds by now, under the changes that are not saved yet. A damaged one changes nothing.</summary>
    public void Refresh()
    {
        try
        {
            if (m_Path is not null && Read(m_Path) is { } values) m_Values = WithChanges(values);
        }
        catch (Exception exception) when (exception.IsFileError())
        {
            Log.Warning($"Could not read the preferences again: {exception.Message}");
        }
    }

    private static void Store(Dictionary<string, object> values, string key, object? value)
    {
        if (value is null) values.Remove(key);
        else values[key] = value;
    }

    private static ReadOnlySpan<byte> ToJson(Dictionary<string, object> values)
    {
        var buffer = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(buffer, new() { Indented = true }))
        {
            writer.WriteStartObject();
            foreach (var (key, value) in values)
            {
                if (value is int number) writer.WriteNumber(key, number);
                else writer.WriteString(key, (string)value);
            }

            writer.WriteEndObject();
        }

        return buffer.WrittenSpan;
    }

    private Dictionary<string, object> WithChanges(Dictionary<string, object> values)
    {
        foreach (var key in m_ChangedKeys) Store(values, key, this[key]);
        return values;
    }

    /// <summary>What the file holds: nothing if it is not there, and null if it is no JSON object. A failed read throws.</summary>
    private static Dictionary<string, object>? Read(string path)
    {
        Dictionary<string, object> values = [];
        if (!File.Exists(path)) return values;
        try
        {
            using var reader = new StreamReader(SafeFile.OpenRead(path));
            using var document = JsonDocument.Parse(reader.ReadToEnd());
            foreach (var member in document.RootElement.EnumerateObject())
            {
                var value = member.Value;
                if (value.ValueKind == JsonValueKind.String) values[member.Name] = value.ToString();
                else if (value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out var number)) values[member.Name] = number;
            }

            return values;
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            // The parser's message is dropped on purpose: it would quote the file.
            return null;
        }
    }
}
