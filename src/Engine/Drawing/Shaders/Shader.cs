namespace Engine;

/// <summary>A way of drawing a mesh. All are unlit, blend by alpha and have the tint and stencil of <see cref="ShaderProperty"/>.</summary>
public sealed partial class Shader
{
    private readonly string m_Vertex;
    private readonly string m_Functions;

    /// <param name="name">What materials store.</param>
    /// <param name="inputs">The properties beyond tint and stencil.</param>
    /// <param name="vertex">GLSL that may change <c>position</c>, <c>color</c> and <c>uv</c> of a corner, in the mesh's own space.</param>
    /// <param name="texel">A GLSL expression of <c>uv</c>, alpha multiplied in, by which each pixel's colour is multiplied.</param>
    /// <param name="functions">GLSL functions for that expression to call.</param>
    private Shader(string name, Input[] inputs, string vertex = "", string? texel = null, string functions = "")
    {
        (Name, Inputs, m_Vertex, Texel, m_Functions) = (name, inputs, vertex, texel, functions);
        MovesCorners = vertex.Contains("position");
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

    internal string? Texel { get; }

    /// <summary>Whether what is drawn may lie outside the mesh's bounds.</summary>
    internal bool MovesCorners { get; }

    internal string VertexSource => $$"""
        {{Head}}
        layout(location = 0) in vec3 corner;
        layout(location = 1) in vec4 cornerColor;
        layout(location = 2) in vec3 cornerUv; // z is the row of a paint in an atlas
        uniform vec4 draw[4]; // the x and y rows of the placement, the tint, and whether alpha is multiplied in already
        out vec4 shade;
        out vec2 uv;
        flat out int paint;
        void main()
        {
            vec3 position = corner;
            vec4 color = cornerColor;
            uv = cornerUv.xy;
            paint = int(cornerUv.z + 0.5);
            {{m_Vertex}}
            shade = color * draw[2];
            shade.rgb *= mix(shade.a, 1.0, draw[3].x);
            gl_Position = vec4(dot(draw[0], vec4(position, 1.0)), dot(draw[1], vec4(position, 1.0)), 0.0, 1.0);
        }
        """;

    internal string PixelSource => $$"""
        {{Head}}
        in vec4 shade;
        in vec2 uv;
        flat in int paint;
        out vec4 pixel;
        {{m_Functions}}
        void main() { pixel = shade * {{Texel ?? "1.0"}}; }
        """;

    private string Head => "#version 330 core\n" + string.Concat(Array.ConvertAll(Inputs, input => input.Declaration));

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

        public string Declaration => Kind switch
        {
            Kind.Number => $"uniform float {Name};",
            Kind.Vector => $"uniform vec4 {Name};",
            Kind.Vectors => $"uniform vec4 {Name}[{MaxVectors}];",
            _ => $"uniform sampler2D {Name};",
        };
    }
}
