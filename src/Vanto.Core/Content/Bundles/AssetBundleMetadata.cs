namespace VantoCore.AssetBundles;

/// <summary>What the bundle map knows about one bundle.</summary>
public sealed class AssetBundleMetadata(
    string name, ContentHash hash, uint crc, string path, long size,
        IEnumerable<AssetBundleAdaptorType>? adaptorTypes, bool installTimeDelivery)
{
    /// <summary>Reads the record of the map's file.</summary>
    public AssetBundleMetadata(Json json) : this(
        json.name, ContentHash.Parse(json.hash), json.crc, json.path, json.size,
        AssetBundleAdaptorTypeExtensions.FromNames(json.adaptorTypes), json.installTimeDelivery)
    {
    }

    /// <summary>The bundle's name.</summary>
    public string Name => name;

    /// <summary>The bundle's version; with the name, the key of the bundle cache.</summary>
    public ContentHash Hash => hash;

    /// <summary>The CRC that a download must have.</summary>
    public uint Crc => crc;

    /// <summary>The bundle's folder on a remote host.</summary>
    public string Path => path;

    /// <summary>The size in bytes.</summary>
    public long Size => size;

    /// <summary>The ways in which the bundle can be delivered, lowest first.</summary>
    public IReadOnlySet<AssetBundleAdaptorType> AdaptorTypes { get; } = new SortedSet<AssetBundleAdaptorType>(adaptorTypes ?? []);

    /// <summary>Whether the bundle is installed with the game.</summary>
    public bool InstallTimeDelivery => installTimeDelivery;

    /// <summary>The record for the map's file.</summary>
    public Json ToJson() => new()
    {
        name = Name,
        hash = Hash.ToString(),
        crc = Crc,
        path = Path,
        size = Size,
        adaptorTypes = AdaptorTypes.ToNames(),
        installTimeDelivery = InstallTimeDelivery,
    };

    /// <summary>That record as text.</summary>
    public string ToJsonString(bool prettyPrint = false) => PlainJson.Write(ToJson(), prettyPrint);

    /// <summary>One bundle as the map's file holds it.</summary>
    public sealed class Json
    {
        public string name = "";

        /// <summary>Its version, as 32 hexadecimal digits.</summary>
        public string hash = "";
        public uint crc;
        public string path = "";
        public long size;

        /// <summary>The names of the ways in which it can be delivered.</summary>
        public string[] adaptorTypes = [];
        public bool installTimeDelivery;
    }
}
