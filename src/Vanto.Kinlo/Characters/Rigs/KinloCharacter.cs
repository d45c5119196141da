namespace VantoKinlo.Rigs;

/// <summary>The root of an assembled rig.</summary>
public sealed class KinloCharacter : Component
{
    /// <summary>The properties of the record that it was last built to.</summary>
    public Dictionary<string, string?>? Properties { get; set; }

    /// <summary>Logs the rig as a record, with its empty slots.</summary>
    public void SerializeDefault() => Serialize(KinloCharacterSerializer.Options.Default);

    /// <summary>Logs the rig as a record, without its empty slots.</summary>
    public void SerializeExcludeEmpty() => Serialize(new(IncludeEmptySlots: false));

    /// <summary>Logs the rig as a record.</summary>
    public void Serialize(KinloCharacterSerializer.Options options) =>
        Log.Info(KinloCharacterSerializer.Serialize(this, options).ToJson(isPrettyFormat: true), this);
}
