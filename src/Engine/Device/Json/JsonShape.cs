using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Text.Json;

namespace Engine;

/// <summary>How the values of one type stand in plain JSON.</summary>
/// <remarks>By plain reflection: most records are read once, while the game starts, where compiled accessors would not pay.</remarks>
internal sealed class JsonShape
{
    private static readonly ConcurrentDictionary<Type, JsonShape> s_Shapes = new();

    private readonly Type m_Type;
    private readonly TypeCode m_Code;
    private readonly Type? m_Entry;
    private readonly FieldInfo[] m_Fields = [];

    private JsonShape(Type type)
    {
        (m_Type, m_Code) = (type, Type.GetTypeCode(type));
        if (type.IsSZArray) m_Entry = type.GetElementType();
        else if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)) m_Entry = type.GenericTypeArguments[0];
        else if (m_Code == TypeCode.Object && !type.IsAssignableTo(typeof(IEnumerable))) m_Fields = [.. FieldsOf(type)];
        else if (!IsNumber && m_Code is not (TypeCode.String or TypeCode.Boolean))
            throw new NotSupportedException($"{type} cannot be a part of a plain record.");
    }

    private bool IsNumber => m_Code is >= TypeCode.SByte and <= TypeCode.Double;

    public static JsonShape Of(Type type) => s_Shapes.GetOrAdd(type, static type => new(type));

    public void Write(Utf8JsonWriter writer, object? value)
    {
        if (m_Code == TypeCode.String) writer.WriteStringValue((string?)value ?? "");
        else if (m_Entry is not null) WriteList(writer, (IList?)value ?? Array.Empty<object>(), Of(m_Entry));
        else if (value is bool flag) writer.WriteBooleanValue(flag);
        else if (value is float single && float.IsFinite(single)) writer.WriteNumberValue(single);
        else if (value is double number && double.IsFinite(number)) writer.WriteNumberValue(number);
        else if (value is null or float or double) writer.WriteNullValue();
        else if (IsNumber) writer.WriteNumberValue(Convert.ToDecimal(value, CultureInfo.InvariantCulture));
        else WriteRecord(writer, value);
    }

    /// <summary>The value that stands in the JSON, or null if that is of another kind.</summary>
    public object? Read(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.String when m_Code == TypeCode.String => json.GetString(),
        JsonValueKind.True or JsonValueKind.False when m_Code == TypeCode.Boolean => json.GetBoolean(),
        JsonValueKind.Number when IsNumber => ReadNumber(json),
        JsonValueKind.Array when m_Entry is not null => ReadList(json, m_Entry),
        JsonValueKind.Object when m_Code == TypeCode.Object && m_Entry is null => ReadRecord(json),
        _ => null,
    };

    private static IEnumerable<FieldInfo> FieldsOf(Type? type) => type is null
        ? []
        : FieldsOf(type.BaseType).Concat(
            type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly).OrderBy(field => field.MetadataToken));

    private static void WriteList(Utf8JsonWriter writer, IList entries, JsonShape shape)
    {
        writer.WriteStartArray();
        foreach (var entry in entries) shape.Write(writer, entry);
        writer.WriteEndArray();
    }

    private void WriteRecord(Utf8JsonWriter writer, object record)
    {
        writer.WriteStartObject();
        foreach (var field in m_Fields)
        {
            writer.WritePropertyName(field.Name);
            Of(field.FieldType).Write(writer, field.GetValue(record));
        }

        writer.WriteEndObject();
    }

    private object? ReadNumber(JsonElement json)
    {
        if (m_Code == TypeCode.Single) return json.TryGetSingle(out var single) && float.IsFinite(single) ? single : null;
        if (m_Code == TypeCode.Double) return json.TryGetDouble(out var real) && double.IsFinite(real) ? real : null;
        if (!json.TryGetDecimal(out var number)) return null;
        try
        {
            var whole = Convert.ChangeType(decimal.Truncate(number), m_Code, CultureInfo.InvariantCulture);
            return m_Type.IsEnum ? Enum.ToObject(m_Type, whole) : whole;
        }
        catch (OverflowException)
        {
            return null;
        }
    }

    private object? ReadList(JsonElement json, Type entryType)
    {
        var (entries, shape, index) = (Array.CreateInstance(entryType, json.GetArrayLength()), Of(entryType), 0);
        foreach (var entry in json.EnumerateArray()) entries.SetValue(shape.Read(entry) ?? shape.Blank(), index++);
        return m_Type.IsArray ? entries : Activator.CreateInstance(m_Type, [entries]);
    }

    private object? ReadRecord(JsonElement json)
    {
        var record = Blank();
        foreach (var field in m_Fields)
        {
            if (json.TryGetProperty(field.Name, out var member) && Of(field.FieldType).Read(member) is { } value)
                field.SetValue(record, value);
        }

        return record;
    }

    /// <summary>What stands in for a wrong entry, so that no list has holes.</summary>
    private object? Blank() =>
        m_Code == TypeCode.String ? ""
        : m_Type.IsArray ? Array.CreateInstanceFromArrayType(m_Type, 0)
        : Activator.CreateInstance(m_Type, nonPublic: true);
}
