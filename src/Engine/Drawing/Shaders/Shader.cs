namespace Engine;

/// <summary>A way of drawing a mesh. All are unlit, blend by alpha and have the tint and stencil of <see cref="ShaderProperty"/>.</summary>
public sealed partial class Shader
{
    /// <param name="name">What materials store.</param>
    /// <param name="inputs">The properties beyond tint and stencil.</param>
    /// <param name="vertex">GLSL that may change <c>position</c>, <c>color</c> and <c>uv</c> of a corner, in the mesh's own space.</param>
    /// <param name="texel">A GLSL expression of <c>uv</c>, alpha multiplied in, by which each pixel's colour is multiplied.</param>
    private Shader(string name, Input[] inputs, string vertex = "", string? texel = null)
    {
        (Name, Inputs, Vertex, Texel) = (name, inputs, vertex, texel);
        Index = s_All.Count;
        s_All.Add(this);
    }

    /// <summary>The sorts of value that a shader reads.</summary>
    internal enum Kind { Number, Vector, Vectors, Texture }

    /// <summary>What materials and look-ups call the shader.</summary>
    public string Name { get; }

    internal static int Count => s_All.Count;

    internal int Index { get; }

    internal Input[] Inputs { get; }

    internal string Vertex { get; }

    internal string? Texel { get; }

    /// <summary>The shader of a name, if there is one.</summary>
    public static Shader? Find(string? name) => s_All.Find(shader => shader.Name == name);

    /// <summary>Whether the shader reads a property.</summary>
    public bool HasProperty(int id)
    {
        foreach (var input in Inputs)
        {
            if (input.Id == id) return true;
        }

        return id == ShaderProperty.Color
            || id == ShaderProperty.StencilReference || id == ShaderProperty.StencilReadMask || id == ShaderProperty.StencilWriteMask;
    }

    /// <inheritdoc/>
    public override string ToString() => Name;

    /// <summary>A property that a shader reads, with the value it has while nobody sets it.</summary>
    internal sealed record Input(string Name, Kind Kind, Vector4 Default = default)
    {
        public int Id { get; } = ShaderProperty.Id(Name);
    }
}
