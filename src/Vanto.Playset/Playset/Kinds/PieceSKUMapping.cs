using VantoPlayset.Utils.PropertyAttributes;

namespace VantoPlayset.Pieces;

/// <summary>One rule of a <see cref="PieceSKUMap"/>: a kind or a list of kinds, and the kind or list that they turn into.</summary>
public sealed class PieceSKUMapping : Component
{
    [Authored] internal bool m_HasMultipleInput;
    [Authored, Subclass(typeof(PieceSKU))] internal string? m_InputSKU;
    [Authored] internal PieceSKUList? m_InputList;
    [Authored] internal bool m_HasMultipleOutput;
    [Authored, Subclass(typeof(PieceSKU))] internal string? m_OutputSKU;
    [Authored] internal PieceSKUList? m_OutputList;

    /// <summary>The kinds that go in, where there are several.</summary>
    public PieceSKUList? InputList { get => m_InputList.OrNull(); set => m_InputList = value; }

    /// <summary>Whether what comes out is drawn from <see cref="OutputList"/>.</summary>
    public bool HasMultipleOutput { get => m_HasMultipleOutput; set => m_HasMultipleOutput = value; }

    /// <summary>The kind that comes out, where there is only one.</summary>
    public string? OutputSKU { get => m_OutputSKU; set => m_OutputSKU = value; }

    /// <summary>The kinds that come out, where there are several.</summary>
    public PieceSKUList? OutputList { get => m_OutputList.OrNull(); set => m_OutputList = value; }

    /// <summary>The kinds of a list; none without one.</summary>
    public static string[] GetArray(PieceSKUList? list) => list.OrNull()?.GetAll() ?? [];

    /// <summary>One kind as an array; none without one.</summary>
    public static string[] GetArray(string? sku) => string.IsNullOrEmpty(sku) ? [] : [sku];

    /// <summary>The kinds that go in.</summary>
    public string[] GetInput() => m_HasMultipleInput ? GetArray(m_InputList) : GetArray(m_InputSKU);
}
