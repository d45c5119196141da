namespace VantoKinlo.Creator.Views;

/// <summary>Lets tiles draw only where a mask has set its stencil bit.</summary>
public sealed class Masker : Component
{
    [Authored] internal int m_MaskBit;

    /// <summary>The stencil bits of this masker's window.</summary>
    public int MaskBit => m_MaskBit;

    /// <summary>Crops all that an item draws to the places that have these bits.</summary>
    public static void Mask(SceneObject item, int maskBit)
    {
        foreach (var renderer in item.GetAllInChildren<MeshRenderer>(includeInactive: true))
        {
            renderer.OwnMaterial.Properties.SetInt(ShaderProperty.StencilReadMask, maskBit);
            renderer.OwnMaterial.Properties.SetInt(ShaderProperty.StencilReference, maskBit);
        }
    }

    /// <summary>Crops an item to this masker's window.</summary>
    public void Mask(SceneObject item) => Mask(item, m_MaskBit);
}
