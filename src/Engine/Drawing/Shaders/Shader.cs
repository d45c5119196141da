namespace Engine;

/// <summary>A way of drawing a mesh. All are unlit, blend by alpha and have the tint and stencil of <see cref="ShaderProperty"/>.</summary>
public sealed class Shader
{
    /// <summary>How many vectors an array property holds.</summary>
    internal const int MaxVectors = 16;

    private const string Turn = "6.2831853";

    private const string BendCorner = """
        float angle = radians(position.y * _Bend);
        position.xy = mat2(cos(angle), sin(angle), -sin(angle), cos(angle)) * position.xy;
        """;

    // Alpha is part of a marker's key, and half an 8-bit step absorbs the rounding of the stored bytes.
    private const string SwapColor = """
        for (int i = 0; i + 1 < min(int(_ColorsCount), _Colors.length()); i += 2)
            if (all(lessThan(abs(color - _Colors[i]), vec4(0.51 / 255.0)))) { color = _Colors[i + 1]; break; }
        """;

    // A paint's row holds (radial?, addressing, focus x, focus y), its first texel, and its size less one; the last two in base 255.
    // Entries touch each other and the atlas is raw, so texels are blended here, inside the entry and after multiplying alpha in.
    private const string PaintFunctions = """
        uniform vec4 draw[4];

        vec4 bytes(int column) { return round(texelFetch(_MainTex, ivec2(column, paint), 0) * 255.0); }

        vec2 pair(int column) { vec4 digits = bytes(column); return digits.xz * 255.0 + digits.yw; }

        vec4 entry(vec2 at)
        {
            vec4 color = texelFetch(_MainTex, ivec2(at), 0);
            return vec4(color.rgb * mix(color.a, 1.0, draw[3].x), color.a);
        }

        // How far a point lies from the focus, as a share of the way to the unit circle. Rounding may have pushed the focus outside.
        float radial(vec2 point, vec2 focus)
        {
            focus *= min(1.0, 0.999 / max(length(focus), 1e-6));
            vec2 away = point - focus;
            float along = dot(focus, away), room = 1.0 - dot(focus, focus);
            return (along + sqrt(along * along + room * dot(away, away))) / room;
        }

        vec4 painted()
        {
            ivec2 size = textureSize(_MainTex, 0);
            if (paint <= 0 || paint >= size.y || size.x < 3) return vec4(1.0);

            vec4 kind = bytes(0);
            vec2 share = kind.x > 0.0 ? vec2(radial(uv * 2.0 - 1.0, kind.zw / 127.5 - 1.0), 0.0) : uv;
            share = kind.y == 0.0 ? fract(share) : kind.y == 1.0 ? clamp(share, 0.0, 1.0) : 1.0 - abs(mod(share, 2.0) - 1.0);

            // The ends of a gradient's stripe are the middles of its outer texels; those of a picture are their edges.
            vec2 first = pair(1), last = pair(2);
            vec2 at = last.y == 0.0 ? share * last : clamp(share * (last + 1.0) - 0.5, vec2(0.0), last);
            vec2 low = first + floor(at), high = first + ceil(at), blend = fract(at);
            vec4 below = mix(entry(low), entry(vec2(high.x, low.y)), blend.x);
            return mix(below, mix(entry(vec2(low.x, high.y)), entry(high), blend.x), blend.y);
        }
        """;

    // The colour of a pixel without alpha survives being read back, which is all that it is good for.
    private const string ExpandFunctions = """
        vec4 expanded()
        {
            ivec2 size = textureSize(_MainTex, 0), here = ivec2(uv * vec2(size));
            vec4 own = texelFetch(_MainTex, here, 0), around = vec4(0.0);
            if (own.a > 0.0) return own;
            for (int i = 0; i < 9; i++) around += texelFetch(_MainTex, clamp(here + ivec2(i % 3, i / 3) - 1, ivec2(0), size - 1), 0);
            return vec4(around.rgb / max(around.a, 1e-6), 0.0);
        }
        """;

    private static readonly List<Shader> s_All = [];
    private static readonly Input s_Picture = new("_MainTex", Kind.Texture);
    private static readonly Input[] s_Wave = [Number("_Amplitude"), Number("_Wavelength", 1f), Number("_Phase")];
    private static readonly Input[] s_Swap = [new("_Colors", Kind.Vectors), Number("_ColorsCount")];

    private readonly string m_Vertex;
    private readonly string m_Functions;

    /// <param name="name">What materials store.</param>
    /// <param name="inputs">The properties beyond tint and stencil.</param>
    /// <param name="vertex">GLSL that may change <c>position</c>, <c>color</c> and <c>uv</c> of a corner, in the mesh's own space.</param>
    /// <param name="texel">A GLSL expression of <c>uv</c>, alpha multiplied in, by which each pixel's colour is multiplied.</param>
    /// <param name="functions">GLSL functions for that expression to call.</param>
    private Shader(string name, Input[] inputs, string vertex = "", string? texel = null, string functions = "")
    {
        Name = name;
        Inputs = inputs;
        m_Vertex = vertex;
        Texel = texel;
        m_Functions = functions;
        MovesCorners = vertex.Contains("position");
        Index = s_All.Count;
        s_All.Add(this);
    }

