namespace VantoCore;

/// <summary>A packaged table whose values are found by guid and by asset path alike, through one index.</summary>
/// <typeparam name="TValue">One row of the table.</typeparam>
public abstract class GuidMap<TValue> : Asset, IAuthoredHooks where TValue : struct
{
    [Authored] internal TValue[] m_Values = [];

    private Dictionary<string, int>? m_Indexes;

    private protected GuidMap() { }

    /// <summary>All values, in the order in which they were built.</summary>
    public TValue[] Values => m_Values;

    /// <summary>The value of a guid; for an unknown one, a value whose fields are all null.</summary>
    public TValue ValueForGuid(string? guid)
    {
        if (m_Indexes is null) return default;
        ArgumentNullException.ThrowIfNull(guid);
        return m_Indexes.TryGetValue(guid, out var index) ? m_Values[index] : default;
    }

    /// <summary>The value of an asset path; for an unknown one, a value whose fields are all null.</summary>
    public TValue ValueForAssetPath(string? assetPath) => ValueForGuid(assetPath);

    /// <summary>Whether the map knows a guid.</summary>
    public bool HasValueForGuid(string? guid) => !string.IsNullOrEmpty(KeysOf(ValueForGuid(guid)).Guid);

    /// <summary>Whether the map knows an asset path.</summary>
    public bool HasValueForAssetPath(string? assetPath) => HasValueForGuid(assetPath);

    /// <summary>Builds the index.</summary>
    public void AfterLoad()
    {
        m_Indexes = new(2 * m_Values.Length);
        for (var i = 0; i < m_Values.Length; i++)
        {
            var (assetPath, guid) = KeysOf(m_Values[i]);
            m_Indexes.Add(assetPath ?? throw new ArgumentNullException(nameof(assetPath)), i);
            m_Indexes.Add(guid ?? throw new ArgumentNullException(nameof(guid)), i);
        }
    }

    private protected abstract (string? AssetPath, string? Guid) KeysOf(TValue value);
}
