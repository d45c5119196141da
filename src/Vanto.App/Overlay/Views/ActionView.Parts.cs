namespace VantoStore;

public partial class ActionView
{
    /// <summary>The parts of the template.</summary>
    public ActionViewBase? ActionViewBase => this.Get<ActionViewBase>();

    /// <inheritdoc cref="ActionViewBase.TitleText"/>
    public CanvasText? TitleText => ActionViewBase?.TitleText;

    /// <inheritdoc cref="ActionViewBase.BodyText"/>
    public CanvasText? BodyText => ActionViewBase?.BodyText;

    /// <inheritdoc cref="ActionViewBase.BackButton"/>
    public CanvasButton? BackButton => ActionViewBase?.BackButton;

    /// <inheritdoc cref="ActionViewBase.CloseButton"/>
    public CanvasButton? CloseButton => ActionViewBase?.CloseButton;

    /// <inheritdoc cref="ActionViewBase.OverlayCloseButton"/>
    public CanvasButton? OverlayCloseButton => ActionViewBase?.OverlayCloseButton;

    /// <inheritdoc cref="ActionViewBase.PrimaryButton"/>
    public CanvasButton? PrimaryButton => ActionViewBase?.PrimaryButton;

    /// <inheritdoc cref="ActionViewBase.PrimaryButtonText"/>
    public CanvasText? PrimaryButtonText => ActionViewBase?.PrimaryButtonText;

    /// <inheritdoc cref="ActionViewBase.SecondaryButton"/>
    public CanvasButton? SecondaryButton => ActionViewBase?.SecondaryButton;

    /// <inheritdoc cref="ActionViewBase.SecondaryButtonText"/>
    public CanvasText? SecondaryButtonText => ActionViewBase?.SecondaryButtonText;

    /// <inheritdoc cref="ActionViewBase.BodyTextHighlightColor"/>
    public Rgba BodyTextHighlightColor => ActionViewBase?.BodyTextHighlightColor ?? Rgba.Clear;

    /// <summary>Sets the four texts; where a getter has none, that of the template stays.</summary>
    protected virtual void ApplyLocalization()
    {
        var (title, body, primary, secondary) = (GetTitleText(), GetBodyText(), GetPrimaryButtonText(), GetSecondaryButtonText());
        if (!string.IsNullOrEmpty(title)) SetTitleText(title);
        if (!string.IsNullOrEmpty(body)) SetBodyText(body);
        if (!string.IsNullOrEmpty(primary)) SetPrimaryButtonText(primary);
        if (!string.IsNullOrEmpty(secondary)) SetSecondaryButtonText(secondary);
    }

    /// <summary>The heading in the player's language.</summary>
    protected virtual string? GetTitleText() => null;

    /// <summary>The message in the player's language.</summary>
    protected virtual string? GetBodyText() => null;

    /// <summary>The main button's label in the player's language.</summary>
    protected virtual string? GetPrimaryButtonText() => null;

    /// <summary>The second button's label in the player's language.</summary>
    protected virtual string? GetSecondaryButtonText() => null;

    /// <summary>Shows a heading.</summary>
    protected virtual void SetTitleText(string text) => TitleText?.Text = text;

    /// <summary>Shows a message, with its bold runs in colour.</summary>
    protected virtual void SetBodyText(string text) => BodyText?.Text = TextUtil.ReplaceBoldInString(text, BodyTextHighlightColor, true);

    /// <summary>Labels the main button.</summary>
    protected virtual void SetPrimaryButtonText(string text) => PrimaryButtonText?.Text = text;

    /// <summary>Labels the second button.</summary>
    protected virtual void SetSecondaryButtonText(string text) => SecondaryButtonText?.Text = text;
}
