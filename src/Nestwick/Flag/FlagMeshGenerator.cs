namespace Nestwick.Spots.Flag;

/// <summary>Builds a flag as a strip of quads from the pole to the right, fine enough for a shader to wave.</summary>
[Requires(typeof(MeshHolder))]
public sealed class FlagMeshGenerator : Component
{
    [Authored] internal Rgba32 m_Color;
    [Authored] internal float m_StartHeight;
    [Authored] internal float m_EndHeight;
    [Authored] internal float m_Width;
    [Authored] internal int m_SamplingRate;

    private TriangleMesh? m_Mesh;
    private bool m_IsInitialized;

    /// <summary>The strip.</summary>
    public TriangleMesh Mesh => m_Mesh ??= new() { Name = "FlagMesh" };

    /// <summary>The length from the pole.</summary>
    public float Width { get => m_Width; set => m_Width = value; }

    /// <summary>The height at the pole.</summary>
    public float StartHeight { get => m_StartHeight; set => m_StartHeight = value; }

    /// <summary>The height that it narrows towards.</summary>
    public float EndHeight { get => m_EndHeight; set => m_EndHeight = value; }

    /// <summary>Four corners for each quad.</summary>
    public List<Vector3> Vertices { get; } = [];

    /// <summary>Two triangles for each quad.</summary>
    public int[] Triangles => field ??= CreateTriangles();

    /// <summary>The colour of each corner.</summary>
    public Rgba32[] Colors => field ??= CreateColors();

    /// <summary>Builds the strip, unless that has been done.</summary>
    public void Initialize()
    {
        if (m_IsInitialized) return;
        m_IsInitialized = true;
        UpdateVertices();
        UpdateMesh();
    }

    /// <summary>Works out the corners from the sizes.</summary>
    public void UpdateVertices()
    {
        Vertices.Clear();
        for (var i = 0; i < m_SamplingRate; i++)
        {
            var (left, right) = (m_Width * i / m_SamplingRate, m_Width * (i + 1) / m_SamplingRate);
            var half = Maths.Lerp(m_StartHeight, m_EndHeight, (float)i / m_SamplingRate) / 2f;
            Vertices.AddRange([new(left, -half, 0f), new(left, half, 0f), new(right, half, 0f), new(right, -half, 0f)]);
        }
    }

    /// <summary>Puts corners, triangles and colours into the mesh, and shows that.</summary>
    public void UpdateMesh()
    {
        Mesh.SetPositions([.. Vertices]);
        Mesh.SetIndices(Triangles);
        Mesh.SetColors(Colors);
        Mesh.RecalculateBounds();
        Mesh.RecalculateNormals();
        this.Get<MeshHolder>()?.Mesh = Mesh;
    }

    /// <summary>Makes the corners' numbers, three for each triangle.</summary>
    public int[] CreateTriangles() => [.. Enumerable.Range(0, Math.Max(0, m_SamplingRate)).Select(quad => 4 * quad)
        .SelectMany(first => new[] { first, first + 1, first + 2, first + 3, first, first + 2 })];

    /// <summary>Makes one colour for each corner.</summary>
    public Rgba32[] CreateColors() => [.. Enumerable.Repeat(m_Color, Vertices.Count)];

    protected override void OnEnabled() => Initialize();

    protected override void OnDestroyed() => m_Mesh?.Destroy();
}
