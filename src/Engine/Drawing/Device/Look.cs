namespace Engine;

/// <summary>All that decides how one draw looks. A property comes from the block, else the material, else the shader.</summary>
internal readonly record struct Look(Material? Material, PropertyBlock? Properties, Texture? Texture, Rgba Tint)
{
    public Shader Shader => Material?.Shader ?? (Texture is null ? Shader.VertexColor : Shader.Textured);

    public Vector4 Color => Tint.ToVector() * (Find(ShaderProperty.Color)?.Vector ?? Vector4.One);

    public bool IsPremultiplied => Material?.HasKeyword(Material.SkipAlphaPremultiply) == true;

    /// <summary>Whether it is faded right out. A premultiplied colour still adds light without alpha, and a mask still masks.</summary>
    public bool LeavesNoTrace => Color.W == 0f && !IsPremultiplied && Bits(ShaderProperty.StencilWriteMask) == 0;

    public PropertyValue? Find(int id) => Properties?.Find(id) ?? Material?.Properties.Find(id);

    public int Bits(int id) => Find(id) is { } value ? (int)value.Vector.X & 0xFF : 0;
}
