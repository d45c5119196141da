namespace VantoMesh.Internal;

/// <summary>Tests masks of render layers. Layer 31, the sign bit, is in none of them.</summary>
public static class LayerMaskExtensions
{
    /// <summary>Whether a component's object lies on a layer of the mask.</summary>
    public static bool Contains(this int mask, Component? component) => mask.Contains(component.OrNull()?.Object);

    /// <summary>Whether an object lies on a layer of the mask.</summary>
    public static bool Contains(this int mask, SceneObject? item) => item.IsAlive() && mask.Contains(item.RenderLayer);

    /// <summary>Whether a layer is in the mask.</summary>
    public static bool Contains(this int mask, int layer) => (mask & (1 << layer)) > 0;
}
