namespace VantoUtils;

/// <summary>Feeds a renderer with a row of skies and with the place among them; <see cref="Shader.SkyRamp"/> shows them.</summary>
public class SkyGradient : Component
{
    /// <summary>The samples that are taken of each gradient.</summary>
    public const int GRADIENT_MAX_COLORS = 128;

    private static readonly int s_Progress = ShaderProperty.Id("_Progress");

    [Authored] internal float m_Interval;
    [Authored] internal List<KeyGradient> m_GradientColors = [];

    private readonly PropertyBlock m_MaterialPropertyBlock = new();
    private Texture? m_ColorRamp;
    private Drawable? m_Renderer;

    /// <summary>The place among the skies, from 0 at the first to 1 at the last.</summary>
    public float Progress
    {
        get => m_Interval;
        set
        {
            m_Interval = Maths.Clamp01(value);
            UpdateProgress();
        }
    }

    /// <summary>The skies, each from the ground up.</summary>
    public List<KeyGradient> GradientColors => m_GradientColors;

    /// <summary>The texture with one column for each sky.</summary>
    public Texture ColorRamp
    {
        get
        {
            var width = Math.Max(m_GradientColors.Count, 1);
            if (m_ColorRamp.IsAlive() && m_ColorRamp.Width == width) return m_ColorRamp;
            m_ColorRamp.Destroy();
            return m_ColorRamp = new(width, GRADIENT_MAX_COLORS) { IsSmooth = true, Repeats = false };
        }
    }

    /// <summary>What the renderer is handed.</summary>
    public PropertyBlock MaterialPropertyBlock => m_MaterialPropertyBlock;

    /// <summary>The renderer on the same object.</summary>
    public Drawable? Renderer => this.Cached(ref m_Renderer);

    /// <summary>Adds a sky from black to white.</summary>
    public void InitializeGradientColors() => m_GradientColors.Add(new(new KeyGradient.Key(0f, Rgba.Black), new(1f, Rgba.White)));

    /// <summary>Paints the skies as they are now and hands them to the renderer.</summary>
    public void CreateColorRamp()
    {
        if (Renderer is not { } renderer) return;
        if (m_GradientColors.Count == 0) InitializeGradientColors();

        var ramp = ColorRamp;
        for (var x = 0; x < ramp.Width; x++)
        {
            for (var y = 0; y < ramp.Height; y++) ramp[x, y] = m_GradientColors[x].Evaluate(y / (GRADIENT_MAX_COLORS - 1f));
        }

        m_MaterialPropertyBlock.SetTexture(ShaderProperty.MainTexture, ramp);
        renderer.SetProperties(m_MaterialPropertyBlock);
    }

    /// <summary>Hands <see cref="Progress"/> to the renderer.</summary>
    public void UpdateProgress()
    {
        m_MaterialPropertyBlock.SetFloat(s_Progress, m_Interval);
        Renderer?.SetProperties(m_MaterialPropertyBlock);
    }

    protected override void OnFirstFrame()
    {
        CreateColorRamp();
        UpdateProgress();
    }

    protected override void OnDestroyed() => m_ColorRamp.Destroy();
}
