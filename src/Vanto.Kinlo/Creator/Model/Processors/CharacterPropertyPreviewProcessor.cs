using VantoKinlo.Content;
using VantoKinlo.Identifiers;

namespace VantoKinlo.Creator.Processors;

/// <summary>Gives the characters on all tiles the same value of one property.</summary>
public sealed class CharacterPropertyPreviewProcessor : Component, ICreatorPreviewProcessor
{
    [Authored] internal CharacterPropertyIdentifierInfo? m_CharacterProperty;
    [Authored] internal Asset? m_NewKinloResource;

    /// <summary>The property.</summary>
    public CharacterPropertyIdentifierInfo? CharacterProperty => m_CharacterProperty;

    /// <summary>What it is to name; without one it names nothing.</summary>
    public IKinloResource? NewKinloResource => m_NewKinloResource.As<IKinloResource>();

    /// <inheritdoc/>
    public void ProcessFinalPreviewDefinition(KinloCharacterDefinition definition)
    {
        if (m_CharacterProperty?.Identifier is { } name) (definition.Properties ??= [])[name] = NewKinloResource?.Identifier;
    }
}
