using System.Runtime.InteropServices;

namespace VantoUI;

/// <summary>Adds a band of its own colour along the edge of a shape.</summary>
/// <typeparam name="TGraphic">What counts as the outline's graphic.</typeparam>
/// <typeparam name="TShape">What that has to be for the band to show.</typeparam>
public abstract class ShapeOutline<TGraphic, TShape> : MeshEffect where TGraphic : CanvasGraphic where TShape : ShapeGraphic
{
    [Authored] internal Rgba m_Color = Rgba.Black;
    [Authored] internal TGraphic? m_Graphic;
    [Authored] internal int m_Size = 1;
    [Authored] internal OutlineType m_Type = OutlineType.Outer;

    /// <summary>The colour of the band.</summary>
    public Rgba Color { get => m_Color; set => Change(ref m_Color, value); }

    /// <summary>The width of the band.</summary>
    public int Size { get => m_Size; set => Change(ref m_Size, value); }

    /// <summary>On which side of the edge the band lies.</summary>
    public OutlineType Type { get => m_Type; set => Change(ref m_Type, value); }

    /// <summary>The graphic that is outlined.</summary>
    public TGraphic? Graphic => this.Cached(ref m_Graphic);

    public override void ModifyMesh(VertexStream stream)
    {
        if (Graphic is not TShape shape || m_Type == OutlineType.None || GraphicUtil.IsEmpty(shape.Area.Rect)) return;

        var verts = ListPool<CanvasVertex>.Get();
        stream.GetTriangles(verts);
        shape.AddOutline(verts, shape.Area.Rect, m_Color, m_Size, m_Type);
        stream.Clear();
        stream.AddTriangles(CollectionsMarshal.AsSpan(verts));
        ListPool<CanvasVertex>.Put(verts);
    }

    private void Change<T>(ref T slot, T value)
    {
        if (EqualityComparer<T>.Default.Equals(slot, value)) return;
        slot = value;
        Graphic?.MarkVerticesDirty();
    }
}

/// <summary>The outline of a <see cref="RectangleGraphic"/>.</summary>
public sealed class RectangleOutline : ShapeOutline<CanvasGraphic, RectangleGraphic>;

/// <summary>The outline of an <see cref="EllipseGraphic"/>.</summary>
public sealed class EllipseOutline : ShapeOutline<CanvasGraphic, EllipseGraphic>;

/// <summary>The outline of a <see cref="CapsuleGraphic"/>.</summary>
public sealed class CapsuleOutline : ShapeOutline<CapsuleGraphic, CapsuleGraphic>;
