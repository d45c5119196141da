using VantoUtils;

namespace VantoPlayset.Bezier;

/// <summary>Draws a cubic curve through four objects as a strip, and answers for points on it. All is in its own space.</summary>
public class BezierRenderer : Component
{
    [Authored] internal UpdateMode m_UpdateMode;
    [Authored] internal int m_SampleCount;
    [Authored] internal Transform? m_StartPoint;
    [Authored] internal Transform? m_StartControl;
    [Authored] internal Transform? m_EndControl;
    [Authored] internal Transform? m_EndPoint;
    [Authored] internal ThicknessMode m_ThicknessMode;
    [Authored] internal float m_ConstantThickness;
    [Authored] internal Vector2 m_LinearThickness;
    [Authored] internal KeyCurve? m_ThicknessCurve;
    [Authored] internal Material? m_SharedMaterial;
    [Authored] internal ColourMode m_ColourMode;
    [Authored] internal Rgba m_ConstantColour;
    [Authored] internal KeyGradient? m_ColourGradient;
    [Authored] internal bool m_ColourIsDynamic;
    private Vector3[]? m_CurvePoints;
    private Vector3[]? m_CurveTangents;

    /// <summary>When the mesh is built and refreshed.</summary>
    public enum UpdateMode { Manual = 0, Once = 1, Continuous = 2 }

    /// <summary>How the width varies along the curve.</summary>
    public enum ThicknessMode { Constant = 0, Linear = 1, Curve = 2 }

    /// <summary>How the corners are coloured.</summary>
    public enum ColourMode { None = 0, Constant = 1, Gradient = 2 }

    /// <summary>Where the curve starts.</summary>
    public virtual Transform? StartPoint { get => m_StartPoint.OrNull(); set => m_StartPoint = value; }

    /// <summary>What the curve sets off towards.</summary>
    public virtual Transform? StartControl { get => m_StartControl.OrNull(); set => m_StartControl = value; }

    /// <summary>What the curve comes in from.</summary>
    public virtual Transform? EndControl { get => m_EndControl.OrNull(); set => m_EndControl = value; }

    /// <summary>Where the curve ends.</summary>
    public virtual Transform? EndPoint { get => m_EndPoint.OrNull(); set => m_EndPoint = value; }

    /// <summary>The number of samples; a change shows at the next rebuild.</summary>
    public int SampleCount { get => m_SampleCount; set => m_SampleCount = value; }

    /// <summary>Which of the three widths is used.</summary>
    public ThicknessMode Thickness { get => m_ThicknessMode; set => m_ThicknessMode = value; }

    /// <summary>The full width everywhere.</summary>
    public float ConstantThickness => m_ConstantThickness;

    /// <summary>The full width at the start (x) and at the end (y).</summary>
    public Vector2 LinearThickness => m_LinearThickness;

    /// <summary>Half the width along the curve.</summary>
    public KeyCurve? ThicknessCurve => m_ThicknessCurve;

    /// <summary>Which colours are used.</summary>
    public ColourMode Colour { get => m_ColourMode; protected set => m_ColourMode = value; }

    /// <summary>The colour everywhere.</summary>
    public Rgba ConstantColour => m_ConstantColour;

    /// <summary>The colours along the curve.</summary>
    public KeyGradient? ColourGradient => m_ColourGradient;

    /// <summary>Whether each refresh works the colours out anew.</summary>
    public bool ColourIsDynamic { get => m_ColourIsDynamic; set => m_ColourIsDynamic = value; }

    /// <summary>The material of the next mesh that is built.</summary>
    public Material? SharedMaterial { get => m_SharedMaterial; set => m_SharedMaterial = value; }

    /// <summary>What draws the mesh, once there is one.</summary>
    public MeshRenderer? MeshRenderer { get; protected set; }

    /// <summary>The sampled points.</summary>
    public Vector3[] CurvePoints => m_CurvePoints ??= new Vector3[m_CurveTangents?.Length ?? Math.Max(0, m_SampleCount)];

    /// <summary>The directions of the curve at the samples.</summary>
    public Vector3[] CurveTangents => m_CurveTangents ??= new Vector3[CurvePoints.Length];

    /// <summary>The number of corners of the mesh.</summary>
    public virtual int VertexCount => 2 * CurvePoints.Length;

