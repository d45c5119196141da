namespace VantoMoments;

/// <summary>Which moments are saved, and how much room they may take.</summary>
/// <param name="json">The record to start from.</param>
public sealed class MomentsCacheConfiguration(MomentsCacheConfiguration.Json json)
{
    /// <summary>Where the title's own settings are packaged, as text.</summary>
    public const string ResourcePath = "MomentsCacheConfiguration";

    /// <summary>A new configuration that saves everything, under the built-in cap.</summary>
    public static MomentsCacheConfiguration Default => new(new() { enabled = true });

    /// <summary>Whether this configuration counts.</summary>
    public bool IsEnabled { get; set; } = json.enabled;

    /// <summary>Whether no moment is saved.</summary>
    public bool AreAllMomentsDisabled { get; set; } = json.disableAllMoments;

    /// <summary>The cap on an account's moments in bytes; 0 or less stands for 100 MiB.</summary>
    public long DefaultCacheSize { get; set; } = json.defaultCacheSize;

    /// <summary>What is dropped of which moments.</summary>
    public List<MomentSaveModifier> SaveModifiers { get; } = [.. (json.saveModifiers ?? []).Select(MomentSaveModifier.Create)];

    /// <summary>Makes a configuration from its record.</summary>
    public static MomentsCacheConfiguration Create(Json json) => new(json);

    /// <summary>Lays an enabled configuration over this one. A modifier replaces only those with the very same filter object.</summary>
    public void Apply(MomentsCacheConfiguration additional)
    {
        if (!additional.IsEnabled) return;
        (AreAllMomentsDisabled, DefaultCacheSize) = (additional.AreAllMomentsDisabled, additional.DefaultCacheSize);
        foreach (var added in additional.SaveModifiers)
        {
            var twins = SaveModifiers.FindAll(own => own.Filter == added.Filter);
            foreach (var twin in twins) twin.Apply(added);
            if (twins.Count == 0) SaveModifiers.Add(added);
        }
    }

    /// <summary>The same for a record.</summary>
    public void Apply(Json json) => Apply(Create(json));

    /// <summary>The configuration's record.</summary>
    public Json ToJson() => new()
    {
        enabled = IsEnabled,
        disableAllMoments = AreAllMomentsDisabled,
        defaultCacheSize = DefaultCacheSize,
        saveModifiers = [.. SaveModifiers.Select(modifier => modifier.ToJson())],
    };

    /// <summary>That record as text.</summary>
    public string ToString(bool pretty) => PlainJson.Write(ToJson(), pretty);

    /// <summary>A configuration as it is stored.</summary>
    public struct Json
    {
        public bool enabled;
        public bool disableAllMoments;
        public long defaultCacheSize;
        public MomentSaveModifier.Json[]? saveModifiers;
    }
}
