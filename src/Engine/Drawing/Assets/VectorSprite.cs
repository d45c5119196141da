namespace Engine;

/// <summary>A picture made of triangles that were drawn in a rectangle of pixels, with a pivot as its origin.</summary>
public sealed class VectorSprite : Asset
{
    [Authored] private Rect m_Area;
    [Authored] private Vector2 m_Pivot;
    [Authored] private float m_PixelsPerUnit = 1f;
    [Authored] private Texture? m_Texture;
    [Authored] private TriangleMesh? m_Mesh;

    /// <summary>Makes a sprite without size or triangles.</summary>
    public VectorSprite() { }

    /// <summary>Makes a sprite that has no triangles yet; the pivot is given in shares of the rectangle's sides.</summary>
    public VectorSprite(Rect area, Vector2 pivot, float pixelsPerUnit, Texture? texture = null)
    {
        if (!(pixelsPerUnit > 0f)) throw new ArgumentOutOfRangeException(nameof(pixelsPerUnit), pixelsPerUnit, "A unit needs some pixels.");
        m_Area = area;
        m_Pivot = pivot * area.Size;
        m_PixelsPerUnit = pixelsPerUnit;
        m_Texture = texture;
    }

    /// <summary>The rectangle, in pixels.</summary>
    public Rect Area => m_Area;

    /// <summary>The origin, in pixels from the rectangle's lowest corner.</summary>
    public Vector2 Pivot => m_Pivot;

    /// <summary>How many pixels make a unit of the mesh.</summary>
    public float PixelsPerUnit => m_PixelsPerUnit;

    /// <summary>The rectangle in units about the pivot, however little of it the triangles cover.</summary>
    public Rect Bounds => new(-m_Pivot / m_PixelsPerUnit, m_Area.Size / m_PixelsPerUnit);

    /// <summary>The atlas for <see cref="Shader.VectorGradient"/>, if not all is flat colour.</summary>
    public Texture? Texture => m_Texture.OrNull();

    /// <summary>The triangles in units about the pivot, and their channels.</summary>
    public TriangleMesh Mesh => m_Mesh ??= new();

    /// <summary>Replaces the whole mesh by triangles whose corners are in pixels from the rectangle's lowest corner.</summary>
    public void SetShape(IEnumerable<Vector2> corners, IEnumerable<ushort> indices)
    {
        Mesh.Clear();
        Mesh.SetPositions([.. corners.Select(corner => ((corner - m_Pivot) / m_PixelsPerUnit).WithZ(0f))]);
        Mesh.SetIndices([.. indices.Select(index => (int)index)]);
    }

    protected override void OnDestroyed() => m_Mesh?.Release();
}
