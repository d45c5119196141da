using VantoLocalization;

namespace VantoStore;

/// <summary>The field for a password, with a button that shows and hides it.</summary>
public sealed class FormPasswordInput : AbstractFormInput
{
    private const int MinimumPasswordLength = 6;

    [Authored] internal CanvasButton? m_ShowPasswordButton;
    [Authored] internal CanvasText? m_ShowPasswordButtonText;
    [Authored] internal bool m_IsShowPasswordInitialState;

    private string m_ShowPassowordText = "";
    private string m_HidePassowordText = "";

    private bool IsHidden => InputField.Expects == TypingKind.Password;

    /// <summary>Lets the letters be read.</summary>
    public void ShowPasswordInput() => Expect(TypingKind.Plain);

    /// <summary>Masks the letters.</summary>
    public void HidePasswordInput() => Expect(TypingKind.Password);

    /// <summary>What the button does.</summary>
    public void TogglePasswordVisibility() => Expect(IsHidden ? TypingKind.Plain : TypingKind.Password);

    public override void Repaint()
    {
        InputField.Mask = '\u25CF';
        PlaceholderText?.Text = LocalizationUtil.GetString("AccountPasswordInput.PasswordPlaceholder.Text", "password");
        m_ShowPassowordText = LocalizationUtil.GetString("AccountPasswordInput.Show.Text", "Show");
        m_HidePassowordText = LocalizationUtil.GetString("AccountPasswordInput.Hide.Text", "Hide");
        Expect(InputField.Expects);
    }

    protected override bool ValidateInput(string? text) => text is { Length: >= MinimumPasswordLength };

    protected override void OnFirstFrame()
    {
        m_ShowPasswordButton?.Clicked.Add(TogglePasswordVisibility);
        if (m_IsShowPasswordInitialState) ShowPasswordInput();
        else HidePasswordInput();
    }

    protected override void OnWillDestroy()
    {
        base.OnWillDestroy();
        m_ShowPasswordButton?.Clicked.Remove(TogglePasswordVisibility);
    }

    private void Expect(TypingKind kind)
    {
        InputField.Expects = kind;
        m_ShowPasswordButtonText.OrNull()?.Text = IsHidden ? m_ShowPassowordText : m_HidePassowordText;
    }
}
