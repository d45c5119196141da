namespace Branding.Cosmoblok;

/// <summary>Sets the opacity of the renderer at or below it.</summary>
public sealed class Fadable : Component
{
    [Authored] internal MeshRenderer? m_MeshRenderer;
    [Authored] internal float m_Response;

    private readonly PropertyBlock m_Block = new();

    /// <summary>Never raised: unlike a <see cref="Scalable"/>, this has no spring.</summary>
    public Action<Fadable, float>? OnTargetOpacityReached { get; set; }

    /// <summary>Kept for callers; nothing follows it.</summary>
    public float Progress { get; set; }

    /// <inheritdoc cref="Progress"/>
    public float Target { get; set; }

    /// <summary>Shows the material's colour with another alpha.</summary>
    public void SetOpacity(float opacity)
    {
        if (this.CachedInChildren(ref m_MeshRenderer) is not { } renderer) return;
        m_Block.SetColor(ShaderProperty.Color, renderer.OwnMaterial.Color with { A = opacity });
        renderer.SetProperties(m_Block);
    }

    /// <summary>Does nothing, for want of a spring.</summary>
    public void UpdateFadable() { }
}
