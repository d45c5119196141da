namespace VantoPlayset.Effects.Bendy;

/// <summary>Bends a mesh through its material: each corner turns about the origin by its height times the bend.</summary>
public sealed class BendyMesh : Component
{
    [Authored] internal MeshRenderer? m_Renderer;
    [Authored] internal float m_BendAmount;

    /// <summary>The number of the shader's "_Bend".</summary>
    public static int BendPropertyID { get; } = ShaderProperty.Id("_Bend");

    /// <summary>What draws the mesh.</summary>
    public MeshRenderer? Renderer => m_Renderer.OrNull();

    /// <summary>The block through which the bend is written.</summary>
    public PropertyBlock MaterialPropertyBlock => field ??= new();

    /// <summary>Whether there is a renderer whose material can bend.</summary>
    public bool IsEnabled => Renderer?.SharedMaterial?.HasProperty(BendPropertyID) ?? false;

    /// <summary>Degrees for each unit of height, counter-clockwise; only changes reach the renderer.</summary>
    public float BendAmount
    {
        get => m_BendAmount;
        set
        {
            if (value == m_BendAmount) return;
            m_BendAmount = value;
            ApplyBend(value);
        }
    }

    /// <summary>Shows a bend, and keeps what others have set on the renderer.</summary>
    public void ApplyBend(float value)
    {
        if (!IsEnabled) return;
        Renderer!.GetProperties(MaterialPropertyBlock);
        MaterialPropertyBlock.SetFloat(BendPropertyID, value);
        Renderer.SetProperties(MaterialPropertyBlock);
    }
}
