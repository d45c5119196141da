using VantoPlayset.Utils.Collections;

namespace VantoPlayset.Parallax;

/// <summary>
/// A node of the parallax tree: a position and a depth relative to the nearest node above, from which its place in the scene is
/// projected. That depth only says how slowly the node follows the pan; what is drawn in front is up to the depth layers.
/// </summary>
public sealed partial class ParallaxTransform : Component
{
    [Authored] internal ParallaxTransform? m_ParallaxParent;
    [Authored] internal Transform? m_TransformParent;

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
