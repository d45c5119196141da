namespace Engine;

/// <summary>Something that a canvas draws in a rectangle. Its triangles are kept until it is resized or marked as dirty.</summary>
public abstract class CanvasGraphic : CanvasPart
{
    private static readonly VertexStream s_Stream = new();

    [Authored] private Rgba m_Color = Rgba.White;
    [Authored] private Material? m_Material;
    [Authored] private bool m_IsTouchTarget = true;
    [Authored] private bool m_IsMaskable = true;

    private Rect? m_BuiltFor;
    private bool m_FailsToDraw;

    /// <summary>The graphic's own colour.</summary>
    public Rgba Color { get => m_Color; set => StoreForVertices(ref m_Color, value); }

    /// <summary>How the triangles are drawn; without one, by their colours and <see cref="MainTexture"/>.</summary>
    public Material? Material { get => m_Material.OrNull(); set => m_Material = value; }

    /// <summary>Whether a press in the rectangle lands on this graphic.</summary>
    public bool IsTouchTarget { get => m_IsTouchTarget; set => m_IsTouchTarget = value; }

    /// <summary>Whether a <see cref="CanvasClip"/> cuts it.</summary>
    public bool IsMaskable { get => m_IsMaskable; set => m_IsMaskable = value; }

    /// <summary>The picture on the triangles, if there is one.</summary>
    public virtual Texture? MainTexture => null;

    /// <summary>The triangles as of the last rebuild.</summary>
    public TriangleMesh Geometry => field ??= new();

    /// <summary>Whether the graphic waits to be populated.</summary>
    public bool AreVerticesDirty => m_BuiltFor != Area.KnownRect;

    /// <summary>What a control multiplies in to show its state; it needs no rebuild.</summary>
    internal Rgba StateTint { get; set; } = Rgba.White;

    /// <summary>How the triangles are drawn while no <see cref="Material"/> is set, if colours and picture alone will not do.</summary>
    protected virtual Material? StandardMaterial => null;

    /// <summary>Has the graphic populated again at the next rebuild.</summary>
    public void MarkVerticesDirty() => m_BuiltFor = null;

    internal void RebuildIfDirty()
    {
        if (!IsOn || !AreVerticesDirty) return;
        m_BuiltFor = Area.Rect;
        m_FailsToDraw = false;
        Guarded.Run(static graphic => graphic.Rebuild(), this);
    }

    internal bool Covers(Vector2 scenePoint) =>
        Transform.SceneScale is { X: not 0f, Y: not 0f }
        && Area.KnownRect.Contains(Transform.PointToLocal(scenePoint.WithZ(Transform.Position.Z)).XY());

    /// <summary>A graphic that throws is logged once and left out until it is rebuilt; the rest of its canvas is drawn.</summary>
    internal void DrawGuarded(in CanvasBranch branch)
    {
        if (m_FailsToDraw) return;
        try
        {
            Draw(branch);
        }
        catch (Exception exception)
        {
            m_FailsToDraw = true;
            Log.Exception(exception, this);
        }
    }

    internal virtual void Draw(in CanvasBranch branch) =>
        Painter.Draw(Geometry, Transform.LocalToScene, Material ?? StandardMaterial, null, MainTexture, TintAt(branch.Alpha), branch.Clip);

    private protected Rgba TintAt(float alpha) => StateTint with { A = StateTint.A * alpha };

    /// <summary>Fills the empty stream with the graphic's triangles; unless overridden, its rectangle in its colour.</summary>
    protected virtual void Populate(VertexStream output) => output.AddQuad(Area.Rect, m_Color);

    /// <summary>Stores a value that the triangles depend on.</summary>
    protected void StoreForVertices<T>(ref T slot, T value)
    {
        if (Store(ref slot, value)) MarkVerticesDirty();
    }

    protected override void OnDestroyed() => Geometry.Release();

    private void Rebuild()
    {
        s_Stream.Clear();
        Populate(s_Stream);
        foreach (var component in Object.Components) (component as MeshEffect)?.ModifyMesh(s_Stream);
        s_Stream.WriteTo(Geometry);
    }
}
