namespace Engine;

/// <summary>What a laid-out control asks for beyond its style and text, in GUI units; 0 asks for nothing.</summary>
public readonly record struct GuiSize(
    float Width = 0f, float Height = 0f, float MinWidth = 0f, float MinHeight = 0f, float MaxWidth = 0f, float MaxHeight = 0f);
