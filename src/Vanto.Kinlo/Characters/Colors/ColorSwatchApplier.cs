using VantoKinlo.Identifiers;
using VantoKinlo.Rigs;
using VantoKinlo.Rigs.PostProcessors;

namespace VantoKinlo.Colors;

/// <summary>Has renderers draw marker colours in those of a property's swatch, beside the pairs of other appliers.</summary>
public sealed class ColorSwatchApplier : Component, IKinloCharacterFactoryPostProcessor
{
    /// <summary>How many vectors a renderer takes: two for each pair.</summary>
    public const int MaxSwapColorsVectorLength = MeshColorSwap.MaxColorsVectorLength;

    private static readonly PerRun<PropertyBlock> s_Block = new(() => new());

    [Authored] internal PropertyIdentifierInfo? m_ColorSwatchPropertyIdentifier;
    [Authored] internal ColorSwatchChannelTarget[] m_ChannelTargets = [];
    [Authored] internal int m_MeshColorSwapOffset;
    [Authored] internal Drawable?[] m_Renderers = [];
    private IKinloProperty<IColorSwatch>? m_Property;

    /// <summary>The nearest property above it that has the wanted name.</summary>
    public IKinloProperty<IColorSwatch>? ColorSwatchProperty =>
        m_Property = m_Property.OrNull() ?? KinloProperty<IColorSwatch>.Above(this, m_ColorSwatchPropertyIdentifier?.Identifier);

    public void OnAssemblyWillComplete(KinloCharacter character) => Apply();

    protected override void OnAuthored() => m_Renderers = [.. Object.GetAllInChildren<Drawable>(includeInactive: true)];

    protected override void OnEnabled()
    {
        Apply();
        m_Property?.TypedValueDidChange += OnSwatchDidChange;
    }

    protected override void OnDisabled() => m_Property?.TypedValueDidChange -= OnSwatchDidChange;

    private void OnSwatchDidChange(IKinloProperty<IColorSwatch> property) => Apply();

    private void Apply()
    {
        var colors = ColorSwatchProperty?.TypedValue?.Colors ?? [];
        var block = s_Block.Value;
        Span<Vector4> vectors = stackalloc Vector4[MaxSwapColorsVectorLength];
        foreach (var renderer in m_Renderers)
        {
            if (!renderer.IsAlive()) continue;
            renderer.GetProperties(block);
            var present = block.GetVectors(MeshColorSwap.ColorsId);
            vectors.Clear();
            present[..Math.Min(present.Length, vectors.Length)].CopyTo(vectors);
            var count = present.IsEmpty ? 0 : Maths.Clamp(block.GetInt(MeshColorSwap.ColorsCountId), 0, vectors.Length);
            MeshColorSwap.Write(renderer, block, vectors, Math.Max(count, UpdateSwapColorsVectors(vectors, colors)));
        }
    }

    /// <summary>Writes the applier's own pairs, as many as fit, and tells how many vectors that makes.</summary>
    private int UpdateSwapColorsVectors(Span<Vector4> vectors, Rgba[] colors)
    {
        var count = 0;
        for (var i = 0; i < m_ChannelTargets.Length; i++)
        {
            var at = 2 * (m_MeshColorSwapOffset + i);
            if (at < 0 || at >= vectors.Length) continue;
            var (marker, channel) = (m_ChannelTargets[i].m_MeshColor, m_ChannelTargets[i].m_SwatchChannelIndex);
            vectors[at] = marker.ToVector();
            vectors[at + 1] = (channel >= 0 && channel < colors.Length ? colors[channel] : marker).ToVector();
            count = at + 2;
        }
        return count;
    }

    /// <summary>A marker colour of the mesh, and the channel that it is drawn in.</summary>
    public struct ColorSwatchChannelTarget
    {
        [Authored] internal int m_SwatchChannelIndex;
        [Authored] internal Rgba m_MeshColor;
    }
}
