using VantoKinlo.Content;

namespace VantoKinlo.Colors;

/// <summary>A swatch that records name by its id.</summary>
public sealed class ColorSwatchInfo : Asset, IKinloResource, IColorSwatch
{
    [Authored, AssetGuid] internal string? m_Identifier;
    [Authored] internal ColorChannelsInfo? m_ChannelsInfo;
    [Authored] internal SwatchEntry[] m_Entries = [];

    /// <summary>Tells authors what an entry's colour means; the game goes by the colour alone.</summary>
    public enum SwatchEntryType
    {
        /// <summary>Itself.</summary>
        Default = 0,

        /// <summary>One of the character's own colours, by the <see cref="CharacterColorRemapInfo"/>.</summary>
        CharacterColorRemap = 1,
    }

    public string? Identifier => m_Identifier;

    /// <summary>The names of the channels.</summary>
    public ColorChannelsInfo? ChannelsInfo { get => m_ChannelsInfo; set => m_ChannelsInfo = value; }

    /// <summary>The channels.</summary>
    public SwatchEntry[] Entries { get => m_Entries; set => m_Entries = value; }

    public Rgba[] Colors => Array.ConvertAll(m_Entries, entry => entry.m_Color);

    /// <summary>One channel.</summary>
    public struct SwatchEntry
    {
        [Authored] internal Rgba m_Color;
        [Authored] internal SwatchEntryType m_SwatchEntryType;
    }
}
