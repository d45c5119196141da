using VantoLocalization;

namespace VantoStore;

/// <summary>The field for an e-mail address.</summary>
public sealed class FormEmailInput : AbstractFormInput
{
    private static readonly Dictionary<PlaceHolderText, Func<string>> s_PlaceholderTextTranslations = new()
    {
        [PlaceHolderText.ParentsEmail] = () =>
            LocalizationUtil.GetString("AccountEmailInput.Placeholder.Parents.Text", "parent's email address"),
        [PlaceHolderText.Email] = () => LocalizationUtil.GetString("AccountEmailInput.Placeholder.Email.Text", "email address"),
    };

    [Authored] internal PlaceHolderText m_PlaceHolderTextTranslation;

    /// <summary>What the empty field asks for.</summary>
    public enum PlaceHolderText { ParentsEmail = 0, Email = 1 }

    public override void Repaint() => ShowPlaceholder(s_PlaceholderTextTranslations, m_PlaceHolderTextTranslation);

    protected override bool ValidateInput(string? text) => StoreHelpers.IsValidEmailAddress(text);
}
