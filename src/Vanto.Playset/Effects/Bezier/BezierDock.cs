using VantoPlayset.Bezier;

namespace VantoPlayset.Rigs;

/// <summary>A dock along a curve, whose renderer has to share the dock's frame.</summary>
public sealed class BezierDock : Component
{
    [Authored] internal BezierRenderer? m_BezierRenderer;

    /// <summary>Raised when the anchors should catch up.</summary>
    public event Action<BezierDock>? OnDidUpdate;

    /// <summary>The curve.</summary>
    public BezierRenderer? BezierRenderer => m_BezierRenderer.OrNull();

    /// <summary>The position in the scene.</summary>
    public Vector2 Position => Transform.XY;

    /// <summary>Has the anchors catch up.</summary>
    [SceneCallable]
    public void UpdateDock() => OnDidUpdate?.Invoke(this);

    /// <summary>A point of the curve in the dock's space.</summary>
    public Vector2 GetBezierPoint(float progress) => BezierRenderer?.PointAt(progress).XY() ?? default;
}
