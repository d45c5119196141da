namespace Engine;

/// <summary>A shader with values for its properties, shared by everything that looks alike.</summary>
public sealed class Material : Asset
{
    /// <summary>The keyword that says that vertex colours and tint already have their alpha multiplied in.</summary>
    public const string SkipAlphaPremultiply = "SKIP_ALPHA_PREMULTIPLY";

    [Authored] private string? m_ShaderName;
    [Authored] private PropertyBlock m_Properties = new();
    [Authored] private List<string> m_Keywords = [];

    private Shader? m_Shader;

    /// <summary>Makes a material that shows vertex colours.</summary>
    public Material() { }

    /// <summary>Makes a material with a shader's default values.</summary>
    public Material(Shader shader) => (Shader, Name) = (shader, shader.Name);

    /// <summary>Makes a copy that can be changed without touching the original.</summary>
    public Material(Material original)
    {
        (Shader, Name) = (original.Shader, original.Name);
        m_Properties.CopyFrom(original.m_Properties);
        m_Keywords.AddRange(original.m_Keywords);
    }

    /// <summary>How the material draws. Content that names an unknown shader gets vertex colours.</summary>
    public Shader Shader
    {
        get => m_Shader ??= Shader.Find(m_ShaderName) ?? Shader.VertexColor;
        set => (m_Shader, m_ShaderName) = (value, value.Name);
    }

    /// <summary>The values that differ from the shader's defaults.</summary>
    public PropertyBlock Properties => m_Properties;

    /// <summary>The tint, "_Color".</summary>
    public Rgba Color
    {
        get => m_Properties.Has(ShaderProperty.Color) ? m_Properties.GetColor(ShaderProperty.Color) : Rgba.White;
        set => m_Properties.SetColor(ShaderProperty.Color, value);
    }

    /// <summary>The picture, "_MainTex".</summary>
    public Texture? MainTexture
    {
        get => m_Properties.GetTexture(ShaderProperty.MainTexture);
        set => m_Properties.SetTexture(ShaderProperty.MainTexture, value);
    }

    /// <summary>Whether the shader reads a property, set or not.</summary>
    public bool HasProperty(int id) => Shader.HasProperty(id);

    /// <summary>Whether a keyword is switched on.</summary>
    public bool HasKeyword(string keyword) => m_Keywords.Count > 0 && m_Keywords.Contains(keyword);

    /// <summary>Switches a keyword on or off.</summary>
    public void SetKeyword(string keyword, bool isOn)
    {
        m_Keywords.Remove(keyword);
        if (isOn) m_Keywords.Add(keyword);
    }
}
