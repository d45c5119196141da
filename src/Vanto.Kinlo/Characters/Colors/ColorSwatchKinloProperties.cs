using VantoKinlo.Identifiers;
using VantoKinlo.Rigs;

namespace VantoKinlo.Colors;

/// <summary>A colour of the whole character, such as its skin's.</summary>
public sealed class ColorSwatchKinloCharacterProperty : AbstractColorSwatchKinloProperty, IKinloCharacterProperty<IColorSwatch>
{
    [Authored] internal CharacterPropertyIdentifierInfo? m_PropertyIdentifier;

    public override string? PropertyName => m_PropertyIdentifier.OrNull()?.Identifier;
}

/// <summary>A colour of one part, such as a sleeve's.</summary>
public sealed class ColorSwatchKinloPartProperty : AbstractColorSwatchKinloProperty, IKinloPartProperty<IColorSwatch>
{
    [Authored] internal PartPropertyIdentifierInfo? m_PropertyIdentifier;

    public override string? PropertyName => m_PropertyIdentifier.OrNull()?.Identifier;
}
