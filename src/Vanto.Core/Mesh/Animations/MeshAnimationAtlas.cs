namespace VantoMesh;

/// <summary>A kind of asset that content may name; it holds nothing.</summary>
public sealed class MeshAnimationAtlas : Asset;
