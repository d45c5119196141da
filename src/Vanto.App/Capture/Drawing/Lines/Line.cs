using VantoTouch;

namespace VantoDrawing;

/// <summary>The stroke of one finger: curves from midpoint to midpoint of its steps, wider where it is faster.</summary>
/// <remarks>It keeps only what is not drawn yet, and enough to join that to the rest.</remarks>
public sealed class Line
{
    private const float ShortestStep = 0.01f;
    private const float SamePlace = 0.001f;
    private const int MostPiecesOfACurve = 8;

    /// <summary>From 18 degrees on, a joint that is not rounded shows as a corner.</summary>
    private const float CosineOfSharpTurn = 0.95f;

    private readonly List<LinePoint> m_Points = new(16);
    private readonly List<LinePoint> m_SmoothPoints = new(128);
    private LineVelocity m_Velocity;
    private LineSegment m_Segment;
    private LineCap m_Cap;
    private LinePoint? m_Tip;
    private bool m_HasEnded;
    private bool m_IsDirty;

    /// <summary>Where the stroke began, and later where its last drawn curve ends.</summary>
    public Vector2 LastRenderedPoint { get; private set; }

    /// <summary>What <see cref="GenerateSmoothPoints"/> made last.</summary>
    public IReadOnlyList<LinePoint> SmoothPoints => m_SmoothPoints;

    /// <summary>Whether the finger is gone and all is drawn.</summary>
    internal bool IsFinished => m_HasEnded && !m_IsDirty;

    /// <summary>The point at a share of the curve from a to c that leans towards b.</summary>
    public static Vector2 GetBezierPosition(Vector2 a, Vector2 b, Vector2 c, float t) =>
        new(GetBezierWeight(a.X, b.X, c.X, t), GetBezierWeight(a.Y, b.Y, c.Y, t));

    /// <summary>The same for a number.</summary>
    public static float GetBezierWeight(float a, float b, float c, float t) => a * (1f - t) * (1f - t) + 2f * t * (1f - t) * b + c * t * t;

    /// <summary>The scene point under a touch, at the depth of an object.</summary>
    public static Vector3 TouchPositionToScenePoint(ITouch touch, Transform transform, Camera? camera) =>
        CameraUtils.ScreenToScenePoint(touch.Position, transform, camera);

    /// <summary>Starts a new stroke under a touch.</summary>
    public void OnTouchBegan(DrawingSurface surface, Rgba color, ITouch touch, LineOptions options)
    {
        var position = LastRenderedPoint = OnPlane(surface, touch);
        m_Points.Clear();
        m_SmoothPoints.Clear();
        m_Cap.Reset(options.Overdraw);
        m_Segment.Reset(options.Overdraw);
        m_Velocity.Reset(position, options.VelocityMin, options.VelocityMax, options.VelocitySmoothing);
        (m_Tip, m_HasEnded) = (null, false);
        AddPoint(new(color, position, WeightBy(options)));
    }

    /// <summary>Follows the touch.</summary>
    public void OnTouchMoved(DrawingSurface surface, Rgba color, ITouch touch, LineOptions options)
    {
        m_Velocity.Update(OnPlane(surface, touch));
        AddPoint(new(color, m_Velocity.Position, WeightBy(options)));
    }

    /// <summary>Follows the touch for the last time, and asks for a round end.</summary>
    public void OnTouchEnded(DrawingSurface surface, Rgba color, ITouch touch, LineOptions options)
    {
        OnTouchMoved(surface, color, touch, options);
        m_HasEnded = m_IsDirty = true;
    }

    /// <summary>Appends a point, unless it all but lies on the last.</summary>
    public void AddPoint(LinePoint point)
    {
        if (m_Points is [.., var last] && Vector2.Distance(last.Position, point.Position) <= ShortestStep) return;
        m_Points.Add(point);
        m_IsDirty = true;
    }

    /// <summary>Makes a curve of each three points in a row, in pieces of about one unit.</summary>
    public void GenerateSmoothPoints()
    {
        m_SmoothPoints.Clear();
        for (var i = 2; i < m_Points.Count; i++)
        {
            var (first, corner, last) = (m_Points[i - 2], m_Points[i - 1], m_Points[i]);
            var (from, to) = (Between(first, corner), Between(corner, last));
            var pieces = Maths.Clamp((int)Vector2.Distance(from.Position, to.Position), 1, MostPiecesOfACurve);
            for (var piece = 0; piece <= pieces; piece++)
            {
                var t = (float)piece / pieces;
                m_SmoothPoints.Add(new(
                    Rgba.Lerp(first.Color, last.Color, t),
                    GetBezierPosition(from.Position, corner.Position, to.Position, t),
                    GetBezierWeight(from.Weight, corner.Weight, to.Weight, t)));
            }
        }
    }

    /// <summary>Appends the triangles of what is new since the last time.</summary>
    public void OnRender(LineGeometry geometry, LineOptions options)
    {
        if (!m_IsDirty || m_Points.Count == 0) return;
        var isNew = m_Tip is null;
        var tip = m_Tip ?? m_Points[0];
        if (isNew) AddCap(geometry, tip);

        GenerateSmoothPoints();
        foreach (var point in m_SmoothPoints) Extend(geometry, ref tip, point);
        if (m_Points.Count > 2)
        {
            m_Points.RemoveRange(0, m_Points.Count - 2);
            LastRenderedPoint = m_SmoothPoints[^1].Position;
        }
        else if (m_Points is [var first, var second])
        {
            // Only halfway while more may come: the curve that follows cuts the corner, which would stick out of it.
            Extend(geometry, ref tip, m_HasEnded ? second : Between(first, second));
        }

        if (m_HasEnded && !(isNew && m_Points.Count == 1)) AddCap(geometry, tip);
        (m_Tip, m_IsDirty) = (tip, false);
    }

    private static Vector2 OnPlane(DrawingSurface surface, ITouch touch)
    {
        var point = TouchPositionToScenePoint(touch, surface.Transform, surface.Camera) with { Z = 0f };
        return (surface.Transform.Parent?.PointToLocal(point) ?? point).XY();
    }

    private static LinePoint Between(LinePoint a, LinePoint b) => new(a.Color, (a.Position + b.Position) / 2f, (a.Weight + b.Weight) / 2f);

    private float WeightBy(LineOptions options) => Maths.Lerp(options.WeightMin, options.WeightMax, m_Velocity.Factor);

    private void Extend(LineGeometry geometry, ref LinePoint tip, LinePoint point)
    {
        // Each curve starts where the last ended, and a piece without length would pinch the stroke to a point.
        if (Vector2.Distance(tip.Position, point.Position) < SamePlace) return;
        m_Segment.Update(tip, point);
        if (Vector2.Dot(m_Segment.NormalA, m_Segment.NormalB) < CosineOfSharpTurn)
        {
            AddCap(geometry, tip);
            m_Segment.StartSquare();
        }

        m_Segment.Apply(geometry);
        tip = point;
    }

    private void AddCap(LineGeometry geometry, LinePoint point)
    {
        m_Cap.Update(point);
        m_Cap.Apply(geometry);
    }
}
