namespace VantoKinlo.Creator.Views;

/// <summary>Makes a shape the window of some maskers: drawing it sets their stencil bits.</summary>
public sealed class MaskCreator : Component
{
    /// <summary>The property that says which stencil bits a material writes.</summary>
    public static readonly int WriteMaskPropertyId = ShaderProperty.StencilWriteMask;

    /// <summary>The property that says what it writes there.</summary>
    public static readonly int RefPropertyId = ShaderProperty.StencilReference;

    [Authored] internal MeshRenderer? m_MaskRenderer;
    [Authored] internal Masker?[] m_Maskers = [];

    /// <summary>The shape of the window.</summary>
    public MeshRenderer? MaskRenderer => m_MaskRenderer.OrNull();

    /// <summary>Who crops to it.</summary>
    public Masker?[] Maskers => m_Maskers;

    /// <summary>Lets the shape write the bits of all maskers.</summary>
    public void SetMaskBit()
    {
        if (MaskRenderer is not { } shape || m_Maskers.Length == 0) return;
        var bits = m_Maskers.Aggregate(0, (all, masker) => all | (masker.OrNull()?.MaskBit ?? 0));
        shape.OwnMaterial.Properties.SetInt(RefPropertyId, bits);
        shape.OwnMaterial.Properties.SetInt(WriteMaskPropertyId, bits);
    }

    protected override void OnEnabled() => SetMaskBit();
}
