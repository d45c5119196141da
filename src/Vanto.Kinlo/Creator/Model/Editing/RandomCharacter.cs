using VantoKinlo.Colors;
using VantoKinlo.Content;
using VantoKinlo.Creator.Outfits;
using VantoKinlo.Identifiers;

namespace VantoKinlo.Creator;

/// <summary>Draws whole characters by chance: what a child meets in an empty slot.</summary>
public sealed class RandomCharacter : Component
{
    [Authored] internal List<RigRandomizationData> m_RigConfigs = [];

    /// <summary>What can be drawn for each body.</summary>
    public IReadOnlyList<RigRandomizationData> RigConfigs => m_RigConfigs;

    /// <summary>Draws a body, its colours, its voice and then its outfits, of which a later one wins a slot.</summary>
    public KinloCharacterDefinition Generate()
    {
        if (Draw(m_RigConfigs) is not { Rig: { } rig } config) throw new InvalidOperationException($"{this} has no body to draw.");
        var definition = KinloCharacterDefinitionUtil.CreateEmptyRigDefinition(rig.Identifier, rig.Name);
        var properties = definition.Properties ??= [];
        foreach (var colors in config.CharacterPalettes)
        {
            if (colors.CharacterProperty?.Identifier is { } name) properties[name] = Draw(colors.Palette?.Swatches)?.Identifier;
        }
        if (config.CharacterVoice is { CharacterProperty.Identifier: { } voice, Voices: { } voices })
        {
            properties[voice] = Draw(voices)?.Identifier;
        }
        foreach (var source in config.OutfitCollections)
        {
            if (source.GetRandomOutfit() is not { } outfit) continue;
            KinloCharacterDefinitionUtil.UpdateDefinition(definition.Parts![0], OutfitUtil.GetDefinitions(outfit));
        }
        return definition;
    }

    private static T? Draw<T>(List<T>? choices) where T : class? =>
        choices is { Count: > 0 } ? choices[Dice.Range(0, choices.Count)] : null;

    /// <summary>What can be drawn for one body.</summary>
    public sealed class RigRandomizationData
    {
        [Authored] internal PartInfo? m_Rig;
        [Authored] internal List<CharacterPalette> m_CharacterPalettes = [];
        [Authored] internal RandomCharacterVoice? m_CharacterVoice;
        [Authored] internal List<RandomOutfitCollection> m_OutfitCollections = [];

        /// <summary>The body.</summary>
        public PartInfo? Rig => m_Rig;

        /// <summary>The choices for each of its colours.</summary>
        public IReadOnlyList<CharacterPalette> CharacterPalettes => m_CharacterPalettes;

        /// <summary>The choices for its voice.</summary>
        public RandomCharacterVoice? CharacterVoice => m_CharacterVoice;

        /// <summary>Where its outfits come from, in the order in which they are put on.</summary>
        public IReadOnlyList<RandomOutfitCollection> OutfitCollections => m_OutfitCollections;
    }

    /// <summary>The choices for one colour of a character.</summary>
    public sealed class CharacterPalette
    {
        [Authored] internal CharacterPropertyIdentifierInfo? m_CharacterProperty;
        [Authored] internal ColorPaletteInfo? m_Palette;

        /// <summary>The property that names the swatch.</summary>
        public CharacterPropertyIdentifierInfo? CharacterProperty => m_CharacterProperty;

        /// <summary>The swatches.</summary>
        public ColorPaletteInfo? Palette => m_Palette;
    }

    /// <summary>The choices for the voice of a character.</summary>
    public sealed class RandomCharacterVoice
    {
        [Authored] internal CharacterPropertyIdentifierInfo? m_CharacterProperty;
        [Authored] internal List<VoiceInfo?>? m_Voices;

        /// <summary>The property that names the voice; without it, none is drawn.</summary>
        public CharacterPropertyIdentifierInfo? CharacterProperty => m_CharacterProperty;

        /// <summary>The voices.</summary>
        public List<VoiceInfo?>? Voices => m_Voices;
    }

    /// <summary>A collection that gives an outfit now and then.</summary>
    public sealed class RandomOutfitCollection
    {
        [Authored] internal float m_Probability;
        [Authored] internal Asset? m_OutfitCollection;

        /// <summary>How likely it gives one, from 0 to 1.</summary>
        public float Probability => m_Probability;

        /// <summary>The outfits.</summary>
        public IOutfitCollection? OutfitCollection => m_OutfitCollection.As<IOutfitCollection>();

        /// <summary>Any of the outfits, released or not, or none.</summary>
        public IOutfit? GetRandomOutfit() => OutfitCollection is { } collection && m_Probability > 0f && Dice.Value <= m_Probability
            ? collection.GetOutfit(Dice.Range(0, collection.GetOutfitCount(null)), null)
            : null;
    }
}
