using VantoLocalization;

namespace VantoStore;

/// <summary>Says that an address has an account. Its texts come from the template.</summary>
[ReferenceableView]
public class AccountAlreadyExistsView : ActionView
{
    private LocalizedTextComponent? m_BodyLocalizedText;

    /// <summary>The address, which takes the place of "{0}" in the body.</summary>
    public string? AccountEmail { get; set; }

    protected override void ApplyLocalization()
    {
        if (BodyText?.Cached(ref m_BodyLocalizedText)?.LocalizedStringDefinition is not { } body) return;
        SetBodyText(LocalizationUtil.GetStringFormat(body.Key, body.DefaultValue, CanvasText.Escape(AccountEmail ?? "")));
    }
}