    /// <summary>Whether there are enough samples, and all four control points.</summary>
    protected virtual bool IsCurveInputValid => m_SampleCount > 1 && HasControlPoints;

    protected TriangleMesh? Mesh { get; set; }

    protected SceneObject? MeshSceneObject { get; set; }

    protected Vector3[]? MeshVertices { get; set; }

    protected Rgba32[]? MeshColours { get; set; }

    private bool HasControlPoints => StartPoint is not null && StartControl is not null && EndControl is not null && EndPoint is not null;

    /// <summary>The point at a parameter, which may lie beyond 0 and 1.</summary>
    public virtual Vector3 PointAt(float t) =>
        MathUtil.Bezier(Local(StartPoint), Local(StartControl), Local(EndControl), Local(EndPoint), t);

    /// <summary>The derivative at a parameter.</summary>
    public virtual Vector3 TangentAt(float t) =>
        MathUtil.BezierTangent(Local(StartPoint), Local(StartControl), Local(EndControl), Local(EndPoint), t);

    /// <summary>Walks as many points as there are samples.</summary>
    public virtual IEnumerator<Vector3> GetPointsEnumerator() => GetPointsEnumerator(m_SampleCount);

    /// <summary>Walks two or more points from end to end.</summary>
    public virtual IEnumerator<Vector3> GetPointsEnumerator(int count) => new PathEnumerator(this, count);

    /// <summary>Walks two or more points between two parameters.</summary>
    public virtual IEnumerator<Vector3> GetPointsEnumerator(int count, Vector2 range) => new PathEnumerator(this, count, range);

    /// <summary>Throws the mesh away and builds a new one.</summary>
    public virtual void RebuildMesh()
    {
        Mesh.Destroy();
        MeshSceneObject.Destroy();
        (Mesh, MeshSceneObject) = (null, null);
        (MeshVertices, MeshColours) = (null, null);
        m_CurvePoints = m_CurveTangents = null;
        MeshRenderer = null;
        if (!HasControlPoints || m_SampleCount < 1) return;

        UpdateCurveData();
        MeshVertices = new Vector3[VertexCount];
        MeshColours = m_ColourMode == ColourMode.None ? null : new Rgba32[VertexCount];
        UpdateMeshVertices();
        UpdateMeshColours();
        Mesh = new(MeshVertices, BuildTriangles(), MeshColours) { Name = "Dynamic Curve Mesh" };

        MeshSceneObject = new("Mesh", Transform) { RenderLayer = Object.RenderLayer };
        MeshSceneObject.Transform.SetLocalPose(default, Quaternion.Identity, new(1f, 1f, 1.001f));
        MeshRenderer = MeshRenderer.AddTo(MeshSceneObject, Mesh, m_SharedMaterial);
    }

    /// <summary>Bends the mesh to where the control points are now.</summary>
    public virtual void ManualUpdate()
    {
        if (!IsCurveInputValid) return;

        UpdateCurveData();
        UpdateMeshVertices();
        if (m_ColourIsDynamic) UpdateMeshColours();
        UpdateMesh();
    }

    /// <summary>The vector of the same length that points to the right of a direction.</summary>
    private protected static Vector3 RightOf(Vector3 direction) => new(direction.Y, -direction.X, 0f);

    private protected float HalfWidthAt(int sample) => m_ThicknessMode switch
    {
        ThicknessMode.Linear => Maths.Lerp(m_LinearThickness.X, m_LinearThickness.Y, ParameterOf(sample)) * 0.5f,
        ThicknessMode.Curve => m_ThicknessCurve?.Evaluate(ParameterOf(sample)) ?? 0f,
        _ => m_ConstantThickness * 0.5f,
    };

    private protected Rgba32 ColourAt(int sample) =>
        m_ColourMode == ColourMode.Gradient ? m_ColourGradient?.Evaluate(ParameterOf(sample)) ?? Rgba.White : m_ConstantColour;

    protected virtual void UpdateCurveData()
    {
        ReadOnlySpan<Vector3> p = [Local(StartPoint), Local(StartControl), Local(EndControl), Local(EndPoint)];
        for (var i = 0; i < CurvePoints.Length; i++)
        {
            CurvePoints[i] = MathUtil.Bezier(p[0], p[1], p[2], p[3], ParameterOf(i));
            CurveTangents[i] = MathUtil.BezierTangent(p[0], p[1], p[2], p[3], ParameterOf(i)).Normalized();
        }
    }

