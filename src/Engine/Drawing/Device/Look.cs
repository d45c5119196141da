namespace Engine;

/// <summary>All that decides how one draw looks. A property comes from the block, else the material, else the shader.</summary>
internal readonly record struct Look(Material? Material, PropertyBlock? Properties, Texture? Texture, Rgba Tint)
{
    public Shader Shader => Material?.Shader ?? (Texture is null ? Shader.VertexColor : Shader.Textured);

    public PropertyValue? Find(int id) => Properties?.Find(id) ?? Material?.Properties.Find(id);

    public int Bits(int id) => Find(id) is { } value ? (int)value.Vector.X & 0xFF : 0;
}
