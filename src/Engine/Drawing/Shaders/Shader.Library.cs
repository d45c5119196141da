namespace Engine;

public sealed partial class Shader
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

    private static readonly List<Shader> s_All = [];
    private static readonly Input s_Picture = new("_MainTex", Kind.Texture);
    private static readonly Input[] s_Wave = [Number("_Amplitude"), Number("_Wavelength", 1f), Number("_Phase")];
    private static readonly Input[] s_Swap = [new("_Colors", Kind.Vectors), Number("_ColorsCount")];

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

    private static Input Number(string name, float standard = 0f) => new(name, Kind.Number, new(standard, 0f, 0f, 0f));

    private static string Wave(string along) => $"sin({Turn} * ((_Wavelength == 0.0 ? 0.0 : {along} / _Wavelength) - _Phase))";
}
