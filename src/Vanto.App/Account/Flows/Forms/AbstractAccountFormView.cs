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

    /// <summary>Puts a text into a field, unless there is none to put.</summary>
    protected static void Prefill(AbstractFormInput? input, string? text)
    {
        if (!string.IsNullOrEmpty(text)) input?.InputField.Text = text;
    }

    protected override void OnFirstFrame()
    {
        CanvasTransform = Canvas?.Area;
        AccountFormViewBase?.RebuildLayout();
        PlaceBottomMeshGraphic();
    }

    protected override void OnFrame() => PlaceBottomMeshGraphic();

    private void PlaceBottomMeshGraphic() => AccountFormViewBase?.PlaceBottomMeshGraphic(CanvasTransform);
}
