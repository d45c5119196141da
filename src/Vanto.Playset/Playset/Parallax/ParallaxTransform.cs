using VantoPlayset.Utils.Collections;

namespace VantoPlayset.Parallax;

/// <summary>
/// A node of the parallax tree: a position and a depth relative to the nearest node above, from which its place in the scene is
/// projected. That depth only says how slowly the node follows the pan; what is drawn in front is up to the depth layers.
/// </summary>
public sealed class ParallaxTransform : Component
{
    [Authored] internal ParallaxTransform? m_ParallaxParent;
    [Authored] internal Transform? m_TransformParent;
    [Authored] internal float m_LocalParallaxDepth;
    [Authored] internal Vector2 m_LocalParallaxPosition;

    private readonly List<ParallaxTransform> m_ParallaxChildren = [];
    private ParallaxProjector? m_Projector;

    /// <summary>Raised when the node has been moved to its projected place.</summary>
    public event Action<ParallaxTransform>? OnDidParallax;

    /// <summary>The nearest projector at or above the node.</summary>
    public ParallaxProjector? Projector => this.CachedInParents(ref m_Projector);

    /// <summary>The nodes that are projected after this one.</summary>
    public IReadOnlyList<ParallaxTransform> ParallaxChildren => m_ParallaxChildren;

    /// <summary>The nearest node above. Reading it notices a new parent, and keeps the node's global position and depth.</summary>
    public ParallaxTransform? ParallaxParent
    {
        get
        {
            if (Transform.Parent != m_TransformParent) FollowSceneParent();
            return m_ParallaxParent.OrNull();
        }
    }

    /// <summary>Whether the object stands anywhere but at its projected place.</summary>
    public bool IsDirty => !Position.IsNear(CalculatePosition());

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

    /// <summary>The place in the scene that the node projects to.</summary>
    public Vector2 CalculatePosition() => Projector?.ProjectPoint(ParallaxPosition, ParallaxDepth) ?? Position;

    /// <summary>The parallax position that would project to where the object stands.</summary>
    public Vector2 CalculateParallaxPosition() => Projector?.InverseProjectPoint(Position, ParallaxDepth) ?? Position;

    /// <summary>Moves the node and then its children to their projected places. One that is in place ends its branch.</summary>
    public void ApplyParallaxPosition()
    {
        var projected = CalculatePosition();
        if (Position.IsNear(projected)) return;
        Position = projected;
        OnDidParallax?.Invoke(this);
        foreach (var child in new Snapshot<ParallaxTransform>(m_ParallaxChildren)) child.ApplyParallaxPosition();
    }

    /// <summary>The reverse pass: takes the parallax positions from where the objects stand.</summary>
    public void RefreshParallaxPosition()
    {
        if (!IsDirty) return;
        ParallaxPosition = CalculateParallaxPosition();
        foreach (var child in new Snapshot<ParallaxTransform>(m_ParallaxChildren)) child.RefreshParallaxPosition();
    }

    /// <summary>Joins the children of a node.</summary>
    public void RegisterWithParent(ParallaxTransform? parent)
    {
        if (parent is not null && !parent.m_ParallaxChildren.Contains(this)) parent.m_ParallaxChildren.Add(this);
    }

    /// <summary>Leaves the children of a node.</summary>
    public void DeregisterFromParent(ParallaxTransform? parent) => parent?.m_ParallaxChildren.Remove(this);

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

    protected override void OnAuthored() => (m_TransformParent, m_ParallaxParent) = (Transform.Parent, FindNodeAbove());

    protected override void OnEnabled() => RegisterWithParent(ParallaxParent);

    protected override void OnDisabled() => DeregisterFromParent(ParallaxParent);

    private ParallaxTransform? FindNodeAbove() => Transform.Parent?.Object.GetInParents<ParallaxTransform>();

    private void FollowSceneParent()
    {
        m_TransformParent = Transform.Parent;
        var parent = FindNodeAbove();
        if (parent == m_ParallaxParent) return;

        var (position, depth) = (ParallaxPosition, ParallaxDepth);
        DeregisterFromParent(m_ParallaxParent);
        m_ParallaxParent = parent;
        if (IsActiveAndEnabled) RegisterWithParent(parent);
        (ParallaxPosition, ParallaxDepth) = (position, depth);
    }
}
