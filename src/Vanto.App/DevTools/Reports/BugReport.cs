namespace VantoDebug;

/// <summary>One JSON object of named sections.</summary>
public sealed class BugReport
{
    /// <summary>The JSON text of each section, in the order in which the names first came.</summary>
    public OrderedDictionary<string, string> Sections { get; } = [];

    /// <summary>Sets a section to the JSON of a plain record.</summary>
    public void Add(string name, object record) => Sections[name] = PlainJson.Write(record);

    /// <summary>The report as the support service reads it.</summary>
    public string ToJsonString() => $"{{\n{string.Join(',', Sections.Select(section => $"\"{section.Key}\" : {section.Value}\n"))}}}\n";
}
