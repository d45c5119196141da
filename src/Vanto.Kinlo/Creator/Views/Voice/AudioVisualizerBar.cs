namespace VantoKinlo.Creator.Views.Controls;

/// <summary>A bar with round ends that jumps up at once and sinks slowly.</summary>
public sealed class AudioVisualizerBar : Component
{
    /// <summary>The property that takes the colour.</summary>
    public static readonly int ColourPropertyId = ShaderProperty.Color;

    [Authored] internal Transform? m_Middle;
    [Authored] internal Transform? m_AnchorTop;
    [Authored] internal Transform? m_AnchorBottom;
    [Authored] internal Transform? m_Top;
    [Authored] internal Transform? m_Bottom;
    [Authored] internal float m_Ease = 0.96f;
    [Authored] internal float m_MaxVolumeScaleScaler;
    [Authored] internal MeshRenderer? m_MeshRendererMiddle;
    [Authored] internal MeshRenderer? m_MeshRendererTop;
    [Authored] internal MeshRenderer? m_MeshRendererBottom;

    private readonly PropertyBlock m_PropertyBlock = new();

    /// <summary>The scale of the middle piece at rest.</summary>
    public Vector3 OriginalScale { get; set; }

    /// <summary>Its scale at magnitude 1.</summary>
    public Vector3 MaxScale { get; set; }

    /// <summary>How high the bar stands, from 0 to 1.</summary>
    public float Magnitude { get; set; }

    /// <summary>The upper end of the middle piece.</summary>
    public Vector3 AnchorTop => (m_AnchorTop ?? Transform).Position;

    /// <summary>The lower end of the middle piece.</summary>
    public Vector3 AnchorBottom => (m_AnchorBottom ?? Transform).Position;

    /// <summary>Takes the present height as that of rest.</summary>
    public void Initialize()
    {
        OriginalScale = m_Middle?.LocalScale ?? Vector3.One;
        MaxScale = OriginalScale * new Vector3(1f, m_MaxVolumeScaleScaler, 1f);
    }

    /// <summary>Raises the bar; a lower value is ignored.</summary>
    public void SetMagnitude(float value)
    {
        if (Maths.Clamp(value, -1f, 1f) is var clamped && clamped >= Magnitude) SetMagnitudeImmediately(clamped);
    }

    /// <summary>Sets the height, up or down.</summary>
    public void SetMagnitudeImmediately(float value)
    {
        Magnitude = value;
        m_Middle?.LocalScale = Vectors.Lerp(OriginalScale, MaxScale, value);
        m_Top?.XY = AnchorTop.XY();
        m_Bottom?.XY = AnchorBottom.XY();
    }

    /// <summary>Lets the bar sink for one frame.</summary>
    public void UpdateBar() => SetMagnitudeImmediately(MathF.Abs(Magnitude) < 1e-5f ? 0f : Magnitude * m_Ease);

    /// <summary>Colours the middle piece and both ends.</summary>
    public void SetColor(Rgba colour)
    {
        Tint(m_MeshRendererMiddle ??= m_Middle?.Object.Get<MeshRenderer>(), colour);
        Tint(m_MeshRendererTop ??= m_Top?.Object.GetInChildren<MeshRenderer>(), colour);
        Tint(m_MeshRendererBottom ??= m_Bottom?.Object.GetInChildren<MeshRenderer>(), colour);
    }

    private void Tint(MeshRenderer? renderer, Rgba colour)
    {
        if (!renderer.IsAlive()) return;
        renderer.GetProperties(m_PropertyBlock);
        m_PropertyBlock.SetColor(ColourPropertyId, colour);
        renderer.SetProperties(m_PropertyBlock);
    }
}
