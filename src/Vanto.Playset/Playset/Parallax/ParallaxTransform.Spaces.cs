namespace VantoPlayset.Parallax;

// The node's place in parallax space and in the scene, and the ways between its own frame and parallax space.
public sealed partial class ParallaxTransform
{
    [Authored] internal float m_LocalParallaxDepth;
    [Authored] internal Vector2 m_LocalParallaxPosition;

    /// <summary>The depth relative to the node above.</summary>
    public float LocalParallaxDepth { get => m_LocalParallaxDepth; set => m_LocalParallaxDepth = value; }

    /// <summary>The position in the frame of the node above.</summary>
    public Vector2 LocalParallaxPosition { get => m_LocalParallaxPosition; set => m_LocalParallaxPosition = value; }

    /// <summary>The depth behind the focal plane.</summary>
    public float ParallaxDepth
    {
        get => ParallaxParent?.TransformParallaxDepth(m_LocalParallaxDepth) ?? m_LocalParallaxDepth;
        set => m_LocalParallaxDepth = ParallaxParent?.InverseTransformParallaxDepth(value) ?? value;
    }

    /// <summary>The position in parallax space; setting it moves nothing yet.</summary>
    public Vector2 ParallaxPosition
    {
        get => ParallaxParent?.TransformParallaxPoint(m_LocalParallaxPosition) ?? m_LocalParallaxPosition;
        set => m_LocalParallaxPosition = ParallaxParent?.InverseTransformParallaxPoint(value) ?? value;
    }

    /// <summary>The object's position in the scene.</summary>
    public Vector2 Position { get => Transform.XY; set => Transform.XY = value; }

    /// <summary>The object's position in its parent's space.</summary>
    public Vector2 LocalPosition { get => Transform.LocalXY; set => Transform.LocalXY = value; }

    /// <summary>The object's drawing depth in the scene.</summary>
    public float Depth { get => Transform.Position.Z; set => Transform.Position = Position.WithZ(value); }

    /// <summary>The object's drawing depth in its parent's space.</summary>
    public float LocalDepth { get => Transform.LocalZ; set => Transform.LocalZ = value; }

    /// <summary>Turns and scales a vector as the object is turned and scaled.</summary>
    public Vector2 TransformVector(Vector2 vector) => Transform.VectorToScene(vector.WithZ(0f)).XY();

    /// <summary>Takes the object's turn and scale out of a vector.</summary>
    public Vector2 InverseTransformVector(Vector2 vector) => Transform.VectorToLocal(vector.WithZ(0f)).XY();

    /// <summary>Maps a point from the node's frame into parallax space.</summary>
    public Vector2 TransformParallaxPoint(Vector2 point) => ParallaxPosition + TransformVector(point);

    /// <summary>Maps a point from parallax space into the node's frame.</summary>
    public Vector2 InverseTransformParallaxPoint(Vector2 point) => InverseTransformVector(point - ParallaxPosition);

    /// <summary>Maps a depth from the node's frame into parallax space.</summary>
    public float TransformParallaxDepth(float depth) => ParallaxDepth + Transform.VectorToScene(new(0f, 0f, depth)).Z;

    /// <summary>Maps a depth from parallax space into the node's frame.</summary>
    public float InverseTransformParallaxDepth(float depth) => Transform.VectorToLocal(new(0f, 0f, depth - ParallaxDepth)).Z;
}
