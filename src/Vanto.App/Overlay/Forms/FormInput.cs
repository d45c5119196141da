using VantoLocalization;

namespace VantoStore;

/// <summary>A line of plain text, which may have to be filled in.</summary>
public sealed class FormInput : AbstractFormInput
{
    private static readonly Dictionary<PlaceHolderText, Func<string>> s_PlaceholderTextTranslations = new()
    {
        [PlaceHolderText.Name] = () => LocalizationUtil.GetString("FormInput.Placeholder.Name.Text", "name"),
    };

    [Authored] internal PlaceHolderText m_PlaceHolderTextTranslation;
    [Authored] internal bool m_UseDefaultInputValidation;

    /// <summary>What the empty field asks for.</summary>
    public enum PlaceHolderText { Name = 0 }

    public override void Repaint() => ShowPlaceholder(s_PlaceholderTextTranslations, m_PlaceHolderTextTranslation);

    protected override bool ValidateInput(string? text) => !m_UseDefaultInputValidation || !string.IsNullOrEmpty(text);
}
