using System.Runtime.InteropServices;

namespace VantoUI;

/// <summary>A flat shape in the graphic's colour that fills its rectangle.</summary>
public abstract class ShapeGraphic : CanvasGraphic
{
    [Authored] internal FillType m_Type = FillType.Fill;

    /// <summary>Whether the shape is drawn; its outline shows either way.</summary>
    public FillType Type { get => m_Type; set => StoreForVertices(ref m_Type, value); }

    /// <summary>Appends a band along the shape's edge.</summary>
    internal abstract void AddOutline(List<CanvasVertex> verts, Rect rect, Rgba color, int size, OutlineType type);

    protected override void Populate(VertexStream output)
    {
        if (m_Type == FillType.None || GraphicUtil.IsEmpty(Area.Rect)) return;
        var verts = ListPool<CanvasVertex>.Get();
        AddFill(verts, Area.Rect);
        output.AddTriangles(CollectionsMarshal.AsSpan(verts));
        ListPool<CanvasVertex>.Put(verts);
    }

    private protected abstract void AddFill(List<CanvasVertex> verts, Rect rect);
}
