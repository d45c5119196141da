namespace VantoKinlo.Creator.Views;

/// <summary>Lets tiles draw only where a mask has set its stencil bit.</summary>
public sealed class Masker : Component
{
    /// <summary>The property that says which stencil bits a material tests.</summary>
    public static readonly int ReadMaskPropertyId = ShaderProperty.StencilReadMask;

    /// <summary>The property that says what they must be.</summary>
    public static readonly int RefPropertyId = ShaderProperty.StencilReference;

    [Authored] internal int m_MaskBit;

    /// <summary>The stencil bits of this masker's window.</summary>
    public int MaskBit => m_MaskBit;

    /// <summary>Crops all that an item draws to the places that have these bits.</summary>
    public static void Mask(SceneObject item, int maskBit)
    {
        foreach (var renderer in item.GetAllInChildren<MeshRenderer>(includeInactive: true))
        {
            renderer.OwnMaterial.Properties.SetInt(ReadMaskPropertyId, maskBit);
            renderer.OwnMaterial.Properties.SetInt(RefPropertyId, maskBit);
        }
    }

    /// <summary>Crops an item to this masker's window.</summary>
    public void Mask(SceneObject item) => Mask(item, m_MaskBit);
}