    protected virtual int[] BuildTriangles()
    {
        List<int> indices = [];
        for (var s = 0; s < VertexCount - 2; s += 2) indices.AddRange(s, s + 1, s + 2, s + 2, s + 1, s + 3);
        return [.. indices];
    }

    protected virtual void UpdateMeshVertices()
    {
        if (MeshVertices is not { } vertices) return;

        for (var i = 0; i < CurvePoints.Length; i++)
        {
            var side = RightOf(CurveTangents[i]) * HalfWidthAt(i);
            (vertices[2 * i], vertices[2 * i + 1]) = (CurvePoints[i] + side, CurvePoints[i] - side);
        }
    }

    protected virtual void UpdateMeshColours()
    {
        if (MeshColours is not { } colours) return;

        for (var i = 0; i < CurvePoints.Length; i++) colours[2 * i] = colours[2 * i + 1] = ColourAt(i);
    }

    protected virtual void UpdateMesh()
    {
        if (Mesh is not { } mesh) return;

        // A write sends the mesh to the card again, which a curve at rest can do without.
        if (MeshColours is { } colours && !mesh.Colors.SequenceEqual(colours)) mesh.SetColors(colours);
        if (MeshVertices is not { } vertices || mesh.Positions.SequenceEqual(vertices)) return;

        mesh.SetPositions(vertices);
        mesh.RecalculateBounds();
    }

    protected override void OnAuthored()
    {
        StartPoint ??= AddControlPoint("Start", new(-2f, 0f, 0f));
        StartControl ??= AddControlPoint("Start Control", new(-1f, 1f, 0f));
        EndControl ??= AddControlPoint("End Control", new(1f, 1f, 0f));
        EndPoint ??= AddControlPoint("End", new(2f, 0f, 0f));
        m_ConstantThickness = 0.25f;
        m_LinearThickness = new(0.1f, 0.2f);
        m_ThicknessCurve = KeyCurve.Line(0f, 0.1f, 1f, 0.2f);
        m_UpdateMode = UpdateMode.Continuous;
        m_SampleCount = 24;
        m_ColourMode = ColourMode.Constant;
        m_ConstantColour = new(1f, 0f, 0f);
    }

    protected override void OnFirstFrame()
    {
        if (m_UpdateMode != UpdateMode.Manual) RebuildMesh();
        if (m_UpdateMode == UpdateMode.Once) ManualUpdate();
        if (m_UpdateMode != UpdateMode.Continuous) Enabled = false;
    }

    protected override void OnFrame() => ManualUpdate();

    protected override void OnDestroyed() => Mesh.Destroy();

    private float ParameterOf(int sample) => sample / MathF.Max(1f, CurvePoints.Length - 1);

    private Vector3 Local(Transform? control) => control is null ? default
        : control.Parent == Transform ? control.LocalPosition : Transform.PointToLocal(control.Position);

    private Transform AddControlPoint(string name, Vector3 offset)
    {
        var point = new SceneObject(name, Transform).Transform;
        point.SetLocalPose(offset, Quaternion.Identity, Vector3.One);
        return point;
    }

    /// <summary>Walks points of a curve at even steps of the parameter, upwards and within 0 and 1.</summary>
    public sealed class PathEnumerator(BezierRenderer path, int count, Vector2 range) : IEnumerator<Vector3>
    {
        /// <summary>Walks the whole curve.</summary>
        public PathEnumerator(BezierRenderer path, int count) : this(path, count, Vector2.UnitY) { }

        /// <summary>The curve.</summary>
        public BezierRenderer Path => path;

        /// <summary>The number of points.</summary>
        public int Count => count;

        /// <summary>The first and the last parameter.</summary>
        public Vector2 Range { get; } = new(Maths.Clamp01(MathF.Min(range.X, range.Y)), Maths.Clamp01(MathF.Max(range.X, range.Y)));

        /// <summary>The number of the current point; -1 before the first.</summary>
        public int Index { get; private set; } = -1;

        public Vector3 Current => path.PointAt(Maths.Lerp(Range.X, Range.Y, Index / (count - 1f)));

        object IEnumerator.Current => Current;

        public bool MoveNext() => ++Index < count;

        public void Reset() => Index = -1;

        public void Dispose() { }
    }
}
