using VantoPlayset.Core;

namespace VantoPlayset.Rigs;

/// <summary>Keeps its body where it first stood on a dock, and follows a share of the dock's turning and scaling.</summary>
[Requires(typeof(Moveable))]
public sealed class MoveableAnchor : Component, IAnchor
{
    [Authored] internal MoveableDock? m_Dock;
    [Authored] internal float m_PositionTracking;
    [Authored] internal float m_RotationTracking;
    [Authored] internal float m_ScaleTracking;

    private Moveable? m_Moveable;

    public event Action<IAnchor>? OnDidApplyAnchor;

    /// <summary>The dock. Anything but a <see cref="MoveableDock"/> is none, which switches the anchor off.</summary>
    public IDock? Dock
    {
        get => m_Dock.OrNull();
        set
        {
            var dock = (value as MoveableDock).OrNull();
            if (dock == m_Dock) return;
            var wasEnabled = Enabled;
            Enabled = false;
            m_Dock = dock;
            Enabled = wasEnabled && dock is not null;
        }
    }

    /// <summary>The body that is kept in place.</summary>
    public Moveable? Moveable => this.Cached(ref m_Moveable);

    /// <summary>The share of the way to the anchored point that is covered each time.</summary>
    public float PositionTracking { get => m_PositionTracking; set => m_PositionTracking = value; }

    /// <summary>The share of the dock's turning that is followed.</summary>
    public float RotationTracking { get => m_RotationTracking; set => m_RotationTracking = value; }

    /// <summary>The share of the dock's scaling that is followed.</summary>
    public float ScaleTracking { get => m_ScaleTracking; set => m_ScaleTracking = value; }

    /// <summary>The anchored point in the dock's space.</summary>
    public Vector2 AnchorPoint { get; set; }

    /// <summary>The body's rotation in the scene when it was anchored.</summary>
    public Quaternion AnchorRotation { get; set; } = Quaternion.Identity;

    /// <summary>The body's own scale when it was anchored.</summary>
    public Vector2 AnchorScale { get; set; } = Vector2.One;

    /// <summary>Whether the body has been anchored, which outlasts being switched off.</summary>
    public bool DidSetAnchorPoint { get; set; }

    internal Quaternion DockRotation { get; set; } = Quaternion.Identity;

    internal Vector2 DockScale { get; set; } = Vector2.One;

    /// <summary>Anchors the body as it stands now, unless that has been done before and is not forced.</summary>
    public void ResetAnchor(bool force)
    {
        if (!m_Dock.IsAlive() || (DidSetAnchorPoint && !force)) return;
        AnchorPoint = m_Dock.InverseTransformPoint(Transform.XY);
        (AnchorRotation, AnchorScale) = (Transform.Rotation, Transform.LocalScale.XY());
        (DockRotation, DockScale) = (m_Dock.Rotation, m_Dock.Scale);
        DidSetAnchorPoint = true;
    }

    /// <summary>Catches up with the dock.</summary>
    public void ApplyAnchor()
    {
        if (m_Dock.IsAlive()) Follow(m_Dock);
        OnDidApplyAnchor?.Invoke(this);
    }

    /// <summary>Moves a body a share of the way to a point by its velocity, so that the springs on it feel the move.</summary>
    internal static void Pull(Moveable? body, Vector2 target, float share)
    {
        if (body is null) return;

        // Chasing what is only rounding would keep a resting rig trembling, and all its poses being worked out anew.
        var gap = target - body.Position;
        if (gap.LengthSquared() < 1e-10f + 1e-13f * target.LengthSquared())
        {
            body.LocalVelocity = Vector2.Zero;
            return;
        }

        body.Velocity = gap * share;
        body.ApplyVelocity();
    }

    protected override void OnAuthored() => m_PositionTracking = 1f;

    protected override void OnEnabled()
    {
        ResetAnchor(force: false);
        m_Dock?.OnDidUpdate += OnDock;
    }

    protected override void OnDisabled() => m_Dock?.OnDidUpdate -= OnDock;

    private void OnDock(IDock dock) => ApplyAnchor();

    private void Follow(MoveableDock dock)
    {
        Pull(Moveable, dock.TransformPoint(AnchorPoint), m_PositionTracking);
        if (m_RotationTracking > 0f)
        {
            var turn = Quaternion.Conjugate(DockRotation) * dock.Rotation;
            Transform.Rotation = AnchorRotation * Turns.Lerp(Quaternion.Identity, turn, m_RotationTracking);
        }

        if (m_ScaleTracking > 0f)
        {
            var growth = new Vector2(Ratio(dock.Scale.X, DockScale.X), Ratio(dock.Scale.Y, DockScale.Y));
            Transform.LocalScale = (AnchorScale * Vectors.Lerp(Vector2.One, growth, m_ScaleTracking)).WithZ(1f);
        }

        static float Ratio(float now, float before) => before == 0f ? 1f : now / before;
    }
}