    /// <summary>The sorts of value that a shader reads.</summary>
    internal enum Kind { Number, Vector, Vectors, Texture }

    /// <summary>What materials and look-ups call the shader.</summary>
    public string Name { get; }

    /// <summary>The mesh's own colours under the tint: what is drawn where there is no material.</summary>
    public static Shader VertexColor { get; } = new("Vanto/Vertex Color", []);

    /// <summary>The mesh's own colours with their alpha ignored.</summary>
    public static Shader OpaqueVertexColor { get; } = new("Vanto Vanto/Core/Vertex Color Opaque", [], "color.a = 1.0;");

    /// <summary>The tint alone, whatever colours the mesh has.</summary>
    public static Shader FlatColor { get; } = new("Vanto/Transparent Color", [], "color = vec4(1.0);");

    /// <summary>"_MainTex", tinted by the mesh's colours.</summary>
    public static Shader Textured { get; } = new("Vanto/Texture", [s_Picture], texel: "texture(_MainTex, uv)");

    /// <summary>One column of "_MainTex" from bottom to top; "_Progress" blends from the first column at 0 to the last at 1.</summary>
    public static Shader SkyRamp { get; } = new("Vanto/Sky Ramp", [s_Picture, Number("_Progress")], texel: """
        texture(_MainTex, (0.5 + vec2(_Progress, uv.y) * vec2(textureSize(_MainTex, 0) - 1)) / vec2(textureSize(_MainTex, 0)))
        """);

    /// <summary>A blend from "_BottomColor" where the texture coordinate v is 0 to "_TopColor" where it is 1.</summary>
    public static Shader TwoColors { get; } = new("Vanto/Two Colors",
        [new("_TopColor", Kind.Vector, Vector4.UnitW), new("_BottomColor", Kind.Vector, Vector4.One)],
        "color *= mix(_BottomColor, _TopColor, uv.y);");

    /// <summary>Turns each corner about the mesh's origin, counter-clockwise, by its height times "_Bend" degrees.</summary>
    public static Shader Bend { get; } = new("Vanto/Bend", [Number("_Bend")], BendCorner);

    /// <summary>Replaces vertex colours by the pairs (marker, replacement) in the first "_ColorsCount" vectors of "_Colors".</summary>
    public static Shader ColorSwap { get; } = new("Vanto/Color Swap", s_Swap, SwapColor);

    /// <summary><see cref="ColorSwap"/> and <see cref="Bend"/> together, for necks and tails.</summary>
    public static Shader BentColorSwap { get; } = new("Vanto/Bent Color Swap", [.. s_Swap, Number("_Bend")], SwapColor + BendCorner);

    /// <summary>Sways corners sideways by "_Amplitude" for each unit of height, in a wave that "_Phase", in turns, sends upwards.</summary>
    public static Shader Flame { get; } = new("Vanto/Flame", s_Wave,
        $"position.x += _Amplitude * position.y * {Wave("position.y")};");

    /// <summary>Lifts corners by up to "_Amplitude", in a wave that "_Phase", in turns, sends to the right.</summary>
    public static Shader Water { get; } = new("Vanto/Water", s_Wave, $"position.y += _Amplitude * {Wave("position.x")};");

    /// <summary>Waves a strip held at x = 0, by "_Amplitude" for each unit of length; then "_Scale" and "_XOffset" place it.</summary>
    public static Shader Flag { get; } = new("Vanto/Flag", [.. s_Wave, Number("_XOffset"), Number("_Scale", 1f)], $"""
        position.y += _Amplitude * position.x * {Wave("abs(position.x)")};
        position.xy = position.xy * _Scale + vec2(_XOffset, 0.0);
        """);

    /// <summary>Paints from an atlas of gradients and pictures in "_MainTex", whose first three columns describe one paint a row.</summary>
    public static Shader VectorGradient { get; } = new("Vanto/VectorGraphics/VectorGradient", [s_Picture],
        texel: "painted()", functions: PaintFunctions);

    /// <summary>Copies "_MainTex" to a target of its size, and gives the clear pixels along its edges their neighbours' colour.</summary>
    public static Shader ExpandEdges { get; } = new("Vanto/VectorGraphics/VectorExpandEdges", [s_Picture],
        texel: "expanded()", functions: ExpandFunctions);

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

    private static Input Number(string name, float standard = 0f) => new(name, Kind.Number, new(standard, 0f, 0f, 0f));

    private static string Wave(string along) => $"sin({Turn} * ((_Wavelength == 0.0 ? 0.0 : {along} / _Wavelength) - _Phase))";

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
