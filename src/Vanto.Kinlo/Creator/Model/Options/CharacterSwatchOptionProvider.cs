using VantoKinlo.Colors;
using VantoKinlo.Identifiers;

namespace VantoKinlo.Creator.Providers;

/// <summary>Offers a palette for one colour of the whole character, such as its hair.</summary>
public sealed class CharacterSwatchOptionProvider : Component
{
    [Authored] internal CharacterPropertyIdentifierInfo? m_CharacterProperty;
    [Authored] internal ColorPaletteInfo? m_ColorPalette;

    /// <summary>Whether a view has been given the colours.</summary>
    public bool AreAllColorsInitialized { get; private set; }

    /// <summary>The property that names the swatch.</summary>
    public string? CharacterPropertyIdentifier => m_CharacterProperty?.Identifier;

    /// <summary>The choices.</summary>
    public ColorPaletteInfo? ColorPalette => m_ColorPalette;

    /// <summary>Gives a view the colours and the character's own among them. Swatches without an id leave the palette.</summary>
    public void Initialize(KinloCharacterDefinition? definition, Action<Rgba[], int>? viewColorInitializer)
    {
        if (m_ColorPalette is not { } palette) return;
        palette.Swatches?.RemoveAll(static swatch => string.IsNullOrEmpty(swatch?.Identifier));
        viewColorInitializer?.Invoke(palette.PrimaryColors, Math.Max(GetBestColorIndex(definition), 0));
        AreAllColorsInitialized = true;
    }

    /// <summary>Passes on the property that stands for a colour; nothing for an index outside the palette.</summary>
    public void ApplyProperty(int index, Action<Dictionary<string, string?>>? applyProperties)
    {
        if (GetSwatch(index) is not { } swatch || CharacterPropertyIdentifier is not { } name) return;
        applyProperties?.Invoke(new() { [name] = swatch.Identifier });
    }

    /// <summary>The swatch at an index, if there is one.</summary>
    public ColorSwatchInfo? GetSwatch(int index) => m_ColorPalette?.Swatches?.ElementAtOrDefault(index);

    private int GetBestColorIndex(KinloCharacterDefinition? definition) =>
        m_ColorPalette?.IndexOfSwatch(definition.PropertyValue(CharacterPropertyIdentifier)) ?? -1;
}
