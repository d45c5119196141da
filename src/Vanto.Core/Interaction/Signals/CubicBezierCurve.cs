using VantoUtils;

namespace VantoSignalFlow;

/// <summary>A curve steered by four objects as they stand now; for a missing one the curve's own object stands in.</summary>
public sealed class CubicBezierCurve : Component, IParametricVector3
{
    /// <summary>Where the curve starts.</summary>
    [Authored] public Transform? Control0;

    /// <summary>What it leaves towards.</summary>
    [Authored] public Transform? Control1;

    /// <summary>What it arrives from.</summary>
    [Authored] public Transform? Control2;

    /// <summary>Where it ends.</summary>
    [Authored] public Transform? Control3;

    public Vector3 Evaluate(float t) => MathUtil.Bezier(PointOf(Control0), PointOf(Control1), PointOf(Control2), PointOf(Control3), t);

    private Vector3 PointOf(Transform? control) => (control.OrNull() ?? Transform).Position;
}
