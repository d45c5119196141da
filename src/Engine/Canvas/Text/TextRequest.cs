namespace Engine;

/// <summary>All that decides how a text is set, apart from the room it has. Equal requests give equal settings.</summary>
internal readonly record struct TextRequest(
    string Text, string Language, TextFont? Font = null, float Size = 24f, bool IsBold = false, Rgba Color = default,
    float Centering = 0f, float LineSpacing = 1f, bool IsRich = true);
