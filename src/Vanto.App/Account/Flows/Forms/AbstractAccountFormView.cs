using VantoUI;

namespace VantoStore;

/// <summary>A screen with fields to fill in, over a shape whose width follows the window.</summary>
public abstract class AbstractAccountFormView : AnimatedView
{
    /// <summary>The rectangle of the canvas, from the first frame on.</summary>
    public CanvasRect? CanvasTransform { get; private set; }

    /// <summary>The parts of the template.</summary>
    public AccountFormViewBase? AccountFormViewBase => this.Get<AccountFormViewBase>();

    /// <inheritdoc cref="AccountFormViewBase.FormBottomMeshGraphic"/>
    public CanvasRect? FormBottomMeshGraphic => AccountFormViewBase?.FormBottomMeshGraphic;

    /// <inheritdoc cref="AccountFormViewBase.FooterArea"/>
    public CanvasRect? FooterArea => AccountFormViewBase?.FooterArea;

    /// <inheritdoc cref="AccountFormViewBase.PrimaryVerticalLayoutGroup"/>
    public CanvasRect? PrimaryVerticalLayoutGroup => AccountFormViewBase?.PrimaryVerticalLayoutGroup;

    public override void Repaint()
    {
        base.Repaint();
        foreach (var item in Object.GetAllInChildren<AbstractFormItem>()) item.Repaint();
    }

    protected override void OnFirstFrame()
    {
        CanvasTransform = Canvas?.Area;
        if (PrimaryVerticalLayoutGroup is { } column) CanvasLayout.RebuildNow(column.Transform);
        if (FooterArea is { } footer) CanvasLayout.RebuildNow(footer.Transform);
        PlaceBottomMeshGraphic();
    }

    protected override void OnFrame() => PlaceBottomMeshGraphic();

    private void PlaceBottomMeshGraphic()
    {
        if (FormBottomMeshGraphic is not { } shape || CanvasTransform is not { } canvas) return;
        var width = 0.5f * (canvas.Size.X - (FooterArea?.SizeDelta.X ?? 0f));
        if (shape.SizeDelta.X == width) return;

        shape.SizeDelta = shape.SizeDelta with { X = width };
        if (shape.Get<MeshGraphic>() is not { } graphic) return;
        graphic.RebuildMesh();
        graphic.MarkVerticesDirty();
    }
}
