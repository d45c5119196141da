using System.Runtime.InteropServices;

namespace VantoUI;

/// <summary>
/// Draws a mesh in its rectangle on a canvas. The fitted geometry is kept until <see cref="RebuildMesh"/> is called or the
/// window is resized: a new colour or rectangle alone does not show.
/// </summary>
public sealed class MeshGraphic : CanvasGraphic, ILayoutSource
{
    [Authored] internal TriangleMesh? m_Mesh;
    [Authored] internal int m_PixelsPerUnit = 100;
    [Authored] internal MeshGraphicColorMode m_ColorMode = MeshGraphicColorMode.VertexColor;
    [Authored] internal MeshGraphicAlignMode m_AlignMode = MeshGraphicAlignMode.MiddleCenter;
    [Authored] internal MeshGraphicScaleMode m_ScaleMode = MeshGraphicScaleMode.AspectFit;

    // Taken from the pools at the first population: graphics are constructed on the loading thread, and the pools have no lock.
    private List<int>? m_CachedIndices;
    private List<CanvasVertex>? m_CachedVertices;
    private Vector2 m_CachedForWindow;
    private LayoutWish m_Width, m_Height;

    /// <summary>What is drawn.</summary>
    public TriangleMesh? Mesh { get => m_Mesh.OrNull(); set => Change(ref m_Mesh, value); }

    /// <summary>Canvas units for each unit of the mesh, where the scale mode does not fit it.</summary>
    public int PixelsPerUnit { get => m_PixelsPerUnit; set => Change(ref m_PixelsPerUnit, value); }

    /// <summary>What colours the mesh.</summary>
    public MeshGraphicColorMode ColorMode { get => m_ColorMode; set => Change(ref m_ColorMode, value); }

    /// <summary>Where the mesh lies in the rectangle.</summary>
    public MeshGraphicAlignMode AlignMode { get => m_AlignMode; set => Change(ref m_AlignMode, value); }

    /// <summary>How the mesh is fitted to the rectangle.</summary>
    public MeshGraphicScaleMode ScaleMode { get => m_ScaleMode; set => Change(ref m_ScaleMode, value); }

    /// <summary>Whether there is fitted geometry for the next population to use again.</summary>
    public bool HasValidCache => m_CachedIndices is [_, ..] && m_CachedVertices is [_, ..];

    /// <summary>The least width as last calculated, or -1.</summary>
    public float minWidth => m_Width.Min;

    /// <summary>The preferred width as last calculated, or -1.</summary>
    public float preferredWidth => m_Width.Preferred;

    /// <summary>The weight in sharing out spare width.</summary>
    public float flexibleWidth => m_Width.Flexible;

    /// <summary>The least height as last calculated, or -1.</summary>
    public float minHeight => m_Height.Min;

    /// <summary>The preferred height as last calculated, or -1.</summary>
    public float preferredHeight => m_Height.Preferred;

    /// <summary>The weight in sharing out spare height.</summary>
    public float flexibleHeight => m_Height.Flexible;

    /// <summary>The rank of these wishes among those on the object: any <see cref="LayoutHint"/> wins.</summary>
    public int layoutPriority => 0;

    int ILayoutSource.LayoutPriority => layoutPriority;

    private Vector2 NaturalSize => (Mesh?.Bounds.Size.XY() ?? default) * m_PixelsPerUnit;

    /// <summary>Forgets the fitted geometry, so that the next population works it out anew.</summary>
    public void RebuildMesh()
    {
        m_CachedIndices?.Clear();
        m_CachedVertices?.Clear();
    }

    /// <summary>What a mesh with these bounds is scaled by.</summary>
    public Vector2 GetScale(Box3 meshBounds)
    {
        var fit = Area.Size / meshBounds.Size.XY();
        var scale = m_ScaleMode switch
        {
            MeshGraphicScaleMode.None => new(m_PixelsPerUnit),
            MeshGraphicScaleMode.AspectFill => new(MathF.Max(fit.X, fit.Y)),
            MeshGraphicScaleMode.AspectFit => new(MathF.Min(fit.X, fit.Y)),
            MeshGraphicScaleMode.Fill => fit,
            MeshGraphicScaleMode.FillHorizontal => new(fit.X, m_PixelsPerUnit),
            MeshGraphicScaleMode.FillVertical => new(m_PixelsPerUnit, fit.Y),
            _ => Vector2.One,
        };

        // A mesh without width or height cannot be stretched to any.
        return float.IsFinite(scale.X + scale.Y) ? scale : new(m_PixelsPerUnit);
    }

