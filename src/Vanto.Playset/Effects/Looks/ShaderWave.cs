namespace VantoPlayset.Effects;

/// <summary>Sends a wave through a mesh by its material. Its owner steps it.</summary>
public abstract class ShaderWave : Component
{
    [Authored] internal MeshRenderer? m_Renderer;
    [Authored] internal float m_Amplitude;
    [Authored] internal float m_Wavelength;
    [Authored] internal float m_Phase;
    [Authored] internal float m_Velocity;

    /// <summary>The number of the shader's "_Amplitude".</summary>
    public static int AmplitudePropertyID { get; } = ShaderProperty.Id("_Amplitude");

    /// <summary>The number of the shader's "_Wavelength".</summary>
    public static int WavelengthPropertyID { get; } = ShaderProperty.Id("_Wavelength");

    /// <summary>The number of the shader's "_Phase".</summary>
    public static int PhasePropertyID { get; } = ShaderProperty.Id("_Phase");

    /// <summary>What draws the mesh: the authored renderer, or the first at or below the object.</summary>
    public MeshRenderer? Renderer => this.CachedInChildren(ref m_Renderer);

    /// <summary>The block through which the wave is written.</summary>
    public PropertyBlock MaterialPropertyBlock => field ??= new();

    /// <summary>Whether there is a renderer whose material can wave.</summary>
    public virtual bool IsEnabled => Renderer?.SharedMaterial is { } material
        && material.HasProperty(AmplitudePropertyID) && material.HasProperty(WavelengthPropertyID) && material.HasProperty(PhasePropertyID);

    /// <summary>How high the wave is.</summary>
    public float Amplitude { get => m_Amplitude; set => m_Amplitude = value; }

    /// <summary>How long the wave is.</summary>
    public float Wavelength { get => m_Wavelength; set => m_Wavelength = value; }

    /// <summary>How far the wave has run, in turns; whole ones are dropped and the sign is kept.</summary>
    public float Phase { get => m_Phase; set => m_Phase = value % 1f; }

    /// <summary>Turns for each frame.</summary>
    public float Velocity { get => m_Velocity; set => m_Velocity = value; }

    /// <summary>Lets the wave run on by one frame.</summary>
    public void UpdateWave()
    {
        Phase += m_Velocity;
        ApplyProperties();
    }

    /// <summary>Shows the wave as it is, and keeps what others have set on the renderer.</summary>
    public void ApplyProperties()
    {
        if (!IsEnabled) return;
        Renderer!.GetProperties(MaterialPropertyBlock);
        Write(MaterialPropertyBlock);
        Renderer.SetProperties(MaterialPropertyBlock);
    }

    /// <summary>Puts the wave's values into a block.</summary>
    protected virtual void Write(PropertyBlock block)
    {
        block.SetFloat(AmplitudePropertyID, m_Amplitude);
        block.SetFloat(WavelengthPropertyID, m_Wavelength);
        block.SetFloat(PhasePropertyID, m_Phase);
    }

    protected override void OnFirstFrame() => ApplyProperties();
}
