using System.Text.Json;
using System.Threading.Tasks;
using VantoUtils;

namespace VantoKinlo;

/// <summary>The stored form of a character: a tree of parts and slots, with properties on the parts and on the whole.</summary>
public sealed class KinloCharacterDefinition
{
    private const int CurrentVersion = 1;

    /// <summary>Makes a record without parts or properties.</summary>
    public KinloCharacterDefinition()
    {
        Version = CurrentVersion;
        Parts = [];
        Properties = [];
    }

    /// <summary>Makes a copy that shares nothing with its source; without a source, every member is absent.</summary>
    public KinloCharacterDefinition(KinloCharacterDefinition? source)
    {
        Version = source?.Version ?? 0;
        Parts = source?.Parts?.ConvertAll(part => new KinloPartDefinition(part));
        Properties = Copy(source?.Properties);
    }

    /// <summary>The version of the format that the record was read from.</summary>
    public int Version { get; set; }

    /// <summary>The root parts: the body, or the mount that holds it.</summary>
    public List<KinloPartDefinition>? Parts { get; set; }

    /// <summary>What is chosen for the whole character, such as swatches and voice, by property id.</summary>
    public Dictionary<string, string?>? Properties { get; set; }

    /// <summary>Reads a record. An unexpected version is logged, and read all the same.</summary>
    /// <exception cref="JsonException">The text is no record.</exception>
    public static KinloCharacterDefinition FromJson(string jsonText)
    {
        var json = JsonConvert.DeserializeObject<Json>(jsonText) ?? throw new JsonException("The text holds no character.");
        if (json.version != CurrentVersion)
            Log.Error($"Invalid version in {nameof(KinloCharacterDefinition)}: {json.version}.  Expected: {CurrentVersion}");
        return new() { Version = json.version, Parts = Read(json.parts, Read), Properties = Read(json.properties) };
    }

    /// <summary>Reads a sample on another thread: the first reading of a process takes as long as three frames.</summary>
    public static Task WarmUp()
    {
        var sample = new KinloCharacterDefinition
        {
            Parts = [new() { Slots = [new() { Part = new() }], Properties = new() { ["name"] = "value" } }],
        };
        return Task.Run(() => Guarded.Run(() => FromJson(sample.ToJson(isPrettyFormat: false))));
    }

    /// <summary>The record as text, on one line or indented.</summary>
    public string ToJson(bool isPrettyFormat) =>
        Text(new Json { version = CurrentVersion, parts = [.. (Parts ?? []).Select(Write)], properties = Write(Properties) },
            isPrettyFormat);

    private static Dictionary<string, string?>? Copy(Dictionary<string, string?>? properties) =>
        properties is null ? null : new(properties);

    private static string Text(object json, bool isPretty) =>
        JsonConvert.SerializeObject(json, isPretty ? JsonConvert.Formatting.Indented : JsonConvert.Formatting.None);

    private static JsonPart Write(KinloPartDefinition part) => new()
    {
        partId = part.Identifier,
        note = part.Note,
        properties = Write(part.Properties),
        slots = [.. (part.Slots ?? []).Select(Write)],
    };

    private static JsonSlot Write(KinloSlotDefinition slot) =>
        new() { slotId = slot.Identifier, note = slot.Note, part = slot.Part is null ? null : Write(slot.Part) };

    private static JsonProperty[] Write(Dictionary<string, string?>? properties) =>
        [.. (properties ?? []).Select(entry => new JsonProperty { name = entry.Key, value = entry.Value })];

    private static List<T> Read<TJson, T>(TJson?[]? entries, Func<TJson, T> read) where TJson : class =>
        [.. (entries ?? []).OfType<TJson>().Select(read)];

    private static KinloPartDefinition Read(JsonPart part) =>
        new() { Identifier = part.partId, Note = part.note, Properties = Read(part.properties), Slots = Read(part.slots, Read) };

    private static KinloSlotDefinition Read(JsonSlot slot) =>
        new() { Identifier = slot.slotId, Note = slot.note, Part = slot.part is null ? null : Read(slot.part) };

    private static Dictionary<string, string?> Read(JsonProperty?[]? entries)
    {
        var properties = new Dictionary<string, string?>();
        foreach (var entry in entries ?? [])
        {
            if (entry is { name.Length: > 0 }) properties[entry.name] = entry.value;
        }
        return properties;
    }

    /// <summary>One part of a character, with what its slots hold.</summary>
    public sealed class KinloPartDefinition
    {
        /// <summary>Makes a part whose members are all absent.</summary>
        public KinloPartDefinition() { }

        /// <summary>Makes a copy that shares nothing with its source; without a source, every member is absent.</summary>
        public KinloPartDefinition(KinloPartDefinition? source)
        {
            Identifier = source?.Identifier;
            Note = source?.Note;
            Slots = source?.Slots?.ConvertAll(slot => new KinloSlotDefinition(slot));
            Properties = Copy(source?.Properties);
        }

        /// <summary>The id by which the catalog finds the part's template.</summary>
        public string? Identifier { get; set; }

        /// <summary>Free text for people who read the record.</summary>
        public string? Note { get; set; }

        /// <summary>The slots that the record says something about.</summary>
        public List<KinloSlotDefinition>? Slots { get; set; }

        /// <summary>What is chosen for this part, by property id.</summary>
        public Dictionary<string, string?>? Properties { get; set; }

        /// <summary>The part as text, on one line or indented.</summary>
        public string ToJson(bool isPrettyFormat) => Text(Write(this), isPrettyFormat);
    }

    /// <summary>A place on a part, and the part in it.</summary>
    public sealed class KinloSlotDefinition
    {
        /// <summary>Makes a slot whose members are all absent.</summary>
        public KinloSlotDefinition() { }

        /// <summary>Makes a copy that shares nothing with its source. The copy of an empty slot holds a part without an id.</summary>
        public KinloSlotDefinition(KinloSlotDefinition? source)
        {
            if (source is null) return;
            Identifier = source.Identifier;
            Note = source.Note;
            Part = new(source.Part);
        }

        /// <summary>The slot's id.</summary>
        public string? Identifier { get; set; }

        /// <summary>Free text for people who read the record.</summary>
        public string? Note { get; set; }

        /// <summary>What the slot holds.</summary>
        public KinloPartDefinition? Part { get; set; }

        /// <summary>The slot as text, on one line or indented.</summary>
        public string ToJson(bool isPrettyFormat) => Text(Write(this), isPrettyFormat);
    }

    // The names and the order of the fields below are those of the stored text.
    internal sealed class Json
    {
        public int version;
        public JsonPart?[]? parts;
        public JsonProperty?[]? properties;
    }

    internal sealed class JsonPart
    {
        public string? partId;
        public string? note;
        public JsonProperty?[]? properties;
        public JsonSlot?[]? slots;
    }

    internal sealed class JsonSlot
    {
        public string? slotId;
        public string? note;
        public JsonPart? part;
    }

    internal sealed class JsonProperty
    {
        public string? name;
        public string? value;
    }
}
