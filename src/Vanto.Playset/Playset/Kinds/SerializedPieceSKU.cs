namespace VantoPlayset.Pieces;

/// <summary>Names one kind, as a provider or as an entry of a <see cref="PieceSKUList"/>.</summary>
public sealed class SerializedPieceSKU : Component, ISKUProvider
{
    [Authored] internal string? m_SKU;

    /// <summary>The kind's key.</summary>
    public string? SKU { get => m_SKU; set => m_SKU = value; }

    public string? Value => m_SKU;
}
