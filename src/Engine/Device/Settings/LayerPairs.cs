namespace Engine;

/// <summary>Which render layers ignore each other. The order within a pair does not matter; at first none is ignored.</summary>
public sealed class LayerPairs
{
    private readonly bool[,] m_Ignored = new bool[RenderLayers.Count, RenderLayers.Count];

    /// <summary>Whether two layers ignore each other.</summary>
    public bool IsIgnored(int a, int b) => m_Ignored[a, b];

    /// <summary>Says whether two layers ignore each other.</summary>
    public void SetIgnored(int a, int b, bool ignored) => m_Ignored[a, b] = m_Ignored[b, a] = ignored;
}
