using System.Buffers;
using System.IO;
using System.Text.Json;

namespace Engine;

/// <summary>The preferences as one JSON object, read once and written whole.</summary>
internal sealed class PreferenceFile
{
    private readonly Dictionary<string, object> m_Values = [];
    private readonly string? m_Path;
    private bool m_HasChanged;
    private bool m_IsUnread;

    /// <param name="path">The file, or null to keep the values in memory alone.</param>
    public PreferenceFile(string? path)
    {
        m_Path = path;
        if (File.Exists(path)) Load(path);
    }

    /// <summary>A number, a text, or null for nothing.</summary>
    public object? this[string key]
    {
        get => m_Values.GetValueOrDefault(key);
        set
        {
            m_HasChanged |= !Equals(this[key], value);
            if (value is null) m_Values.Remove(key);
            else m_Values[key] = value;
        }
    }

    public bool Save()
    {
        if (m_Path is null || !m_HasChanged) return true;
        try
        {
            // Characters live in here, and the file may only have been locked for a moment.
            if (m_IsUnread && File.Exists(m_Path)) File.Move(m_Path, $"{m_Path}.unread", overwrite: true);
            m_IsUnread = false;
            SafeFile.WriteBytes(m_Path, ToJson());
            m_HasChanged = false;
        }
        catch (Exception exception) when (exception.IsFileError())
        {
            Log.Warning($"Could not save the preferences: {exception.Message}");
        }

        return !m_HasChanged;
    }

    private ReadOnlySpan<byte> ToJson()
    {
        var buffer = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(buffer, new() { Indented = true }))
        {
            writer.WriteStartObject();
            foreach (var (key, value) in m_Values)
            {
                if (value is int number) writer.WriteNumber(key, number);
                else writer.WriteString(key, (string)value);
            }

            writer.WriteEndObject();
        }

        return buffer.WrittenSpan;
    }

    private void Load(string path)
    {
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllText(path));
            foreach (var member in document.RootElement.EnumerateObject())
            {
                var value = member.Value;
                if (value.ValueKind == JsonValueKind.String) m_Values[member.Name] = value.ToString();
                else if (value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out var number)) m_Values[member.Name] = number;
            }
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException || exception.IsFileError())
        {
            m_IsUnread = true;

            // The parser's own message would quote the file, and that holds sign-in tokens.
            Log.Warning($"Could not read the preferences in {path} ({exception.GetType().Name}); going on with the defaults.");
        }
    }
}
