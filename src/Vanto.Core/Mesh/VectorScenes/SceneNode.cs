namespace VantoVectorGraphics;

/// <summary>A group in a vector drawing; the same node may hang in several places.</summary>
public sealed class SceneNode
{
    /// <summary>The nodes below, in drawing order.</summary>
    public List<SceneNode>? Children { get; set; }

    /// <summary>The node's own shapes, drawn before its children.</summary>
    public List<Shape>? Shapes { get; set; }

    /// <summary>Places shapes and children in the parent.</summary>
    public Matrix2D Transform { get; set; } = Matrix2D.identity;

    /// <summary>A tree whose shapes are the only area in which this node and its children show.</summary>
    public SceneNode? Clipper { get; set; }

    /// <summary>The identifier in the source document; "~hidden" in it keeps the node from being drawn.</summary>
    public string? ID { get; set; }

    /// <summary>A free name from the source document; "~hidden" works here too.</summary>
    public string? DataName { get; set; }
}
