namespace VantoVectorGraphics;

/// <summary>A vector drawing in memory.</summary>
public sealed class Scene
{
    /// <summary>The top of the tree of nodes; null in an empty drawing.</summary>
    public SceneNode? Root { get; set; }
}
