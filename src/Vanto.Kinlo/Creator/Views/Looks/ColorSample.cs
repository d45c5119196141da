/*
 * Tints a drawable through a property block instead of its material, so drawables that share a
 * material can differ in colour. Setting the colour applies it at once, and enabling applies the
 * stored one again.
 */
namespace VantoKinlo.Creator.Views.Controls;

/// <summary>A swatch that shows one colour.</summary>
public sealed class ColorSample : Component
{
    [Authored] internal Drawable? m_Renderer;
    [Authored] internal string? m_ColorPropertyName;
    [Authored] internal Rgba m_Color;

    /// <summary>The part that takes the colour.</summary>
    public Drawable? Renderer { get => m_Renderer.OrNull(); set => m_Renderer = value; }

    /// <summary>The colour.</summary>
    public Rgba Color
    {
        get => m_Color;
        set
        {
            m_Color = value;
            UpdateRenderer();
        }
    }

    /// <summary>Hands the colour to the renderer.</summary>
    public void UpdateRenderer()
    {
        // Without a target the colour is merely stored.
        if (Renderer is not { } renderer || m_ColorPropertyName is null) return;
        var block = new PropertyBlock();
        // The present properties are read first, so that the block handed back still carries them.
        renderer.GetProperties(block);
        block.SetColor(ShaderProperty.Id(m_ColorPropertyName), m_Color);
        renderer.SetProperties(block);
    }

    protected override void OnAuthored() => (m_Renderer, m_ColorPropertyName) = (this.GetInChildren<Drawable>(), "_Color");

    protected override void OnEnabled() => UpdateRenderer();
}
