namespace VantoApp.Content;

/// <summary>The shaders that a content needs in a build. The game does not read it: every shader is always there.</summary>
public sealed class GraphicsSettings : Asset
{
    [Authored] internal ContentInfo? m_ContentInfo;
    [Authored] internal string[] m_AlwaysIncludedShaders = [];

    /// <summary>The shaders, which are stored by name.</summary>
    public Shader[] AlwaysIncludedShaders
    {
        get => [.. m_AlwaysIncludedShaders.Select(Shader.Find).OfType<Shader>()];
        set => m_AlwaysIncludedShaders = [.. value.Select(shader => shader.Name)];
    }

    /// <summary>Empties the list.</summary>
    public void Reset() => m_AlwaysIncludedShaders = [];
}
