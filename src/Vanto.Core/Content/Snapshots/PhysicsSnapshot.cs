namespace VantoApp.Content;

/// <summary>A snapshot with a matrix of the layers that collide.</summary>
/// <typeparam name="T">The snapshot's own class.</typeparam>
public abstract class PhysicsSnapshot<T> : SettingsSnapshot<T> where T : PhysicsSnapshot<T>, new()
{
    /// <summary>A pair is stored once, in the row of its lower layer at the bit of its higher one. A clear bit ignores it.</summary>
    [Authored] internal int[] m_LayerCollisionMatrix = new int[RenderLayers.Count];

    public override void Reset() => m_LayerCollisionMatrix = new int[RenderLayers.Count];

    private protected void Pull(LayerPairs layers)
    {
        foreach (var (a, b) in Pairs()) IgnoreLayerCollision(a, b, layers.IsIgnored(a, b));
    }

    private protected void Push(LayerPairs layers)
    {
        foreach (var (a, b) in Pairs()) layers.SetIgnored(a, b, GetIgnoreLayerCollision(a, b));
    }

    private static IEnumerable<(int, int)> Pairs()
    {
        for (var a = 0; a < RenderLayers.Count; a++)
        {
            for (var b = a; b < RenderLayers.Count; b++) yield return (a, b);
        }
    }

    private void IgnoreLayerCollision(int layer1, int layer2, bool ignore)
    {
        ref var row = ref m_LayerCollisionMatrix[Math.Min(layer1, layer2)];
        var bit = 1 << Math.Max(layer1, layer2);
        row = ignore ? row & ~bit : row | bit;
    }

    private bool GetIgnoreLayerCollision(int layer1, int layer2) =>
        (m_LayerCollisionMatrix[Math.Min(layer1, layer2)] & (1 << Math.Max(layer1, layer2))) == 0;
}
