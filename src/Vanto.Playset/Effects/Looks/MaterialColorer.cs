namespace VantoPlayset.Effects.Color;

/// <summary>Gives one renderer a colour of its own, though it shares its material.</summary>
public sealed class MaterialColorer : Component
{
    [Authored] internal Drawable? m_Renderer;
    [Authored] internal string? m_PropertyName;
    [Authored] internal Rgba m_Color;

    /// <summary>What is coloured.</summary>
    public Drawable? Renderer => m_Renderer.OrNull();

    /// <summary>The number of the colour's property, known once the object has woken.</summary>
    public int ColorPropertyID { get; set; }

    /// <summary>The block through which the colour is written.</summary>
    public PropertyBlock MaterialPropertyBlock => field ??= new();

    /// <summary>Whether there is a renderer that reads the property; one without a material draws vertex colours under a tint.</summary>
    public bool IsEnabled => Renderer is { } drawn && (drawn.SharedMaterial?.Shader ?? Shader.VertexColor).HasProperty(ColorPropertyID);

    /// <summary>The colour; only changes reach the renderer.</summary>
    public Rgba Color
    {
        get => m_Color;
        set
        {
            if (value.IsNear(m_Color)) return;
            m_Color = value;
            ApplyColor(value);
        }
    }

    /// <summary>Shows a colour without remembering it, and keeps what others have set on the renderer.</summary>
    public void ApplyColor(Rgba value)
    {
        if (!IsEnabled) return;
        Renderer!.GetProperties(MaterialPropertyBlock);
        MaterialPropertyBlock.SetColor(ColorPropertyID, value);
        Renderer.SetProperties(MaterialPropertyBlock);
    }

    protected override void OnAuthored()
    {
        m_Renderer = this.Get<Drawable>();
        m_PropertyName = ShaderProperty.NameOf(ShaderProperty.Color);
        m_Color = Rgba.White;
    }

    protected override void OnCreated()
    {
        ColorPropertyID = ShaderProperty.Id(m_PropertyName ?? "");
        ApplyColor(m_Color);
    }
}