    /// <summary>What a mesh with these bounds, already scaled, is moved by.</summary>
    public Vector2 GetOffset(Box3 meshBounds)
    {
        var rect = Area.Rect;
        if (m_AlignMode == MeshGraphicAlignMode.None) return rect.Center;

        var point = m_AlignMode is >= MeshGraphicAlignMode.UpperLeft and <= MeshGraphicAlignMode.LowerRight
            ? (CanvasAlignment)(m_AlignMode - MeshGraphicAlignMode.UpperLeft)
            : CanvasAlignment.MiddleCenter;
        return rect.Min - meshBounds.Min.XY() + (rect.Size - meshBounds.Size.XY()) * point.ToShares();
    }

    /// <summary>Appends the mesh's corners, flattened, scaled and moved. One that the mesh has no colour for is white.</summary>
    public void FillVertices(List<CanvasVertex> output, Vector2 scale, Vector2 offset)
    {
        if (Mesh is not { } mesh) return;
        var colors = mesh.Colors;
        var uvs = mesh.Uvs();
        Rgba32 own = Color;
        for (var i = 0; i < mesh.VertexCount; i++)
        {
            var color = m_ColorMode != MeshGraphicColorMode.VertexColor ? own : i < colors.Length ? colors[i] : Rgba32.White;
            output.Add(new(offset + scale * mesh.Positions[i].XY(), color, i < uvs.Length ? uvs[i] : default));
        }
    }

    /// <summary>Appends the mesh's triangles.</summary>
    public void FillIndices(List<int> output)
    {
        if (Mesh is { } mesh) output.AddRange(mesh.Indices);
    }

    /// <summary>Makes the rectangle as large as the unfitted mesh; for authors.</summary>
    public void ResizeRectTransformToBounds()
    {
        Log.Info($"Resizing RectTransform to Bounds for {Object.Name}");
        Area.SizeDelta = NaturalSize;
    }

    /// <summary>Works out the three widths.</summary>
    public void CalculateLayoutInputHorizontal() => m_Width = WishFor(NaturalSize.X);

    /// <summary>Works out the three heights.</summary>
    public void CalculateLayoutInputVertical() => m_Height = WishFor(NaturalSize.Y);

    LayoutWish ILayoutSource.Measure(LayoutAxis axis)
    {
        CalculateLayoutInputHorizontal();
        CalculateLayoutInputVertical();
        return axis == LayoutAxis.Horizontal ? m_Width : m_Height;
    }

    protected override void Populate(VertexStream output)
    {
        if (Mesh is not { } mesh) return;
        var (vertices, indices) = (m_CachedVertices ??= ListPool<CanvasVertex>.Get(), m_CachedIndices ??= ListPool<int>.Get());
        if (!HasValidCache || m_CachedForWindow != Display.Size)
        {
            RebuildMesh();
            m_CachedForWindow = Display.Size;
            var scale = GetScale(mesh.Bounds).WithZ(0f);
            FillVertices(vertices, scale.XY(), GetOffset(Box3.FromMinMax(mesh.Bounds.Min * scale, mesh.Bounds.Max * scale)));
            FillIndices(indices);
        }

        output.Add(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(indices));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (m_CachedIndices is not null) ListPool<int>.Put(m_CachedIndices);
        if (m_CachedVertices is not null) ListPool<CanvasVertex>.Put(m_CachedVertices);
        (m_CachedIndices, m_CachedVertices) = (null, null);
    }

    private void Change<T>(ref T slot, T value)
    {
        if (!Store(ref slot, value)) return;
        RebuildMesh();
        MarkVerticesDirty();
        MarkLayoutDirty();
    }

    private LayoutWish WishFor(float size)
    {
        var preferred = size > 0f ? size : -1f;
        return new(m_ScaleMode == MeshGraphicScaleMode.None ? preferred : -1f, preferred, 1f);
    }
}
