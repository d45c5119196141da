namespace VantoDebug;

/// <summary>Draws short texts into the scene for one frame, letter by letter; a line is one unit high.</summary>
public sealed class TextRenderer(string fontName, int fontSize)
{
    private const string DefaultFontName = "Courier";

    private readonly Material m_Material = new(Shader.Textured);
    private readonly PropertyBlock m_FontMaterialPropertyBlock = new();
    private readonly Dictionary<char, CharMesh> m_CharMeshMap = [];
    private readonly List<Message> m_WaitingToDraw = [];
    private int m_Frame;

    /// <summary>A renderer in a typewriter's font.</summary>
    public TextRenderer(int fontSize = 36) : this(DefaultFontName, fontSize) { }

    /// <summary>Where the letters come from.</summary>
    public GlyphFont Font { get; } = new(fontName, fontSize);

    /// <summary>The characters that were asked for so far.</summary>
    public IReadOnlyDictionary<char, CharMesh> CharMeshMap => m_CharMeshMap;

    /// <summary>The messages of the latest frame that had any.</summary>
    public IReadOnlyList<Message> WaitingToDraw => m_WaitingToDraw;

    /// <summary>Draws a text whose baseline starts at a point.</summary>
    public void Draw(string text, Vector3 position, Rgba color, float size = 1f) =>
        Draw(text, Affine.From(position, Quaternion.Identity, new(size)), color);

    /// <summary>Draws a text along the x axis of a placement; what no font has leaves no gap.</summary>
    public void Draw(string text, in Affine placement, Rgba color)
    {
        if (m_Frame != FrameClock.Frame) m_WaitingToDraw.Clear();
        m_Frame = FrameClock.Frame;
        m_WaitingToDraw.Add(new(text, placement, color));

        var pen = 0f;
        m_FontMaterialPropertyBlock.SetColor(ShaderProperty.Color, color);
        foreach (var character in text)
        {
            if (MeshOf(character) is not ({ } glyph, { } mesh)) continue;
            m_FontMaterialPropertyBlock.SetTexture(ShaderProperty.MainTexture, glyph.Picture);
            Annotations.Mesh(mesh, placement with { Origin = placement.Point(new(pen, 0f, 0f)) }, m_Material, m_FontMaterialPropertyBlock);
            pen += glyph.Advance / Font.LineHeight;
        }
    }

    private CharMesh MeshOf(char character)
    {
        if (m_CharMeshMap.TryGetValue(character, out var known)) return known;
        return m_CharMeshMap[character] = Font.GlyphOf(character) is { } glyph
            ? new(glyph, TriangleMesh.Quad(new(glyph.Box.Min / Font.LineHeight, glyph.Box.Size / Font.LineHeight), Rgba32.White))
            : default;
    }

    /// <summary>A character's glyph and its quad; neither, if no font has it.</summary>
    public readonly record struct CharMesh(Glyph? CharInfo, TriangleMesh? Mesh);

    /// <summary>A text as it was drawn.</summary>
    public readonly record struct Message(string Text, Affine Transform, Rgba Color);
}
