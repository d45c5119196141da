using VantoPlayset.Effects;
using static Nestwick.Spots.Flag.WavingFlagDriver;

namespace Nestwick.Spots.Flag;

/// <summary>The wave of a flag, between how it waves when lowered and when raised.</summary>
public sealed class WavingFlag : ShaderWave
{
    [Authored] internal float m_XOffset;
    [Authored] internal float m_Scale = 1f;
    [Authored] internal FlagSettings m_RaisedSettings;
    [Authored] internal FlagSettings m_LoweredSettings;

    private MeshHolder? m_MeshFilter;

    /// <summary>The number of the shader's "_XOffset".</summary>
    public static int XOffsetPropertyID { get; } = ShaderProperty.Id("_XOffset");

    /// <summary>The number of the shader's "_Scale".</summary>
    public static int ScalePropertyID { get; } = ShaderProperty.Id("_Scale");

    /// <summary>What holds the flag's mesh.</summary>
    public MeshHolder? MeshFilter => this.Cached(ref m_MeshFilter);

    /// <summary>How it waves at the top of the pole.</summary>
    public FlagSettings RaisedSettings { get => m_RaisedSettings; set => m_RaisedSettings = value; }

    /// <summary>How it waves at the foot of the pole.</summary>
    public FlagSettings LoweredSettings { get => m_LoweredSettings; set => m_LoweredSettings = value; }

    /// <summary>How it waves now.</summary>
    public FlagSettings CurrentSettings { get => new(Amplitude, Wavelength, Velocity); set => (Amplitude, Wavelength, Velocity) = value; }

    public override bool IsEnabled => base.IsEnabled
        && Renderer?.SharedMaterial is { } cloth && cloth.HasProperty(XOffsetPropertyID) && cloth.HasProperty(ScalePropertyID);

    /// <summary>Sets both ways of waving.</summary>
    public void Init(FlagSettings raised, FlagSettings lowered) => (m_RaisedSettings, m_LoweredSettings) = (raised, lowered);

    /// <summary>Waves as at a height of the pole, from 0 to 1.</summary>
    public void SetProgress(float t) => CurrentSettings = new(
        Maths.Lerp(m_LoweredSettings.Amplitude, m_RaisedSettings.Amplitude, t),
        Maths.Lerp(m_LoweredSettings.Wavelength, m_RaisedSettings.Wavelength, t),
        Maths.Lerp(m_LoweredSettings.Velocity, m_RaisedSettings.Velocity, t));

    protected override void Write(PropertyBlock block)
    {
        base.Write(block);
        block.SetFloat(XOffsetPropertyID, m_XOffset);
        block.SetFloat(ScalePropertyID, m_Scale);
    }

    protected override void OnCreated()
    {
        CurrentSettings = m_RaisedSettings;

        // Cameras judge by the mesh's bounds, and know nothing of where the shader puts it.
        if (MeshFilter?.Mesh is { } mesh) mesh.Bounds = new(mesh.Bounds.Center + Vector3.UnitX * m_XOffset, mesh.Bounds.Size * m_Scale);
    }
}
