namespace VantoKinlo.Colors;

/// <summary>Has renderers draw some of their mesh's colours as others, in place of whatever pairs they had.</summary>
public sealed class MeshColorSwap : Component
{
    /// <summary>How many vectors a renderer takes: two for each pair.</summary>
    public const int MaxColorsVectorLength = 16;

    internal static readonly int ColorsId = ShaderProperty.Id("_Colors");
    internal static readonly int ColorsCountId = ShaderProperty.Id("_ColorsCount");

    [Authored] internal ColorSwapPair[] m_Swaps = [];
    [Authored] internal Drawable?[] m_Renderers = [];
    [Authored] internal bool m_ApplyOnStart;
    [Authored] internal bool m_ApplyInUpdate;
    private readonly Vector4[] m_Vectors = new Vector4[MaxColorsVectorLength];
    private readonly PropertyBlock m_Block = new();

    /// <summary>The pairs, of which the first eight count.</summary>
    public ColorSwapPair[] Swaps { get => m_Swaps; set => (m_Swaps, IsColorsVectorsUpdated) = (value, false); }

    /// <summary>The renderers.</summary>
    public Drawable?[] Renderers { get => m_Renderers; set => m_Renderers = value; }

    /// <summary>Whether the vectors are those of the pairs.</summary>
    public bool IsColorsVectorsUpdated { get; private set; }

    /// <summary>How many of the vectors are in use.</summary>
    public int ColorsCount => Math.Min(2 * m_Swaps.Length, MaxColorsVectorLength);

    /// <summary>Hands the pairs to the renderers.</summary>
    public void Apply()
    {
        for (var i = 0; i < ColorsCount && !IsColorsVectorsUpdated; i += 2)
            (m_Vectors[i], m_Vectors[i + 1]) = (m_Swaps[i / 2].m_MeshColor.ToVector(), m_Swaps[i / 2].m_NewColor.ToVector());
        IsColorsVectorsUpdated = true;
        foreach (var renderer in m_Renderers)
        {
            if (!renderer.IsAlive()) continue;
            renderer.GetProperties(m_Block);
            Write(renderer, m_Block, m_Vectors, ColorsCount);
        }
    }

    /// <summary>Changes what a pair's colour is drawn as, from the next <see cref="Apply"/> on.</summary>
    public void SetNewColor(int swapIndex, Rgba newColor)
    {
        if (HasPair(swapIndex)) (m_Swaps[swapIndex].m_NewColor, IsColorsVectorsUpdated) = (newColor, false);
    }

    /// <summary>Has a pair's colour drawn as itself.</summary>
    public void ResetNewColor(int swapIndex)
    {
        if (HasPair(swapIndex)) SetNewColor(swapIndex, m_Swaps[swapIndex].m_MeshColor);
    }

    /// <summary>Has every colour drawn as itself.</summary>
    public void ResetAllNewColors()
    {
        for (var i = 0; i < m_Swaps.Length; i++) ResetNewColor(i);
    }

    internal static void Write(Drawable renderer, PropertyBlock block, ReadOnlySpan<Vector4> vectors, int count)
    {
        block.SetVectors(ColorsId, vectors);
        block.SetInt(ColorsCountId, count);
        renderer.SetProperties(block);
    }

    protected override void OnAuthored()
    {
        m_Renderers = [.. Object.GetAllInChildren<Drawable>(includeInactive: true)];
        Enabled = false;
    }

    protected override void OnFirstFrame()
    {
        if (m_ApplyOnStart) Apply();
    }

    protected override void OnFrame()
    {
        if (m_ApplyInUpdate) Apply();
    }

    private bool HasPair(int index) => index >= 0 && index < m_Swaps.Length;

    /// <summary>A colour of the mesh, and what it is drawn as.</summary>
    public struct ColorSwapPair
    {
        [Authored] internal Rgba m_MeshColor;
        [Authored] internal Rgba m_NewColor;
    }
}
