namespace Engine;

/// <summary>What one shader property is set to. Numbers lie in the vector's x.</summary>
internal sealed class PropertyValue
{
    [Authored] public Vector4 Vector;
    [Authored] public Texture? Texture;
    [Authored] public List<Vector4>? Vectors;

    // Ids differ from run to run, so content files hold the name.
    [Authored] private string? m_Name;
    private int m_Id;

    public int Id => m_Id != 0 ? m_Id : m_Id = ShaderProperty.Id(m_Name ?? "");

    /// <summary>Makes this the empty value of a property, keeping its storage.</summary>
    public void Reset(int id)
    {
        if (id != m_Id || id == 0) (m_Id, m_Name) = (id, ShaderProperty.NameOf(id));
        (Vector, Texture) = (default, null);
        Vectors?.Clear();
    }
}
