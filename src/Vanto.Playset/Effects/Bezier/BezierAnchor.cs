using VantoPlayset.Core;

namespace VantoPlayset.Rigs;

/// <summary>Keeps its body on one point of a curve, and tilts it by how steep the curve is there.</summary>
[Requires(typeof(Moveable))]
public sealed class BezierAnchor : Component, IMoveable
{
    [Authored] internal BezierDock? m_Dock;
    [Authored] internal float m_CurveProgress;
    [Authored] internal bool m_InvertedRotation;
    [Authored] internal float m_RotationAmount;
    private Moveable? m_Moveable;
    private Rotatable? m_Rotatable;

    /// <summary>Raised after the body has been brought there.</summary>
    public event Action<BezierAnchor>? OnDidApplyAnchor;

    public Moveable? Moveable => this.Cached(ref m_Moveable);

    /// <summary>What is tilted, if the object has one.</summary>
    public Rotatable? Rotatable => this.Cached(ref m_Rotatable);

    /// <summary>The dock; its updates are followed only if it was set while the anchor was disabled.</summary>
    public BezierDock? Dock { get => m_Dock.OrNull(); set => m_Dock = value; }

    /// <summary>The parameter of the anchored point: 0 at the start of the curve, 1 at its end.</summary>
    public float CurveProgress { get => m_CurveProgress; set => m_CurveProgress = value; }

    /// <summary>The share of the slope by which the body tilts; its sign alone says which way.</summary>
    public float RotationAmount => m_RotationAmount;

    /// <summary>Whether the slope is measured against the left.</summary>
    public bool InvertedRotation => m_InvertedRotation;

    /// <summary>A point kept for callers, which the anchoring does not use.</summary>
    public Vector2 AnchorPoint { get; set; }

    /// <summary>Catches up with the curve.</summary>
    public void ApplyAnchor()
    {
        if (Dock is { } dock)
        {
            MoveableAnchor.Pull(Moveable, dock.Transform.PointToScene(dock.GetBezierPoint(m_CurveProgress).WithZ(0f)).XY(), 1f);
            if (Rotatable is { } rotatable && dock.BezierRenderer is { } curve)
                rotatable.GlobalDegrees = Tilt(curve.TangentAt(m_CurveProgress));
        }

        OnDidApplyAnchor?.Invoke(this);
    }

    protected override void OnEnabled()
    {
        OnDisabled();
        Dock?.OnDidUpdate += OnDock;
    }

    protected override void OnDisabled() => m_Dock?.OnDidUpdate -= OnDock;

    private void OnDock(BezierDock dock) => ApplyAnchor();

    private float Tilt(Vector3 tangent)
    {
        var slope = MathF.Atan2(tangent.Y, m_InvertedRotation ? -MathF.Abs(tangent.X) : MathF.Abs(tangent.X));
        return MathF.Abs(slope) * Maths.DegreesPerRadian * m_RotationAmount;
    }
}
