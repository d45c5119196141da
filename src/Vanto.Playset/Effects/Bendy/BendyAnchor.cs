using VantoPlayset.Core;
using VantoPlayset.Rigs;

namespace VantoPlayset.Effects.Bendy;

/// <summary>Keeps its body on one point of a bendy mesh, and follows a share of the turning and scaling there.</summary>
[Requires(typeof(Moveable))]
public sealed class BendyAnchor : Component
{
    private const float MeasuringStep = 0.01f;

    [Authored] internal BendyDock? m_Dock;
    [Authored] internal float m_RotationTracking;
    [Authored] internal float m_ScaleTracking;

    private Moveable? m_Moveable;

    /// <summary>Raised each time the anchor has caught up.</summary>
    public event Action<BendyAnchor>? OnDidApplyAnchor;

    /// <summary>The dock that it rides on.</summary>
    public BendyDock? Dock => m_Dock.OrNull();

    /// <summary>The body that is kept in place.</summary>
    public Moveable? Moveable => this.Cached(ref m_Moveable);

    /// <summary>The anchored point on the straight mesh.</summary>
    public Vector2 AnchorPoint { get; set; }

    /// <summary>The body's rotation in the scene when it was anchored.</summary>
    public Quaternion AnchorRotation { get; set; } = Quaternion.Identity;

    /// <summary>The body's own scale when it was anchored.</summary>
    public Vector3 AnchorScale { get; set; } = Vector3.One;

    /// <summary>Whether the body has been anchored, which outlasts being switched off.</summary>
    public bool DidSetAnchorPoint { get; set; }

    /// <summary>The body's position in the scene.</summary>
    public Vector2 Position => Transform.XY;

    /// <summary>The body's rotation in the scene.</summary>
    public Quaternion Rotation { get => Transform.Rotation; set => Transform.Rotation = value; }

    /// <summary>The body's own scale.</summary>
    public Vector3 Scale { get => Transform.LocalScale; set => Transform.LocalScale = value; }

    /// <summary>Anchors the body as it stands now, unless that has been done before and is not forced.</summary>
    public void RefreshAnchorPoint(bool force)
    {
        if (Dock is not { } dock || (DidSetAnchorPoint && !force)) return;
        AnchorPoint = dock.InverseTransformPoint(Position);
        (AnchorRotation, AnchorScale) = (Rotation, Scale);
        DidSetAnchorPoint = true;
    }

    /// <summary>Catches up with the dock.</summary>
    public void ApplyAnchor()
    {
        if (Dock is { } dock)
        {
            MoveableAnchor.Pull(Moveable, dock.TransformPoint(AnchorPoint), share: 1f);
            if (m_RotationTracking > 0f)
            {
                var turn = CalculateDockRotationAt(AnchorPoint, MeasuringStep);
                Rotation = AnchorRotation * Turns.Lerp(Quaternion.Identity, turn, m_RotationTracking);
            }

            if (m_ScaleTracking > 0f) Scale = Vectors.Lerp(AnchorScale, dock.Transform.LocalScale, m_ScaleTracking);
        }

        OnDidApplyAnchor?.Invoke(this);
    }

    /// <summary>How the bend turns a short step outwards from a point; not at all where the step is too short to measure.</summary>
    public Quaternion CalculateDockRotationAt(Vector2 localPoint, float delta)
    {
        if (Dock is not { } dock) return Quaternion.Identity;
        var step = localPoint.Normalized() * delta;
        var straight = dock.Transform.DirectionToScene(step.WithZ(0f));
        var bent = (dock.TransformPoint(localPoint + step) - dock.TransformPoint(localPoint)).WithZ(0f);
        var trust = Maths.InverseLerp(delta * delta * delta, delta * delta, bent.LengthSquared());
        return trust > 0f ? Turns.Slerp(Quaternion.Identity, Turns.Between(straight, bent), trust) : Quaternion.Identity;
    }

    protected override void OnEnabled()
    {
        RefreshAnchorPoint(force: false);
        m_Dock?.OnDidUpdate += OnDock;
    }

    protected override void OnDisabled() => m_Dock?.OnDidUpdate -= OnDock;

    private void OnDock(BendyDock dock) => ApplyAnchor();
}
