using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Values for shader properties, by their <see cref="ShaderProperty"/> ids. What is not set reads as 0 or none.</summary>
public sealed class PropertyBlock
{
    // Values beyond the count are spares, so that clearing and filling a block allocates nothing.
    [Authored] private List<PropertyValue> m_Values = [];
    [Authored] private int m_Count;

    /// <summary>Whether nothing is set.</summary>
    public bool IsEmpty => m_Count == 0;

    /// <summary>Whether a property is set.</summary>
    public bool Has(int id) => Find(id) is not null;

    /// <summary>Reads a number.</summary>
    public float GetFloat(int id) => GetVector(id).X;

    /// <summary>Reads a whole number.</summary>
    public int GetInt(int id) => (int)GetFloat(id);

    /// <summary>Reads a vector.</summary>
    public Vector4 GetVector(int id) => Find(id)?.Vector ?? default;

    /// <summary>Reads a colour.</summary>
    public Rgba GetColor(int id) => Rgba.FromVector(GetVector(id));

    /// <summary>Reads a texture.</summary>
    public Texture? GetTexture(int id) => Find(id)?.Texture;

    /// <summary>Reads an array of vectors, which holds until the block changes.</summary>
    public ReadOnlySpan<Vector4> GetVectors(int id) => CollectionsMarshal.AsSpan(Find(id)?.Vectors);

    /// <summary>Sets a number.</summary>
    public void SetFloat(int id, float value) => SetVector(id, new(value, 0f, 0f, 0f));

    /// <summary>Sets a whole number.</summary>
    public void SetInt(int id, int value) => SetFloat(id, value);

    /// <summary>Sets a vector.</summary>
    public void SetVector(int id, Vector4 value) => FindOrAdd(id).Vector = value;

    /// <summary>Sets a colour.</summary>
    public void SetColor(int id, Rgba value) => SetVector(id, value.ToVector());

    /// <summary>Sets a texture.</summary>
    public void SetTexture(int id, Texture? value) => FindOrAdd(id).Texture = value;

    /// <summary>Sets an array of vectors to a copy of the given ones.</summary>
    public void SetVectors(int id, ReadOnlySpan<Vector4> values)
    {
        var vectors = FindOrAdd(id).Vectors ??= [];
        CollectionsMarshal.SetCount(vectors, values.Length);
        values.CopyTo(CollectionsMarshal.AsSpan(vectors));
    }

    /// <summary>Unsets everything.</summary>
    public void Clear()
    {
        for (var i = 0; i < m_Count; i++) m_Values[i].Texture = null;
        m_Count = 0;
    }

    /// <summary>Replaces everything by copies of another block's values; by nothing for no block.</summary>
    public void CopyFrom(PropertyBlock? source)
    {
        if (source == this) return;
        Clear();
        for (var i = 0; i < source?.m_Count; i++)
        {
            var from = source.m_Values[i];
            var to = Add(from.Id);
            (to.Vector, to.Texture) = (from.Vector, from.Texture);
            if (from.Vectors is { Count: > 0 }) SetVectors(from.Id, CollectionsMarshal.AsSpan(from.Vectors));
        }
    }

    internal PropertyValue? Find(int id)
    {
        for (var i = 0; i < m_Count; i++)
        {
            if (m_Values[i].Id == id) return m_Values[i];
        }

        return null;
    }

    private PropertyValue FindOrAdd(int id) => Find(id) ?? Add(id);

    private PropertyValue Add(int id)
    {
        if (m_Count == m_Values.Count) m_Values.Add(new());
        var value = m_Values[m_Count++];
        value.Reset(id);
        return value;
    }
}
