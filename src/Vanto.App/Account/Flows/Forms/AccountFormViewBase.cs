using VantoUI;

namespace VantoStore;

/// <summary>The parts of an <see cref="AbstractAccountFormView"/>'s template, any of which may be missing.</summary>
public class AccountFormViewBase : Component
{
    [Authored] internal CanvasRect? m_FormBottomMeshGraphic;
    [Authored] internal CanvasRect? m_FooterArea;
    [Authored] internal CanvasRect? m_PrimaryVerticalLayoutGroup;

    /// <summary>The shape along the lower edge.</summary>
    public CanvasRect? FormBottomMeshGraphic => m_FormBottomMeshGraphic.OrNull();

    /// <summary>The block below the fields.</summary>
    public CanvasRect? FooterArea => m_FooterArea.OrNull();

    /// <summary>What holds the title, the fields and the buttons.</summary>
    public CanvasRect? PrimaryVerticalLayoutGroup => m_PrimaryVerticalLayoutGroup.OrNull();

    /// <summary>Lays out the column and then the footer, at once.</summary>
    internal void RebuildLayout()
    {
        if (PrimaryVerticalLayoutGroup is { } column) CanvasLayout.RebuildNow(column.Transform);
        if (FooterArea is { } footer) CanvasLayout.RebuildNow(footer.Transform);
    }

    /// <summary>Widens the shape by the room that a canvas has beside the footer.</summary>
    internal void PlaceBottomMeshGraphic(CanvasRect? canvas)
    {
        if (FormBottomMeshGraphic is not { } shape || canvas is null) return;
        var width = 0.5f * (canvas.Size.X - (FooterArea?.SizeDelta.X ?? 0f));
        if (shape.SizeDelta.X == width) return;

        shape.SizeDelta = shape.SizeDelta with { X = width };
        if (shape.Get<MeshGraphic>() is not { } graphic) return;
        graphic.RebuildMesh();
        graphic.MarkVerticesDirty();
    }
}
