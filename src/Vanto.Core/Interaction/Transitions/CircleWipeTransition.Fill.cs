namespace VantoNavigation;

#pragma warning disable IDE1006 // These names are fixed across the titles.

// All wipes share one mesh, so the second half of a navigation shows the closed shape that the first half left.
public sealed partial class CircleWipeTransition
{
    private const int _Resolution = 90;
    private const int Corners = 4;
    private const int _VertexCount = Corners + _Resolution;

    private static readonly Vector3[] _Vertices = new Vector3[_VertexCount];
    private static readonly int[] _Triangles = MakeTriangles();
    private static readonly PerRun<TriangleMesh> _Mesh = new(() => new(new Vector3[_VertexCount], _Triangles) { Name = "CircleWipe" });
    private static readonly PropertyBlock _Block = new();

    private static readonly Swatch s_Swatch = new("#fefefe", "#fefefe");
    private static readonly int s_ColorMin = ShaderProperty.Id("_ColorMin"), s_ColorMax = ShaderProperty.Id("_ColorMax");
    private static readonly int s_Position = ShaderProperty.Id("_Position");
    private static readonly int s_PositionMin = ShaderProperty.Id("_PositionMin"), s_PositionMax = ShaderProperty.Id("_PositionMax");

    /// <summary>Shapes the fill as a square around the focus, less a circle that goes from one share of its size to another.</summary>
    public static void UpdateMesh(float from, float to, float t, Transform transform, Camera camera, Vector2 focus)
    {
        var middle = Local(focus);
        var reach = Vector2.Max(Vector2.Abs(Local(Vector2.Zero) - middle), Vector2.Abs(Local(Vector2.One) - middle));
        var full = MathF.Sqrt(2f) * MathF.Max(reach.X, reach.Y);
        var radius = full * Maths.Lerp(from, to, t);

        ReadOnlySpan<Vector2> corners = [new(1f, 1f), new(-1f, 1f), new(-1f, -1f), new(1f, -1f)];
        for (var i = 0; i < Corners; i++) _Vertices[i] = (middle + corners[i] * full).WithZ(0f);
        for (var i = 0; i < _Resolution; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / _Resolution);
            _Vertices[Corners + i] = (middle + new Vector2(cos, sin) * radius).WithZ(0f);
        }

        _Mesh.Value.SetPositions(_Vertices);
        _Mesh.Value.RecalculateNormals();

        Vector2 Local(Vector2 share) => transform.PointToLocal(camera.ViewportToScene(share)).XY();
    }

    /// <summary>Tells the fill's shader its colours, and where the focus and the corners of the view lie.</summary>
    public void UpdateFillRenderer()
    {
        Init();
        if (!m_Camera.IsAlive() || !m_FillRenderer.IsAlive()) return;

        _Block.Clear();
        _Block.SetColor(ShaderProperty.Color, Rgba.Lerp(s_Swatch.DarkColor, s_Swatch.LightColor, 0.5f));
        _Block.SetColor(s_ColorMin, s_Swatch.DarkColor);
        _Block.SetColor(s_ColorMax, s_Swatch.LightColor);
        _Block.SetVector(s_Position, new(m_Camera.ViewportToScene(Focus), 0f));
        _Block.SetVector(s_PositionMin, new(m_Camera.ViewportToScene(Vector2.Zero), 0f));
        _Block.SetVector(s_PositionMax, new(m_Camera.ViewportToScene(Vector2.One), 0f));
        m_FillRenderer.SetProperties(_Block);
    }

    /// <summary>A fan from each corner to its quarter of the circle, and one triangle between each two fans.</summary>
    private static int[] MakeTriangles()
    {
        List<int> indices = [92, 0, 3, 26, 1, 0, 48, 2, 1, 70, 3, 2];
        for (var i = 0; i < _Resolution; i++)
            indices.AddRange(Corners + i, Corners + (i + 1) % _Resolution, i / (_Resolution / Corners) % Corners);
        return [.. indices];
    }

    /// <summary>The two colours of a fill, from their HTML texts.</summary>
    public readonly struct Swatch(string lightColor, string darkColor)
    {
        /// <summary>The lighter one.</summary>
        public Rgba LightColor { get; } = Rgba.Parse(lightColor);

        /// <summary>The darker one.</summary>
        public Rgba DarkColor { get; } = Rgba.Parse(darkColor);
    }
}
