/*
 * Keeps a table of placeholder colours, each tied to a character property and to one channel of
 * the swatch that the property names. TryGetColorRemapping finds the entry for a colour, and
 * GetRemappedColor goes on to load the swatch from a character's definition and pick the channel.
 * Saving rewrites opaque and repeated colours in the entries. Saving and loading both drop the
 * lookup, which the next query rebuilds.
 */
using VantoKinlo.Content;
using VantoKinlo.Identifiers;

namespace VantoKinlo.Colors;

/// <summary>Lists the colours that stand for a channel of one of a character's own swatches, such as that of its hair.</summary>
public sealed class CharacterColorRemapInfo : Asset, IAuthoredHooks
{
    /// <summary>The alpha that sets such colours apart from real ones.</summary>
    public const float DefaultAlpha = 10f / 255f;

    [Authored] internal bool m_UseAlphaFilter = true;
    [Authored] internal ColorRemapEntry[] m_ColorEntries = [];
    private Dictionary<Rgba, ColorRemapEntry>? m_Lookup;

    /// <summary>The entries.</summary>
    public IReadOnlyList<ColorRemapEntry> ColorEntries => m_ColorEntries;

    /// <summary>Whether a colour stands for another, and for which.</summary>
    public bool TryGetColorRemapping(Rgba originalColor, out ColorRemapEntry remapEntry)
    {
        remapEntry = default;
        // With the filter on, an opaque colour is turned away before the table is even built.
        if (m_UseAlphaFilter && originalColor.A >= 1f) return false;
        // An entry whose property asset is gone counts as no match, so callers keep the colour
        // they asked about.
        if (!(m_Lookup ??= CreateLookup()).TryGetValue(originalColor, out var entry) || !entry.m_SwatchCharacterProperty.IsAlive())
            return false;
        remapEntry = entry;
        return true;
    }

    /// <summary>What a colour comes to on a character; itself if it stands for nothing that the character has.</summary>
    public Rgba GetRemappedColor(Rgba originalColor, KinloCharacterDefinition? definition)
    {
        if (!TryGetColorRemapping(originalColor, out var entry) || entry.PropertyName is not { } name) return originalColor;
        // A character without a definition, or without this property, gives a null id, for which
        // LoadSync returns null.
        var swatch = KinloAssetCatalog.LoadSync<ColorSwatchInfo>(definition?.Properties?.GetValueOrDefault(name));
        return swatch.ColorAt(entry.m_SwatchChannelIndex) ?? originalColor;
    }

    void IAuthoredHooks.BeforeSave()
    {
        m_Lookup = null;
        var used = new HashSet<Rgba>(new NearColors());
        // Entries are structs, so the loop takes them by reference to write the new colours into
        // the array itself.
        foreach (ref var entry in m_ColorEntries.AsSpan())
        {
            // This comes before the check for repeats, because changing alpha can create one:
            // opaque red and red at 10/255 end up as the same key.
            if (m_UseAlphaFilter && entry.m_OriginalColor.A == 1f) entry.m_OriginalColor = entry.m_OriginalColor with { A = DefaultAlpha };
            var wanted = entry.m_OriginalColor;
            if (used.Add(wanted)) continue;
            // The first entry keeps the colour; a later one draws bright random colours until one
            // is unused, and takes the marker alpha even with the filter off.
            do entry.m_OriginalColor = new(Dice.Range(0.5f, 1f), Dice.Range(0.5f, 1f), Dice.Range(0.5f, 1f), DefaultAlpha);
            while (!used.Add(entry.m_OriginalColor));
            Log.Warning(
                $"{Name} already contained an entry with color {Shown(wanted)}; changing it to {Shown(entry.m_OriginalColor)}", this);
        }

        static string Shown(Rgba color) => $"<color=#{color.ToHex()[..6]}>#{color.ToHex()[..6]} / {color}</color>";
    }

    void IAuthoredHooks.AfterLoad() => m_Lookup = null;

    private Dictionary<Rgba, ColorRemapEntry> CreateLookup()
    {
        var lookup = new Dictionary<Rgba, ColorRemapEntry>(new NearColors());
        foreach (var (index, entry) in m_ColorEntries.Index())
        {
            // TryAdd leaves the earlier entry in place, so the first one for a colour answers.
            if (!lookup.TryAdd(entry.m_OriginalColor, entry)) Log.Warning($"Duplicate color entry found at index {index}; skipping", this);
        }
        return lookup;
    }

    /// <summary>A colour, and the channel that it stands for.</summary>
    public struct ColorRemapEntry
    {
        [Authored] internal Rgba m_OriginalColor;
        [Authored] internal CharacterPropertyIdentifierInfo? m_SwatchCharacterProperty;
        [Authored] internal int m_SwatchChannelIndex;

        internal readonly string? PropertyName => m_SwatchCharacterProperty?.Identifier;
    }

    private sealed class NearColors : IEqualityComparer<Rgba>
    {
        /// <summary>
        /// Alpha takes part too, so the same red, green and blue with another alpha make a
        /// different key.
        /// </summary>
        public bool Equals(Rgba a, Rgba b) =>
            Maths.Approximately(a.R, b.R) && Maths.Approximately(a.G, b.G)
                && Maths.Approximately(a.B, b.B) && Maths.Approximately(a.A, b.A);

        public int GetHashCode(Rgba color)
        {
            Rgba32 bytes = color;
            // Packs one byte per channel, red highest and alpha lowest: bytes 1, 2, 3 and 10 give
            // 0x0102030A.
            return bytes.R << 24 | bytes.G << 16 | bytes.B << 8 | bytes.A;
        }
    }
}
